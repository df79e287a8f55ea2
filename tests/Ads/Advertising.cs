namespace Tovel.Tests;

/// <summary>Lets the ad service fill, and deals with its place-holders.</summary>
static class Advertising
{
    public const string FullScreen = "PlaceholderAd", Banner = "PlaceholderBanner", Offer = "ClassicPreVideoDialog.prefab";

    /// <summary>Interstitials after wins from level 20 on.</summary>
    public static readonly (string, string) AfterWins = ("InterAD_LevelComplete", """{ "BeginLevel": 20, "DayMaxCount": 6, "CD": 480 }""");

    /// <summary>Runs until the first load of each type has had its time.</summary>
    public static void Serve(this Driver game, string conduct = "fill")
    {
        game.Do($"service ads {conduct}");
        game.Run(Math.Max(1, 13 - Clock.RealTime));
    }

    public static void AtHome(this Driver game, int level, string conduct = "fill")
    {
        Ways.SkipGuides();
        HomeScreen.Arrive(game, level);
        game.Serve(conduct);
    }

    /// <summary>Closes the ad when it has run to its end.</summary>
    public static void WatchAd(this Driver game)
    {
        game.Wait($"{FullScreen}/Btn_Continue", 60);
        game.Tap($"{FullScreen}/Btn_Continue");
    }

    /// <summary>The same, and lets what follows the ad happen.</summary>
    public static void WatchToEnd(this Driver game)
    {
        game.WatchAd();
        game.Run(1);
    }

    /// <summary>Opens the player's level with the network on, so that offers can come.</summary>
    public static void StartLevel(this Driver game)
    {
        game.LoadLevel();
        DataManager.ProcessData._GameMode = GameMode.Classic;
        MainSceneDirector.Instance!.SwitchUi(GameUI.Game);
    }
}
