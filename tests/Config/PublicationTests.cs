/*
 * Checks how a published text with conditions turns into plain values, for levels, weekdays, dates
 * and awaited windows. Two tests call Publication.Read directly with a time of their choice. The
 * third writes the copy that the running game reads again by itself, and looks at the values that
 * come out.
 */
using System.Text.RegularExpressions;

namespace Tovel.Tests;

public class PublicationTests
{
    static string Shipped => Catalog.Text("remote-published.json")!;

    [Fact]
    public void Each_year_has_its_five_events_with_a_week_or_two_between_them() => Play.Engine(_ =>
    {
        ((HashSet<string>)LaterWindows.Names).Clear();
        // With 36 there is no event at all, while EventOn below asks with 37 and gets one.
        Assert.False(Publication.Read(Shipped, 36, new(2027, 3, 1)).ContainsKey("MarketingActivityConfig"));

        string[] year = ["Spring2026", "ThreeYearActivity", "Summer2026", "Anniv5thActivity", "Christmas2025"];
        var last = EventOn(new(2027, 2, 15));
        Assert.Equal(("Spring2026", new(2027, 2, 15), new(2027, 4, 18, 23, 59, 59)), (last.EventName, last.StartTime, last.EndTime));
        // Follows 149 changes from the first event, thirty rounds of five, so the rule for the
        // dates is tested far beyond the first year.
        for (int number = 1; number < 5 * 30; number++)
        {
            // Its shop stays for a week; then the next event is announced.
            Assert.Equal(last.EventName, EventOn(last.EndTime.AddDays(7)).EventName);
            var next = EventOn(last.EndTime.AddDays(7).AddSeconds(1));
            Assert.Equal(next.StartTime, EventOn(last.EndTime, "Next").StartTime);
            Assert.Equal((year[number % 5], DayOfWeek.Monday), (next.EventName, next.StartTime.DayOfWeek));
            // An event ends one second before midnight, so a second is added to get whole days.
            // After the end on 18 April 2027 the next one may start on 26 April or 3 May.
            Assert.Contains((next.StartTime - last.EndTime.AddSeconds(1)).TotalDays, new double[] { 7, 14 });
            last = next;
        }

        static MarketingActivityConfig EventOn(DateTime time, string which = "") =>
            Json.Read<MarketingActivityConfig>(Publication.Read(Shipped, 37, time)[which + "MarketingActivityConfig"])!;
    });

    /// <summary>
    /// 5 January 2027 is a Tuesday. Its three days last to the end of the 7th, and from midnight on
    /// the 8th the value names the 12th.
    /// </summary>
    [Theory]
    [InlineData("2027-01-04 00:00", "2027/01/05")]
    [InlineData("2027-01-05 00:00", "2027/01/05")]
    [InlineData("2027-01-07 23:59", "2027/01/05")]
    [InlineData("2027-01-08 00:00", "2027/01/12")]
    public void A_weekly_value_names_the_days_that_run_or_come_next(string now, string first) => Assert.Equal(
        $"{first} 00:00:00",
        Publication.Read("""{ "from Tuesday for 3 days": { "Quiz": "{start}" } }""", 1, DateTime.Parse(now))["Quiz"]);

    [Fact]
    public void Values_wait_for_their_windows_and_what_a_person_publishes_comes_first() => Play.Game(game =>
    {
        var awaited = Regex.Matches(Shipped, "\"with ([^\"]+)\"").SelectMany(match => match.Groups[1].Value.Split(", ")).ToList();
        Assert.NotEmpty(awaited);
        // A misspelt window name would hold its values back for ever, so each must be a window
        // still to come or have a template.
        Assert.All(awaited, name => Assert.True(UIManager.IsLater(name) || Template.Find(name + ".prefab") != null, $"There will be no {name}."));

        Write("""{ "from 15": { "BannerBeginLevel": 30 }, "with NoWindowYet": { "INTER_FIRST_N": 7 } }""");
        ((HashSet<string>)LaterWindows.Names).Add("NoWindowYet");
        HomeScreen.Arrive(game, 14);
        game.Run(1.5);
        // At level 14 both conditions are unmet, so both values are still the earlier ones, 7 and
        // 20.
        Assert.Equal((7, 20), (Number("BannerBeginLevel"), Number("INTER_FIRST_N")));
        Player.ClassicLevel.Value = 15;
        game.Run(1.5);
        Assert.Equal(30, Number("BannerBeginLevel"));
        game.Publish("BannerBeginLevel", "12");
        Assert.Equal(12, Number("BannerBeginLevel"));

        // A condition that nobody knows spoils the copy, and the last values stay.
        Write("""{ "until 15": { "BannerBeginLevel": 9 } }""");
        game.Run(1.5);
        Assert.Equal(12, Number("BannerBeginLevel"));

        static void Write(string text) => File.WriteAllText(LocalRemoteConfig.CopyPath, text);
        static long Number(string key) => FireBaseSDK.GetConfig(key).LongValue;
    });
}
