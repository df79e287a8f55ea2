/*
 * Shows a title as a tile and, when clicked, pauses the home tabs and opens the showcase at that
 * title.
 */
namespace Tovel.Game;

/// <summary>The small tile of a title.</summary>
public sealed class TitlesViewItem : DecorationCell
{
    public TitleItem title = null!;

    public Title_Data? itemData { get; private set; }

    protected override DecorationType Type => DecorationType.title;

    protected override string Id => $"{itemData?.id}";

    public void SetData(Title_Data row)
    {
        itemData = row;
        title.Show(row.id, -1);
        RefreshStatus();
    }

    public void SetTitleEffectState(bool state) => title.ControlEffect(state);

    public void ClickTitleItem()
    {
        GameAnalyze.LogTitleChange("1", Id, "0", "0");
        // Lasts until ShowTitleDialog.OnClose resumes the tabs, or TitleShowItem.OnGuideOver
        // during the guide.
        HomeTabs.Pause();
        HomeTabs.CloseGuide();
        // ShowTitleDialog.OnClose sends the matching true.
        EventDispatcher.TriggerEvent(GlobalEvents.SetTitleEffect, false);
        OpenShowcase("ShowTitleDialog.prefab", itemData);
    }
}
