namespace Tovel.Game;

/// <summary>Keeps the badge below it on the title that the player wears.</summary>
public sealed class OwnTitle : Component
{
    private TitleItem Badge => field ??= Node.Below<TitleItem>()!;

    protected override void WhenEnabled()
    {
        EventDispatcher.AddEventListener(GlobalEvents.RefreshTitleDialog, Refresh);
        Refresh();
    }

    protected override void WhenDisabled() => EventDispatcher.RemoveEventListener(GlobalEvents.RefreshTitleDialog, Refresh);

    private void Refresh() => Badge.Show(Player.currentTitleId.Value, -1);
}
