/*
 * Tests the harness that runs each body, or life, of a test in a process of its own. It must
 * report whatever goes wrong in a life, refuse bodies that can't be carried over to another
 * process, and hand the store, the clock and kept values from one life to the next.
 */
using Xunit.Sdk;

namespace Tovel.Tests;

/// <summary>Every other test trusts the harness to fail when it should.</summary>
public class HarnessTests
{
    [Fact]
    public void What_goes_wrong_in_a_life_fails_the_test()
    {
        // Assert.Throws wants exactly this exception type, so a subclass, such as the one that
        // Assert.Fail throws, would not do if it came through unchanged.
        static string Failure(params Action<Driver>[] lives) => Assert.Throws<XunitException>(() => Play.Engine(lives)).Message;

        Assert.Contains("wrong sum", Failure(_ => { }, _ => Assert.Fail("wrong sum")));
        Assert.Contains("nobody took this", Failure(_ => Log.Error("nobody took this")));
        Assert.Contains("ended early", Failure(_ => Environment.Exit(0)));
        Assert.Contains("before the kill", Failure(game =>
        {
            Log.Error("before the kill");
            game.Kill();
        }));
    }

    [Fact]
    public void Bodies_that_could_not_work_in_another_process_are_refused()
    {
        // The first body captures a local variable, which another process would not have. The
        // second is async.
        int outside = 3;
        Assert.Throws<ArgumentException>(() => Play.Engine(game => game.Run(outside)));
        Assert.Throws<ArgumentException>(() => Play.Engine(async _ => await Clock.Delay(1)));
    }

    [Fact]
    public void Lives_share_store_and_clock_and_get_their_argument() => Play
        .Before<(string Key, int Value)>(entry => Store.SetInt(entry.Key, entry.Value))
        .Engine(
            (Key: "coins", Value: 7),
            (game, entry) =>
            {
                // Do answers with text, so the number 7 comes back as "7". The quotes around 12
                // below make it text in the store, while the list is kept just as it is written,
                // spaces included.
                Assert.Equal("7", game.Do($"get {entry.Key}"));
                game.Do("set name \"12\"");
                game.Do("set list {\"a\": \"b c\"}");
                game.Do("clock +3600");
                game.Keep("id", Device.Id);
                Log.Error("taken");
                // Reading the errors also takes them. One that is left over would fail this life,
                // as the first test shows.
                Assert.Equal(["taken"], game.Errors());
            },
            (game, _) =>
            {
                Assert.Equal("12", Store.GetText("name"));
                Assert.Equal("{\"a\": \"b c\"}", Store.GetText("list"));
                Assert.Equal(Driver.FirstDate.AddHours(1), Clock.UtcNow);
                Assert.Equal(game.Kept<string>("id"), Device.Id);
            });
}
