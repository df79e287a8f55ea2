namespace Tovel.Tests;

/// <summary>Lets the ad service fill, and deals with its place-holders.</summary>
static class Advertising
{
    public const string FullScreen = "PlaceholderAd", Banner = "PlaceholderBanner", Offer = "ClassicPreVideoDialog.prefab";

    /// <summary>Runs until the first load of each type has had its time.</summary>
    public static void Serve(this Driver game, string conduct = "fill")
    {
        game.Do($"service ads {conduct}");
        game.Run(Math.Max(1, 13 - Clock.RealTime));
    }

    public static void AtHome(this Driver game, int level, string conduct = "fill")
    {
        Boards.SkipGuides();
        HomeScreen.Arrive(game, level);
        game.Serve(conduct);
    }

    public static void WatchToEnd(this Driver game)
    {
        game.Wait($"{FullScreen}/Btn_Continue");
        game.Tap($"{FullScreen}/Btn_Continue");
        game.Run(1);
    }

    public static void Publish(this Driver game, params (string Key, string Value)[] values)
    {
        foreach (var (key, value) in values)
            LocalRemoteConfig.Publish(key, value);
        game.Run(2);
    }

    /// <summary>Opens the player's level with the network on, so that offers can come.</summary>
    public static void StartLevel(this Driver game)
    {
        bool loaded = false;
        AppEngine.GetSystem<ClassicGameSystem>().LoadClassicLevel(Boards.Player.ClassicLevel.Value, ok => loaded = ok);
        game.Until(() => loaded, 40);
        DataManager.ProcessData._GameMode = GameMode.Classic;
        MainSceneDirector.Instance!.SwitchUi(GameUI.Game);
    }

    public static void UntilPlaying(this Driver game) =>
        game.Until(() => Stage.Find<BaseGameManager>()?.fsmManager?.IsInPlayingState == true, 20);
}
