/*
 * Shows the shop's coin panel once the player has the level set in Closed, and the closed page
 * before that. Init wires the button and wakes the panel, OnShow decides whether a video is
 * offered, and OnEnter and OnLeave start and pause the panel.
 */
using Place = Tovel.Game.AdManager.RewardVideoCallPlace;

namespace Tovel.Game;

/// <summary>The tab of the shop: the list of the shop's window, with a video for free coins below it.</summary>
public sealed class ShopThemeRoot : BaseThemeRoot
{
    private const Place callPlace = Place.HomeShopBottom;
    private const string VideoLocation = "reward_video";

    public ClosedTabPage Closed = null!;
    public Node Store = null!;
    public CoinPanel coinPanel = null!;
    public Node VideoButton = null!;

    public ShopFsmManager FsmManager => (ShopFsmManager)fsmManager;

    private bool IsOpen => Player.ClassicLevel.Value >= Closed.opensAtLevel;

    public override void Init(HomeRoot root)
    {
        fsmManager = Node.Ensure<ShopFsmManager>();
        base.Init(root);
        VideoButton.Below<Button>()!.Click.Add(ClickShopVideo);
        coinPanel.OnAwake();
    }

    // The tab keeps its state while a level is played, so the base's step is left out.
    public override void OnShow()
    {
        Closed.OnShow();
        // Requests the panel's templates ahead of OnEnter without waiting for them.
        foreach (string template in CoinPanel.Templates)
            ResourceManager.LoadAsync<Template>(template).Forget();
        bool offered = AppEngine.SAdManager.CanShowRewardVideoOld(callPlace, true, VideoLocation);
        VideoButton.Active = offered;
        ADAnalyze.ADBtnShow("Shop", offered ? "success" : "fail");
    }

    public override void OnEnter()
    {
        base.OnEnter();
        Closed.Node.Active = !IsOpen;
        Store.Active = IsOpen;
        // A closed shop leaves the panel uninitialised; the level is tested again at the next
        // entry.
        if (!IsOpen)
            return;
        coinPanel.Init();
        coinPanel.ResumeEffect();
        coinPanel.OnEnter();
    }

    public override void OnLeave()
    {
        base.OnLeave();
        coinPanel.PauseEffect();
        Store.Active = false;
    }

    public void ClickShopVideo()
    {
        ADAnalyze.ADBtnShow(callPlace.ToString(), "click");
        // Set before the video starts, so that the source is in place by the time a reward is
        // given.
        DataManager.ProcessData.advideosource = RewardLocation.inShopAD;
        AppEngine.SAdManager.ShowRewardVideoOld(callPlace, null, VideoLocation);
        // One click uses the offer up: the button stays hidden until OnShow finds a video again.
        VideoButton.Active = false;
    }
}
