using Scripts_Game.Managers;

namespace Tovel.Game;

/// <summary>The second half of the start: installs the systems, starts them and the modules, and fills the bar.</summary>
public sealed class LoadingDataState : BaseState
{
    public override void Enter()
    {
        base.Enter();
        PlayerLoginSystem.FillNewRecord = CheckFirstLogin;
        PlayerLoginSystem.ApplySocialProfile = FBGraph.UpdataPlayerFBInfo;
        CrashReporter.Log("InstallSystem Start");
        GameSystems.Install(AppEngine.SSystemManager);
        CrashReporter.Log("InstallSystem End");
        AppEngine.Init(OnEngineStarted);
    }

    /// <summary>On the very first launch, puts the player on level 1 with the starting coins and hints.</summary>
    public static void CheckFirstLogin()
    {
        var record = Player;
        if (record.ClassicLevel.Value != 0)
            return;
        // The items first: the level is what says that they were given, whenever the app is killed.
        GiveStartingItems(record);
        record.ClassicLevel.Value = 1;
        record.ClassicLevel.ResetLastValue();
        DataManager.ProcessData.firstLaunchApp = true;
        DataManager.ProcessData.firstGoToGameScene = true;
        DataManager.ProcessData._GameMode = GameMode.Classic;
        BQReport.LoglevelPass(0, 3, "", "", 0, 0, "", nameof(GameMode.Classic), -1, null);
        AppEngine.GetSystem<ClassicUpgradeLevelSystem>().LoadLevel(1, null);
    }

    private static void GiveStartingItems(SyncDataAccesser record)
    {
        foreach (var row in AppEngine.GetSystem<RewardABSystem>()._propertyConfig?.dataList ?? [])
        {
            var item = row.ID switch
            {
                "Coin" => record.Coin,
                "Hint1" => record.Hint1,
                "Hint2" => record.Hint2,
                "Hint3" => record.Hint3,
                "Hint4" => record.Hint4,
                _ => null,
            };
            item?.Value = row.DefaultCount;
            if (row is { ID: "Hint1", DefaultCount: > 0 })
                record.Hint1Unlock.Value = true;
        }
    }

    private static void InitGameCommand()
    {
        CommandBinder.AddBinding<AppRestartCommand>(GameEvent.AppRestart);
        CommandBinder.AddBinding<FacebookIapCommand>(GameEvent.FacebookIapEvent);
        CommandBinder.AddBinding<FirebaseIapCommand>(GameEvent.FirebaseIapEvent);
        CommandBinder.AddBinding<CustomIapCommand>(GameEvent.CustomIapEvent);
        CommandBinder.AddBinding<AnalysisIapCommand>(GameEvent.AnalysisIapEvent);
        CommandBinder.AddBinding<CurrencyIapCommand>(GameEvent.CurrencyIapEvent);
        CommandBinder.DispatchBinding(GameEvent.ABTesting);
    }

    // Each step has its own guard: none of them is worth a player who is left at the loading screen.
    private void OnEngineStarted()
    {
        StartupSteps.Report("4");
        Log.Guard(() => Player.CheckUpgrade());
        Log.Guard(AFBack.AFCache);
        Log.Guard(WebConfigMgr.RefreshAll);
        Log.Guard(BQReport.UserPool);
        Log.Guard(InitGameCommand);
        StartupSteps.Reach("systems started", 1);
        Log.Guard(AppEngine.GetSystem<PlayerInfoSystem>().CheckPassDay);
        OnCompleted();
    }
}
