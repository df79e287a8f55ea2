namespace Tovel.Tests;

/// <summary>Publishes seasonal events for a test, whose day is 11 March 2026.</summary>
static class Seasons
{
    public static ChristmasSystem Events => SystemManager.ChristmasSystem;

    public static string OpenFeatures =>
        string.Join(' ', Enum.GetValues<MarketingRelativeSystem>().Where(MarketingActivityControl.IsSystemOpenAndLevelReady));

    /// <summary>From now on the calendar and the gift chain can be opened, and open by themselves.</summary>
    public static void OpenGifts() => HomeScreen.Pretend("SummerSignInRewardsUI2025", "ActivitySnakeChainGiftDialog");

    public static void PublishEvent(this Driver game, string name, string from = "2026/3/01", string to = "2026/04/01", bool tasks = true) =>
        game.Publish("MarketingActivityConfig", $$"""
            { "IsOpen": true, "StartTime": "{{from}} 00:00:00", "EndTime": "{{to}} 00:00:00", "EventName": "{{name}}", "IsTaskOpen": "{{tasks}}" }
            """);
}
