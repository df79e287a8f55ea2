/*
 * Follows the flowers of the jigsaw from collecting to the finished pictures, and the gifts that
 * the home screen hands out for tokens. A piece costs six flowers and pays its gift as it is
 * uncovered, until IsJigsawFinish turns true. A newly opened event empties the flower store, while
 * other configurations leave it alone. Both progress tests kill the game between steps, so what
 * they expect afterwards must come from storage.
 */
using Game.Activity;

namespace Tovel.Tests;

/// <summary>The jigsaw's flowers and pieces, and the gifts of the star trail at home.</summary>
public class JigsawTests
{
    /// <summary>
    /// The number of pieces in the pictures together, not in one of them.
    /// </summary>
    const int Pieces = 55;

    static SpringActivityManager Jigsaw => AppEngine.GetSystem<SpringActivityManager>();

    /// <summary>
    /// Flowers in hand, pieces uncovered in the current picture, and the picture's index, read
    /// afresh at each use.
    /// </summary>
    static (int, int, int) Flowers => (Jigsaw.GetContext().availableFlowerCount, Jigsaw.GetContext().availableBlockCount, Jigsaw.GetContext().curPicIndex);

    [Fact]
    public void Six_flowers_uncover_a_piece_and_its_gift_until_all_pictures_are_whole() => Play.Game(
        game =>
        {
            Jigsaw.AddFlower(5, "");
            int coins = Player.Coin.Value, bees = Player.Bee.Value;
            // Five flowers are one short, so the call must spend nothing and pay nothing.
            Jigsaw.UnlockOneBlock(null);
            Assert.Equal(((5, 0, 0), coins), (Flowers, Player.Coin.Value));
            Jigsaw.AddFlower(1, "");
            Jigsaw.UnlockOneBlock(null);
            // The first picture is whole with a single piece, so the index moves to 1 and the
            // piece count is back at 0.
            Assert.Equal(((0, 0, 1), coins + 50, bees + 2), (Flowers, Player.Coin.Value, Player.Bee.Value));
            game.Kill();
        },
        game =>
        {
            Assert.Equal((0, 0, 1), Flowers);
            // Adds just what the remaining pieces still need.
            Jigsaw.AddFlower(Jigsaw.GetCanCollectFlowerCount(), "");
            var uncovered = new List<(int, int)>();
            while (!Jigsaw.IsJigsawFinish())
            {
                // Read before the unlock, which may move on to the next picture and would pair the
                // piece with the wrong one.
                int picture = Flowers.Item3;
                Jigsaw.UnlockOneBlock((piece, _) => uncovered.Add((picture, piece)));
            }
            // One piece was uncovered in the first run, so 54 different ones remain here.
            Assert.Equal(Pieces - 1, uncovered.Distinct().Count());
            Jigsaw.AddFlower(6, "");
            Jigsaw.UnlockOneBlock((_, _) => Assert.Fail("There is nothing left to uncover."));
            Assert.False(Jigsaw.IsThemedPuzzleFlowerAvailable(false));
        });

    [Theory]
    [InlineData("""{ "EventName": "Meadow", "IsOpen": true }""", 0)]
    [InlineData("""{ "EventName": "Meadow", "IsOpen": false }""", 20)]
    [InlineData("{ not json", 20)]
    public void Only_a_new_event_that_is_open_takes_the_flowers(string text, int left) => Play.Game((text, left), (game, given) =>
    {
        Jigsaw.AddFlower(20, "");
        game.Publish("SpringAwakeningConfig", given.text);
        Assert.Equal(given.left, Jigsaw.TotalFlowerData);
        Jigsaw.AddFlower(3, "");
        // A configuration with another name must not clear the flowers, even after a new event has
        // just done so.
        game.Publish("MapHint", "1");
        Assert.Equal(given.left + 3, Jigsaw.TotalFlowerData);
    });

    [Fact]
    public void At_home_one_gift_of_the_star_trail_follows_the_other_and_a_kill_loses_none() => Play.Game(
        game =>
        {
            HomeScreen.Arrive(game, 40);
            game.Do("call tokens");
            // 65 tokens reach the steps at 10, 30 and 60, so three gifts are due.
            Player.PassLevelActivityToken.Value = 65;
            int coins = Player.Coin.Value;
            MainSceneDirector.Instance!.SwitchUi(GameUI.Home);
            game.Wait("ClamButton", 20);
            // The gift is booked when its window appears, not when it is closed. Killing the game
            // here therefore neither loses it nor pays it twice, and the next run goes on with 30.
            Assert.Equal((10, coins + 50), (Player.PassLevelActivityClaimedToken.Value, Player.Coin.Value));
            game.Kill();
        },
        game =>
        {
            game.UntilStarted();
            HomeScreen.KnowGuides();
            game.Do("call tokens");
            MainSceneDirector.Instance!.SwitchUi(GameUI.Home);
            foreach (int gift in new[] { 30, 60 })
            {
                game.Wait("ClamButton", 20);
                Assert.Equal(gift, Player.PassLevelActivityClaimedToken.Value);
                game.Tap("ClamButton");
                game.Run(1);
            }
            // With no gift left the home screen has to come to rest instead of waiting for another
            // window.
            game.Until(() => HomeScreen.Machine.IsIdle());
        });
}
