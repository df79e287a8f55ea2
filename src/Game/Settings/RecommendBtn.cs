/*
 * Shows its node only while IsRecommend is unset and the classic level has reached the configured
 * minimum. Refresh works this out again on show, on enabling and on each RecommendRefresh event.
 */
namespace Tovel.Game;

/// <summary>Leads to the game that we recommend, until the player has answered.</summary>
public sealed class RecommendBtn : BaseHomeUI
{
    public void Refresh() =>
        Node.Active = !DataManager.PlayerData.IsRecommend.Value && Player.ClassicLevel.Value >= FireBaseSDK.GetInternalRecommendConfig(0);

    public override void OnShow() => Refresh();

    public void ButtonClick()
    {
        UIManager.OpenUIAsync("RecommendDialog.prefab");
        Analytics.Send("Panel_ClickOpen", ("value", FireBaseSDK.GetConfig("InternalRecommendPkg").LongValue));
        BQReport.InternalRecommendInfo(0);
    }

    /// <summary>
    /// Bound to creation, not enabling, so the event can still bring back a button that Refresh has
    /// hidden.
    /// </summary>
    protected override void WhenCreated() => EventDispatcher.AddEventListener(GlobalEvents.RecommendRefresh, Refresh);

    protected override void WhenEnabled() => Refresh();

    protected override void WhenDestroyed() => EventDispatcher.RemoveEventListener(GlobalEvents.RecommendRefresh, Refresh);
}
