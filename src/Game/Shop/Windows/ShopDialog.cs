/*
 * Joins the coin list, the video for free coins and the ways out of the shop. OnUiCreate prepares
 * the panel, OnOpen fills it and shows whether a video is there, and ShopVideoAdReady refreshes
 * that later. CloseButtonClick either opens RewardVideoDialog or, without a video, sets userClose,
 * which makes OnClose arrange for ShopOver. ClickShopVideo closes the window without that event.
 */
using Place = Tovel.Game.AdManager.RewardVideoCallPlace;

namespace Tovel.Game;

/// <summary>The coin shop. Whoever leaves it while a video is there is offered some coins for watching it.</summary>
public sealed class ShopDialog : ShopBaseDialog
{
    private const Place callPlace = Place.Shop;

    public CoinPanel CoinPanel = null!;

    /// <summary>The free coins of the list, and the marker that slides in while they are scrolled away.</summary>
    public Node VideoButton = null!, VideoLeftItem = null!;
    public Animator VideoLeftAni = null!;
    public Label[] adCoin = [];

    /// <summary>
    /// Below 1 it counts as not read yet: RewardVideoCoin keeps the first positive number from the
    /// ad settings and asks again until then, giving 0 while there are no settings.
    /// </summary>
    private int _rewardVideoCoin;
    private bool userClose, videoItemScreenObserver;

    /// <summary>The coins of one video.</summary>
    private int RewardVideoCoin =>
        _rewardVideoCoin >= 1 ? _rewardVideoCoin : _rewardVideoCoin = AppEngine.SAdManager.ADsConfig?.rvRewardCoin ?? 0;

    public override void OnUiCreate()
    {
        CoinPanel.OnAwake();
        CoinPanel.videoItemObserver = MoveVideoMarker;
    }

    public override void OnOpen()
    {
        base.OnOpen();
        EventDispatcher.AddEventListener(GlobalEvents.ShopVideoAdReady, RefreshVideoButton);
        EventDispatcher.AddEventListener(GlobalEvents.ShopLoading, StartLoading);
        CoinPanel.Init();
        foreach (var text in adCoin)
            text.Text = $"+{RewardVideoCoin}";
        RefreshVideoButton();
    }

    public override void OnClose()
    {
        EventDispatcher.RemoveEventListener(GlobalEvents.ShopVideoAdReady, RefreshVideoButton);
        EventDispatcher.RemoveEventListener(GlobalEvents.ShopLoading, StartLoading);
        if (userClose)
        {
            // After the window's own farewell, before its opener hears of it.
            var closed = m_CloseCallback;
            // The former callback sits in a local, since a lambda that read m_CloseCallback when
            // it runs would find and call itself.
            m_CloseCallback = window =>
            {
                EventDispatcher.TriggerEvent(GlobalEvents.ShopOver);
                closed?.Invoke(window);
            };
        }
        base.OnClose();
    }

    public override void CloseByBackPress() => CloseButtonClick();

    public void CloseButtonClick()
    {
        // CloseByBackPress can lead here without a click on the button, so the lock that
        // CloseInteractable sets must be tested as well.
        if (!ResponseClick || !CloseButton.Interactive)
            return;
        PlaySound("btn_normal.wav");
        if (AdManager.CanShowRewardVideo(callPlace))
        {
            ADAnalyze.ADBtnShow(nameof(Place.ShopClose), "success");
            UIManager.OpenUIAsync("RewardVideoDialog.prefab", OpenType.Replace, callback: null, RewardVideoCoin);
            // userClose stays false on this way, so ShopOver isn't triggered yet;
            // RewardVideoDialog does that if it is closed without a video.
            Close();
            GameAnalyze.LogUsetAction("Close" + Node.Name);
        }
        else
        {
            userClose = true;
            ADAnalyze.ADBtnShow(nameof(Place.ShopClose), "fail");
            AppEngine.SAdManager.LoadRewardVideo();
            Close();
        }
    }

    public void ClickShopVideo()
    {
        if (!ResponseClick)
            return;
        ADAnalyze.ADBtnShow(callPlace.ToString(), "click");
        // Set before the video shows, because VideoGiftDialog passes it on as the source of the
        // coins when they are claimed.
        DataManager.ProcessData.advideosource = RewardLocation.inShopAD;
        AdManager.ShowRewardVideo(callPlace, null);
        Close();
    }

    public void ClickOfferwall() => AppEngine.SAdManager.ShowOfferwall();

    public void ClickRestore() => AppEngine.SPurchaserManager.RestorePurchases();

    public void DownVideoAction() => CoinPanel.ScrollToVideoItem();

    private void RefreshVideoButton()
    {
        bool offered = AdManager.CanShowRewardVideo(callPlace);
        VideoButton.Active = VideoLeftItem.Active = offered;
        ADAnalyze.ADBtnShow(callPlace.ToString(), offered ? "success" : "fail");
        // Once the list has found its place.
        After(0.1f, CoinPanel.WatchVideoItem);
        if (offered)
            GameAnalyze.LogChanceType("Coin", RewardVideoCoin, "1", callPlace.ToString(), AppEngine.currentGameScene.ToString());
    }

    private void MoveVideoMarker(bool above)
    {
        // WatchVideoItem reports at each scroll, and a repeated answer must not start the
        // animation again. The field begins as false, so the reports false, true, true, false play
        // only "in" and then "out".
        if (above == videoItemScreenObserver)
            return;
        videoItemScreenObserver = above;
        VideoLeftAni.Play(above ? "in" : "out");
    }
}
