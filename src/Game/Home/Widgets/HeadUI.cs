/*
 * Fills the header at each showing and keeps it current through two events, which it listens to
 * only between OnShow and OnHidden; the refresh in OnShow catches up on what changed while it was
 * hidden.
 */
namespace Tovel.Game;

/// <summary>The player's title and name in the header.</summary>
public sealed class HeadUI : BaseHomeUI
{
    public TitleItem? titleItem;
    public Label textName = null!;

    /// <summary>Where the profile guide points.</summary>
    public Node UserNewsRectTransform = null!;

    public override void OnShow()
    {
        RefreshTitle();
        RefreshName();
        EventDispatcher.AddEventListener("RefreshTitleDialog", RefreshTitle);
        EventDispatcher.AddEventListener("NickNameChanged", RefreshName);
    }

    public override void OnHidden()
    {
        base.OnHidden();
        EventDispatcher.RemoveEventListener("RefreshTitleDialog", RefreshTitle);
        EventDispatcher.RemoveEventListener("NickNameChanged", RefreshName);
    }

    public void RefreshTitle()
    {
        if (titleItem == null)
            return;
        int title = Player.currentTitleId.Value;
        // An id below 1 means no title: the item is hidden and Show isn't called, so its old
        // content stays out of sight.
        titleItem.Node.Active = title >= 1;
        if (title >= 1)
            titleItem.Show(title, -1);
    }

    public void RefreshName() => UIUtils.SetTextWithEllipsis(textName, AppEngine.GetSystem<PlayerInfoSystem>().GetPlayerName());

    public void ClickProfile() => root.OpenFeature("InformationCardDialog.prefab");
}
