/*
 * Redraws the HeadDisplay on its node when the worn head or frame changes, and opens the
 * information card on a click. It listens only while enabled: each subscription made in
 * WhenEnabled has its match in WhenDisabled.
 */
using Scripts_Game.Managers;

namespace Tovel.Game;

/// <summary>Keeps the avatar widget of its node on what the player wears.</summary>
public sealed class PlayerHeadFrame : Component
{
    public void OnClick() => UIManager.OpenUIAsync("InformationCardDialog.prefab");

    protected override void WhenEnabled()
    {
        Player.CurHeadID.DataUpdateEvent += Refresh;
        Player.CurHeadFrameID.DataUpdateEvent += Refresh;
        EventDispatcher.AddEventListener(GlobalEvents.HeadChanged, Refresh);
        // Changes made while disabled went unheard, so it draws once straight away.
        Refresh();
    }

    protected override void WhenDisabled()
    {
        Player.CurHeadID.DataUpdateEvent -= Refresh;
        Player.CurHeadFrameID.DataUpdateEvent -= Refresh;
        EventDispatcher.RemoveEventListener(GlobalEvents.HeadChanged, Refresh);
    }

    private void Refresh() => AppEngine.GetSystem<HeadSystem>().RefreshSelfHead(Node.Get<HeadDisplay>()!);
}
