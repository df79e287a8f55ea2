using Game.Activity;
using Scripts.Utility;
using static Tovel.Game.MarketingActivityControl;

namespace Tovel.Game;

/// <summary>Lets a developer look into the seasonal event.</summary>
public static class EventCommands
{
    private const string TokenEvent = """
        { "data": { "activitySwitch": 1, "activityId": 1, "startTime": {0}, "collectEndTime": {1}, "endTime": {2}, "tokenId": 1,
          "description": "Every level that you win brings stars, and the stars bring gifts!",
          "classicToken": 10, "dailyToken": 20, "flashToken": 5, "crossToken": 15,
          "rewards": [{ "count": 10, "reward": "10,50" }, { "count": 30, "reward": "11,2|22,1" }, { "count": 60, "reward": "10,100|13,1" }, { "count": 100, "reward": "28,8,1" }] } }
        """;

    /// <summary>The candles of the running sprint, which may be set to another number.</summary>
    [DevCommand("candles")]
    public static int Candles(int count = -1)
    {
        var sprint = CelebrationSprintSystem.Running ?? throw new InvalidOperationException("No sprint is running.");
        if (count >= 0)
            sprint.CurrentCollectItem.Value = count;
        return sprint.CurrentCollectItem.Value;
    }

    /// <summary>Opens the jigsaw, with so many more flowers.</summary>
    [DevCommand("jigsaw")]
    public static void Jigsaw(int flowers = 18)
    {
        AppEngine.GetSystem<SpringActivityManager>().AddFlower(flowers, "");
        AppEngine.GetSystem<SpringActivityManager>().ShowWindow();
    }

    /// <summary>Lets the token event begin, for so many days and one more to take the gifts.</summary>
    [DevCommand("tokens")]
    public static void Tokens(int days = 7)
    {
        long now = AppEngine.STimeHeart.CurTimeStamp, day = CountDownTime.DaySeconds;
        WebConfigMgr.Get<PassLevelActivityConfig>().DeserializeResponse(local: false,
            TokenEvent.Replace("{0}", $"{now - 1}").Replace("{1}", $"{now + days * day}").Replace("{2}", $"{now + (days + 1) * day}"));
    }

    /// <summary>With "restart", the running event first begins anew; "Normal" and "Tile" open that gift chain.</summary>
    [DevCommand("event")]
    public static object Describe(string action = "")
    {
        if (action == "restart")
        {
            SavedEventName.Value = "";
            LoadConfig();
        }
        else if (Enum.TryParse(action, out SnakeChainGiftType chain))
        {
            SnakeChainGiftPopup.ShowPopup(chain);
        }
        return new
        {
            name = SavedEventName.Value,
            rules = $"{CurrentEventName}",
            open = IsOpen(),
            features = string.Join(' ', Enum.GetValues<MarketingRelativeSystem>().Where(IsSystemOpenAndLevelReady)),
        };
    }
}
