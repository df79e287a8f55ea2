/*
 * Puts up the loading screen, runs the two start-up states in turn, and passes frames, pauses and
 * the closing of the stage on to AppEngine. Launch makes the nodes; WhenCreated queues
 * LoadResState and LoadingDataState, and OnStarted, called after the last of them, sets
 * GameInitSuccess. The static lists name what is loaded ahead, and TableCheck reads the sheets
 * among them too. On closing, Record.SaveCacheKey runs before AppEngine is destroyed.
 */
namespace Tovel.Game;

/// <summary>Runs the start-up, and drives <see cref="AppEngine"/> for the whole life of the process.</summary>
public sealed class GameMain : Component
{
    private CommQueueStateMachine? startTaskQueue;

    public static IReadOnlyList<string> preloadAsset { get; } =
    [
        "AnswerTips_AnswerTip.asset", "BagItems_ItemReward.asset", "IapProductConfig_Android.asset", "PropertyAB_Android_Prop_A.asset",
        "PropertyAB_Android_Prop_B.asset", "DailyRewardAB_Android_ItemReward_A.asset", "DailyRewardAB_Android_ItemReward_B.asset",
        "Waterfall_Android_Banner_A.asset", "Waterfall_Android_Banner_B.asset", "Waterfall_Android_Inter_A.asset",
        "Waterfall_Android_Inter_B.asset", "Waterfall_Android_Reward_A.asset", "Waterfall_Android_Reward_B.asset",
        "ADNetwork_Network.asset", "Pets_Pet.asset", "NameConfig_girls.asset", "PlayerSign_Sign.asset",
        "ProbabilityPool_ProbabilityPool.asset", "RateConfig_RateConfig.asset", "RateReward_rate.asset", "WebBox_ProbabilityPool.asset",
        "SubwordRewardTable_Table.asset", "PetTipsList_TipList.asset", "BigWorldReward_Sheet1.asset", "LayerMap_config.asset",
        "GameSkinConfig_config.asset", "HeadConfig_config.asset", "HeadFrameConfig_config.asset", "PassLevelTokenConfig_config.asset",
        "NewDailyInitConfig_new_daily_init.asset", "NewDailyRewardConfig_new_daily_reward.asset", "TurnTableReward_rewardv2.asset",
        "Ads_adsv2.asset", "LevelVideo_levelvideov2.asset", "Beeprops_Config.asset", "FlyLetter_Sheet1.asset",
        "CrossFlyHint_Classic.asset", "CrossFlyHint_Daily.asset", "Title_Title.asset", "EliteConfig_data.asset", "EliteWorld_data.asset",
        "FAQConfig_FAQ.asset", "TileOpenConfig_Tile.asset",
    ];

    /// <summary>
    /// LoadResState leaves out the names that Catalog.Exists denies; the names in preloadAsset are
    /// passed on unfiltered.
    /// </summary>
    public static IReadOnlyList<string> preloadGameObject { get; } =
    [
        "GameLoadingWindow.prefab", "LoadingVideoDialog.prefab", "NewWeekendRankItem.prefab",
        "WordSpit.prefab", "CupFly.prefab",
    ];

    // The boards add the cell templates of the current skin to these two.
    public static List<string> classicGameObject { get; } = [];
    public static List<string> OtherPlayGameObject { get; } = [];

    /// <summary>Whether every module and system has started; until then they hear of no pause.</summary>
    public static bool GameInitSuccess { get; private set; }

    /// <summary>Shows the loading screen and starts the game behind it.</summary>
    public static void Launch()
    {
        GameSetting.ReportExceptions();
        ResourceManager.InstantiateWaitForCompletion("LoadingScene.prefab").Name = GameInitLoadBar.SceneName;
        // Lasting, because the main scene takes the loading screen's place while this component
        // must go on driving AppEngine.
        new Node(nameof(GameMain)) { Lasting = true }.Add<GameMain>();
        new Node(nameof(OperationPoint)).Add<OperationPoint>();
    }

    protected override void WhenCreated()
    {
        Loom.Initialize();
        // Sets the bar's goal to 0, which lets it take a single step of its 50 until LoadResState
        // raises the goal.
        StartupSteps.Reach("start", 0);
        StartupSteps.Report("0");
        Log.Guard(WebConfigMgr.Init);
        startTaskQueue = Node.Add<CommQueueStateMachine>();
        // The order matters: the second state starts the systems, which may need the records and
        // sheets that the first has loaded.
        startTaskQueue.AddQueueState(startTaskQueue.CreateState<LoadResState>());
        startTaskQueue.AddQueueState(startTaskQueue.CreateState<LoadingDataState>());
        // Registered before StartRun, so that the queue can't finish without anyone being told.
        startTaskQueue.OnLastStateCompleted(OnStarted);
        startTaskQueue.StartRun();
    }

    protected override void WhenStarted()
    {
        // A release logs exceptions alone; any other build keeps its log level and gets the debug
        // console.
        if (PlatformUtil.GetAppIsRelease(true))
            Log.Least = LogLevel.Exception;
        else
            DebugConsole.Start();
        FireBaseSDK.Start();
    }

    /// <summary>
    /// Does not wait for GameInitSuccess as the pauses do, so AppEngine is also updated while the
    /// start-up queue is at work.
    /// </summary>
    protected override void WhenStepped(float seconds) => AppEngine.Update();

    protected override void WhenAppPaused(bool paused)
    {
        if (!GameInitSuccess)
            return;
        Record.SaveCacheKey();
        // Guarded, so that a system that fails on the pause doesn't keep the focus event from its
        // listeners. They get the opposite value: paused true arrives as focus false.
        Log.Guard(() => AppEngine.ApplicationPause(paused));
        Framework.Main.OnApplicationFocusEvent?.Invoke(!paused);
    }

    // After every component's last words, for which the modules must still be there.
    protected override void WhenEnabled() => Stage.Closed += Quit;

    private void OnStarted()
    {
        GameInitSuccess = true;
        startTaskQueue?.Remove();
        startTaskQueue = null;
    }

    private void Quit()
    {
        Enabled = false;
        Record.SaveCacheKey();
        AppEngine.Destroy();
    }
}
