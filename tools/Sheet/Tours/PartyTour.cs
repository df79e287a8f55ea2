using Game.Activity;

namespace Tovel.Sheet;

/// <summary>The birthday with its sprint and its candles on a board, the jigsaw, and the star trail.</summary>
static class PartyTour
{
    public static void Play(Visit visit)
    {
        visit.GoHome(66);
        visit.Do("""
            call publish MarketingActivityConfig {"IsOpen":true,"StartTime":"2026/03/01","EndTime":"2026/04/02","EventName":"ThreeYearActivity"}
            """.Trim(), "run 2", "tap Tab_Events", "idle", "call candles 700");
        visit.Window("ThreeYearCakeDialog");
        visit.Window("CelebrationSprintDialog", 3);
        visit.Window("CelebrationHelpDialog");

        // The longest words stand under a picture that is whole.
        var jigsaw = AppEngine.GetSystem<SpringActivityManager>();
        jigsaw.AddFlower(jigsaw.GetCanCollectFlowerCount(), "");
        while (jigsaw.GetContext().curPicIndex < 4) jigsaw.UnlockOneBlock(null);
        visit.Window("SeasonsPuzzleDialog");
        while (!jigsaw.IsJigsawFinish()) jigsaw.UnlockOneBlock(null);
        visit.Window("SeasonsPuzzleDialog");

        visit.Do("call tokens", "run 1");
        Player.PassLevelActivityToken.Value = 65;
        visit.Window("PassLevelActivityDialog");
    }
}
