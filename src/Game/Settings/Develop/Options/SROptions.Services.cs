/*
 * Offers the developer options for test groups, outside services, ads and the device itself.
 * Groups are stored as text and shown as an enum, through GroupOf one way and plain formatting the
 * other. The switches for forced failures set flags that the reporting, ad and purchase managers
 * hold, so this page only flips them. The device values are read-only, and the remaining methods
 * hand a single action to a service.
 */
namespace Tovel.Game;

// What is outside the game, and the groups that it puts the player into.
public sealed partial class SROptions
{
    /// <summary>
    /// Shared by the award and the spending test, so that one of each leaves the balance where it
    /// was.
    /// </summary>
    private const int OfferwallUnits = 100;

    [Option(Tests, "商城AB分组", "The group of the shop; everybody sees that of A", Sort = 3)]
    public GroupAB shopAB
    {
        // An empty answer from the shop shows as A, by way of GroupOf.
        get => GroupOf(AppEngine.GetSystem<ShopSystem>().GetABValue());
        set => AppEngine.GetSystem<ShopSystem>().SetSystemAB($"{value}");
    }

    [Option(Tests, "奖励AB", "The group of the rewards; the game puts everybody back into A", Sort = 5)]
    public GroupAB ShowRewardAB
    {
        get => GroupOf(AppEngine.GetSystem<RewardABSystem>().GetUserRewardAB(false));
        // The setter writes the player's record directly, while the getter asks the reward system.
        // What is shown afterwards is therefore that system's answer and not simply the value
        // written.
        set => Player.RewardAB.Value = $"{value}";
    }

    [Option(Sdk, "强制上报Firebase", "Events go to analytics whatever the remote values say")]
    public bool ForceReportFirebase { get => FireBaseSDK.ForceReportFirebase.Value; set => FireBaseSDK.ForceReportFirebase.Value = value; }

    /// <summary>
    /// A token that has not arrived shows as an empty text instead of null.
    /// </summary>
    [Option(Sdk, "MsgToken", "The address of this device for messages")]
    public string MsgToken => FireBaseSDK.msgToken ?? "";

    [Option(Sdk, "DataVersion", "Uploads of the player's record so far")]
    public int DataVersion => Player.DataVersion.Value;

    [Option(Sdk, "LoginID", "The player's account on the game server")]
    public string LoginID => PlayerLoginSystem.Current.LoginID.Value;

    [Option(Sdk, "AFID", "The advertising id of this device")]
    public string AFID { get => PlayerLoginSystem.Current.AFID.Value; set => PlayerLoginSystem.Current.AFID.Value = value; }

    [Option(Sdk, "模拟BQ上报失败", "Reports to the warehouse fail")]
    public bool BQForceBreak { get => BQReport.ForceBreak.Value; set => BQReport.ForceBreak.Value = value; }

    [Option(Sdk, "模拟广告奖励流程中断", "Videos bring no reward")]
    public bool RewardAdForceBreak { get => AdManager.ForceBreak.Value; set => AdManager.ForceBreak.Value = value; }

    /// <summary>
    /// The step is stored as a plain number, and 0 names neither of the two stops.
    /// </summary>
    [Option(Sdk, "模拟支付流程中断,1=购买成功未发奖,2=发奖但未展示", "Purchases stop: 1 before the goods are granted, 2 before they are shown", Min = 0, Max = 2)]
    public int PurchaseForceBreak { get => PurchaserManager.forceBreakStep.Value; set => PurchaserManager.forceBreakStep.Value = value; }

    [Option(Sdk, "是否上报沙盒支付订单", "Purchases of a test store are reported too, until the game ends")]
    public bool IsUploadSandbox
    {
        get => GameSetting.IsAllowDebugSandBoxDispatchEvent;
        set => GameSetting.IsAllowDebugSandBoxDispatchEvent = value;
    }

    /// <summary>
    /// The underscore keeps the option apart from the FakeECPM member that it reads and writes;
    /// _ForceUseInterInsteadOfReward does the same.
    /// </summary>
    [Option(Ads, "FakeECPM", "While above 0, a thousand of the first ads count as paying this")]
    public float _FakeECPM { get => FakeECPM; set => FakeECPM = value; }

    [Option(Ads, "广告分栏AB", "The player's group of ad units")]
    public string AdGroup => FireBaseSDK.WaterfallAB;

    /// <summary>
    /// Kept in this object alone, so it starts at the enum's zero value and is not stored.
    /// </summary>
    [Option(Ads, "AdType", "A kind of ad; nothing asks for it")]
    public AdType adType { get; set; }

    [Option(Ads, "强制插屏替换激励", "Interstitials take the place of videos")]
    public bool _ForceUseInterInsteadOfReward { get => ForceUseInterInsteadOfReward; set => ForceUseInterInsteadOfReward = value; }

    [Option(Hardware, "性能等级", "How strong the device is")]
    public DevicePerformanceLevel PerformanceLevel => DevicePerformanceUtil.GetDevicePerformanceLevel();

    /// <summary>
    /// A fixed answer; no device is asked.
    /// </summary>
    [Option(Hardware, "显卡", "The maker of its graphics card; 0, as the processor draws")]
    public int graphicsDeviceVendorID => 0;

    [Option(Hardware, "核心数", "Processors")]
    public int processorCount => Device.ProcessorCount;

    /// <summary>
    /// Gives the same number as systemMemorySize. With the processor drawing, both describe one
    /// memory, so they must not be added together.
    /// </summary>
    [Option(Hardware, "显存", "Megabytes for graphics")]
    public int graphicsMemorySize => Device.MemoryMegabytes;

    [Option(Hardware, "内存", "Megabytes of memory")]
    public int systemMemorySize => Device.MemoryMegabytes;

    [Option(Sdk, "立即发送推送测试", "Sends a reminder in 30 seconds")]
    public void TestNotification() => NotificationSystem.SendImmediateNotification();

    [Option(Sdk, "广告测试", "Opens the mediation's own test tool")]
    public void ShowTestReward() => AppEngine.SAdManager.ShowTestTool();

    [Option(Sdk, "打开积分墙", "Opens the offerwall")]
    public void ShowOfferwall() => AppEngine.SAdManager.ShowOfferwall();

    [Option(Sdk, "积分墙发奖测试", "Earns 100 of the offerwall's own currency")]
    public void OfferwallReward() => TapjoyOfferwall.Service.AwardCurrency(OfferwallUnits);

    [Option(Sdk, "积分墙消耗测试", "Spends 100 of it")]
    public void OfferwallSpend() => TapjoyOfferwall.Service.SpendCurrency(OfferwallUnits);

    /// <summary>
    /// The same call that both wipes of the player make, but here without touching the stored data.
    /// </summary>
    [Option(Sdk, "登出FB", "Signs out of the social network")]
    public void FBLogout() => FBLogin.FBLogout();
}
