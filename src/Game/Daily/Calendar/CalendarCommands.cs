namespace Tovel.Game;

/// <summary>The daily crossword from the console.</summary>
public static class CalendarCommands
{
    /// <summary>Plays the crossword of a day, "yyyyMMdd"; without one today's.</summary>
    [DevCommand("day")]
    public static string Play(string day = "")
    {
        var calendar = AppEngine.GetSystem<NewDailySystem>();
        calendar.stampStr = day == "" ? calendar.TimeToString(ServerTime) : day;
        calendar.Play(calendar.stampStr, paid: false);
        return calendar.stampStr;
    }
}
