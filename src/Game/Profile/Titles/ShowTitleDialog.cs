using static Tovel.Game.ProfileShortcuts;

namespace Tovel.Game;

/// <summary>Shows each title.</summary>
public sealed class ShowTitleDialog : Showcase
{
    /// <summary>Points at the button while the title guide runs.</summary>
    public Node? hand;

    protected override string PageTemplate => "TitleShowItem.prefab";

    protected override string? FirstId => $"{Arg<Title_Data>(0)?.id}";

    public override void OnOpen()
    {
        base.OnOpen();
        hand?.Active = DataManager.ProcessData.showTitleGuide;
    }

    public override void OnClose()
    {
        base.OnClose();
        EventDispatcher.TriggerEvent(GlobalEvents.SetTitleEffect, true);
        // The guide's last window lets the tab go on by itself.
        if (!DataManager.ProcessData.showTitleGuide)
            HomeTabs.Resume();
    }

    public void HandActive() => hand?.Active = false;

    /// <summary>The guide goes on in here, so nothing leads out of it.</summary>
    public override void Close()
    {
        if (!DataManager.ProcessData.showTitleGuide)
            base.Close();
    }

    protected override void MakePages(Template template) =>
        Decorations.titleItemView.ForEach(cell => Add<TitleShowItem>(template).SetData(cell.itemData, false));
}
