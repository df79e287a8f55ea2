namespace Tovel.Game;

/// <summary>The panel on the map where the player chooses the pictures of the tiles.</summary>
public sealed class TileSkinDialog : Component
{
    private List<TileSkinItem> Entries => field ??= Node.AllBelow<TileSkinItem>();

    public void Hide()
    {
        PlaySound("panel_close.wav");
        Node.Active = false;
    }

    protected override void WhenEnabled()
    {
        EventDispatcher.AddEventListener(GlobalEvents.ChangeSelectedTileSkin, Refresh);
        Refresh();
    }

    protected override void WhenDisabled() => EventDispatcher.RemoveEventListener(GlobalEvents.ChangeSelectedTileSkin, Refresh);

    private void Refresh() => Entries.ForEach(entry => entry.Refresh());
}
