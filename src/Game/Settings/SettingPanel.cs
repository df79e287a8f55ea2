/*
 * Runs the home settings window. Opening it binds the switches, fills in the player's data and
 * decides which buttons are visible; closing it undoes the event registration and restores the
 * title effect. Buttons that open something over the window go mostly through Blocked, which
 * ignores further taps for half a second, while those that close it check ResponseClick alone.
 * Visits and most actions are reported under "Home".
 */
namespace Tovel.Game;

/// <summary>The settings of the home screen: the switches, who the player is, and the ways to help, support and the store.</summary>
public sealed class SettingPanel : BaseSettingPanel
{
    private const string Mailbox = "EmaliSliderDialog.prefab";
    private const float BlockSeconds = 0.5f;

    public CommonToggleButton Notification = null!, SelectFristSolt = null!, HighLightFree = null!;
    public Label VersionText = null!, LoginID = null!, playerName = null!;

    /// <summary>The picture of the social account, and what stands in its place without one.</summary>
    public Picture bottomButtonFatherImage = null!;
    public Node picDeleteGameobject = null!, fbBG = null!;
    public Node NotificationRow = null!, Btn_FanPage = null!;
    public Node facebookButton = null!, mailButton = null!, rateButton = null!, debugBtn = null!, hlBtn = null!, m_blockEvent = null!;

    private bool m_isBlocking;

    private static bool NotificationsPermitted => PlatformUtil.GetNotificationState() == 1;

    private static string Id => PlayerLoginSystem.Current.LoginID.Value;

    public override void OnOpen()
    {
        base.OnOpen();
        hlBtn.Active = HasFreeLetters;
        EventDispatcher.AddEventListener(GlobalEvents.HeadChanged, UpdateFacebookBtn);
        // Without the system's permission the stored setting is forced off, and the switches are
        // bound again so that they show it.
        if (!NotificationsPermitted)
        {
            Settings.Notification.Value = false;
            InitToggleButton();
        }
        InitSettingPanel();
        // Must follow InitSettingPanel, because it replaces the player name and the fbBG state set
        // there when a social picture exists.
        UpdateFacebookBtn();
        // It stays where release is only played, for behind it lies the switch that ends that.
        debugBtn.Active = !PlatformUtil.GetAppIsRelease(ignoreForce: true);
        EventDispatcher.TriggerEvent(GlobalEvents.TittleEffect, false);
    }

    public override void OnClose()
    {
        base.OnClose();
        EventDispatcher.TriggerEvent(GlobalEvents.TittleEffect, true);
        // Pairs with the registration in OnOpen; without it a closed window would go on receiving
        // HeadChanged.
        EventDispatcher.RemoveEventListener(GlobalEvents.HeadChanged, UpdateFacebookBtn);
    }

    /// <summary>
    /// Lifts the block as the window hides, so that it can't come back still deaf, whatever has
    /// become of the timer.
    /// </summary>
    public override void OnHide() => Block(false);

    public override void InitToggleButton()
    {
        base.InitToggleButton();
        Notification.SetBoolData(Settings.Notification);
        SelectFristSolt.SetBoolData(Settings.SelectFirstSolt);
        HighLightFree.SetBoolData(Settings.MarkFlyCell);
    }

    public void ClickSelectHowToPlay() => Blocked("How", () => UIManager.OpenUIAsync("HowToPlayDialog.prefab"));

    /// <summary>
    /// Passes null, so opening the mailbox sends no report.
    /// </summary>
    public void OnClickGameEmail() => Blocked(null, () => UIManager.OpenUIAsync(Mailbox));

    public void OnClickEmail() => Blocked("Email", WriteToSupport);

    public void OnClickRate() => Blocked("Rate", () => UIManager.OpenUIAsync("OldRateDialog.prefab"));

    public void OnClickRestore() => Blocked("Restore", () =>
        AppEngine.SPurchaserManager.RestorePurchases(restored => UIManager.ShowMessage(restored ? "you have restored" : "The shop is not ready")));

    public void PrivacyPolicyClick() => Blocked("Policy", () =>
    {
        UIManager.OpenUIAsync("PrivacyPolicyDialog.prefab");
        LocalDebugHook.LoadLocalServer().Forget();
    });

    public void OnClickShop()
    {
        if (!ResponseClick)
            return;
        UIManager.OpenUIAsync(Shop);
        Report("Shop");
    }

    public void OnClickFAQ()
    {
        if (!ResponseClick)
            return;
        Close();
        UIManager.OpenUIAsync("FAQSliderDialog.prefab");
    }

    public void OnClickFaceBook()
    {
        // A player who is already logged in gets no second login, and the window stays open.
        if (!ResponseClick || FaceBookSDK.IsFacebookLoggedIn)
            return;
        Close();
        FaceBookSDK.ShowLoginPanel(null);
        Report("FB");
    }

    public void ClickFanPage()
    {
        AdManager.isSpecialActivity = true;
        PlatformUtil.OpenUrl(AppSettings.FanPage);
        Report("FAP");
    }

    public void ClickCopy()
    {
        PlatformAndroid.CopyTextToClipboard(Id);
        UIManager.ShowMessage("Copied Successfully");
        Report("Copy");
    }

    /// <summary>Runs after the switch has flipped.</summary>
    public void ClickNotification()
    {
        // The tap has already flipped the setting, so it is put back to off here. The window
        // closes first, and the dialog about permission follows 0.3 seconds later.
        if (!NotificationsPermitted)
        {
            Close();
            Settings.Notification.Value = false;
            TimersManager.SetTimer(0.3f, () => UIManager.OpenUIAsync("PushContinueDialog.prefab"));
            return;
        }

        var notifications = AppEngine.GetSystem<NotificationSystem>();
        if (Settings.Notification.Value)
            notifications.SendNotification();
        else
            notifications.CancelAll();
        // The value is read when the timer fires, not at the tap. Switched on and then off one
        // second later, both reports say False.
        TimersManager.SetTimer(2, () => Report("Noti", Settings.Notification.Value.ToString()));
    }

    public void ClickCommondButton()
    {
        if (!ResponseClick)
            return;
        ConsoleManager.ShowPanel();
        Close();
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        // Reports the visit itself: an empty action, and an empty value in place of the default
        // "1".
        Report("", "");
    }

    private static void Report(string action, string value = "1") => GameAnalyze.SettingReport("Home", action, value);

    private void InitSettingPanel()
    {
        VersionText.Text = $"version {PlatformUtil.GetVersionName()}";
        LoginID.Text = "ID:" + Id;
        playerName.Text = PlayerInfoSystem.Current.GetPlayerName();
        mailButton.Active = !UIManager.IsLater(Mailbox);
        // Starting state for a player without a social picture; UpdateFacebookBtn hides it once
        // there is one.
        fbBG.Active = !FaceBookSDK.IsFacebookLoggedIn;
        NotificationRow.Active = AppEngine.GetSystem<NotificationSystem>().IsOpen;
        Btn_FanPage.Active = AppSettings.IsReal(AppSettings.FanPage);
        var rating = PreLoadManager.GetPreLoadConfig<RateConfig>("RateConfig_RateConfig.asset");
        // Needs a real store page. After that only a first row with IsShown false hides the
        // button: a missing table or one without rows counts as shown.
        rateButton.Active = AppSettings.IsReal(AppSettings.StorePage) && (rating?.dataList.FirstOrDefault()?.IsShown ?? true);
    }

    private void UpdateFacebookBtn()
    {
        // Without a picture everything stays as InitSettingPanel left it, including the player's
        // own name.
        if (PlayerInfoSystem.Current.GetPlayerFBPic() is not { } picture)
            return;
        bottomButtonFatherImage.Art = picture;
        picDeleteGameobject.Active = fbBG.Active = false;
        playerName.Text = PlayerInfoSystem.Current.GetPlayerFBName();
        facebookButton.TakesTouches = false;
    }

    /// <summary>Does what a button asks for, and keeps the window deaf for a moment.</summary>
    private void Blocked(string? report, Action action)
    {
        // Drops the tap, report included, when the window isn't answering or an earlier tap came
        // less than half a second ago.
        if (!ResponseClick || m_isBlocking)
            return;
        Block(true);
        // The release is scheduled before the action runs, so an action that throws can't leave
        // the window blocked.
        Timer.Schedule(this, BlockSeconds, () => Block(false));
        action();
        if (report != null)
            Report(report);
    }

    /// <summary>
    /// Sets the flag and the covering node together, so the check in Blocked and what the player
    /// can touch never disagree.
    /// </summary>
    private void Block(bool block) => m_blockEvent.Active = m_isBlocking = block;
}
