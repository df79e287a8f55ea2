namespace Tovel.Game;

/// <summary>Keeps the label of its node on the player's name.</summary>
public sealed class OwnName : Component
{
    protected override void WhenEnabled()
    {
        EventDispatcher.AddEventListener(GlobalEvents.NickNameChanged, Refresh);
        Refresh();
    }

    protected override void WhenDisabled() => EventDispatcher.RemoveEventListener(GlobalEvents.NickNameChanged, Refresh);

    private void Refresh() => Node.Get<Label>()!.Text = PlayerInfoSystem.Current.GetPlayerName();
}
