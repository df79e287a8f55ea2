using System.Text.Json.Nodes;

namespace Tovel.Tests;

/// <summary>What the tests of the contests and the daily puzzles share.</summary>
static class Contests
{
    /// <summary>The bodies of one message of the game server since the last asking.</summary>
    public static List<JsonNode> Sent(this Wire wire, ServerCode message) =>
        wire.Take("/api").FindAll(body => (int?)body["mId"] == (int)message);

    /// <summary>Lets that much time go by while the app is in the background.</summary>
    public static void StayAway(this Driver game, TimeSpan time)
    {
        game.Pause();
        Clock.Shift(time);
        game.Resume();
        game.Run(2);
    }
}
