/*
 * Shows five seasonal events one after another, then the windows and tabs they share, a crossword
 * of the last event, and the tab when no event is on. Each round publishes its event under the
 * same config name and then sets up the sign-in, gift chain and levels that the windows show. What
 * follows the loop runs under Summer2026, the last one published. OfferChain supplies the older
 * gift chain, which has a config of its own.
 */
namespace Tovel.Sheet;

/// <summary>The seasonal events: their tab in and between them, in the colours of each, with its tasks and shops.</summary>
static class SeasonTour
{
    const int Coins = 12345;

    public static void Play(Visit visit)
    {
        visit.GoHome(66);
        visit.Do("tap Tab_Events");
        foreach (string name in new[] { "Spring2026", "ThreeYearActivity", "Anniv5thActivity", "Christmas2025", "Summer2026" })
        {
            // With two dollar signs, single braces stay plain JSON and only the doubled ones take
            // in the name. The run after it lets the event take hold before coins are given.
            visit.Do($$"""
                call publish MarketingActivityConfig {"IsOpen":true,"StartTime":"2026/03/01","EndTime":"2026/04/02","EventName":"{{name}}","IsTaskOpen":true}
                """.Trim(), "run 2", $"call give CoinSummer2026 {Coins}");
            visit.Picture("Events " + name);
            visit.Window("ActivityTaskShopUI");
            // Three days missed, and a purchase that brings the largest offers.
            (ChristmasSystem.CircleIndex.Value, ChristmasSystem.CircleDate.Value) = (1, Clock.Now.Date.AddDays(-3));
            visit.Window("SummerSignInRewardsUI2025");
            // Raised before the chain opens, since the panel is to come up with its largest
            // offers.
            SystemManager.ChristmasSystem.ChainGiftMaxBuyValue.Value = 50;
            visit.Do("call event Tile", "wait SnakeChainGiftPanel", "idle");
            visit.Picture("Gift chain " + name);
            visit.Do("key Escape", "run 1");
            // This event has its pictures by now, and the steps below for won levels and the level
            // dialog are skipped for it.
            if (name == "ThreeYearActivity")
                continue;
            // Some levels are won, and the next win is about to fill a step.
            SystemManager.ChristmasSystem.SetCurCollectedCount(25, WordLevelMode.Mode0);
            // Goes with the 25 levels marked as won below: count, flag and the status of each
            // level are set together before the dialog opens.
            SystemManager.ChristmasSystem.HasShowAllLevels.Value = true;
            for (int level = 1; level <= 25; level++)
                SystemManager.ChristmasSystem.SetCommonLevelStatusDic(ChristmasSystem.LevelIdPrefixMode0 + level, true);
            visit.Window("ActivityLevelDialog");
        }
        // The window is closed and opened anew for each tab, so every picture starts from the same
        // state.
        foreach (string tab in new[] { "dailyTabButton", "weeklyTabButton", "challengeTabButton" })
        {
            visit.Do("call open ActivityTaskUI", "wait SummerTaskUI", "idle", "tap " + tab);
            visit.Picture("ActivityTaskUI " + tab);
            visit.Do("key Escape", "run 1");
        }
        visit.Window("ActivityLogicLevelDialog");
        visit.Window("ActivityShopUI");
        visit.Window("CommonChainGiftDialog");
        visit.Window("CommonTileChainGiftDialog");
        ChristmasSystem.FirstSignDate.Value = Clock.Now.Date.AddDays(-3);
        visit.Window("ChristmasSignInRewardsUI");
        // Must come before the window opens, because it fills the config with the offers.
        OfferChain();
        visit.Window("ChainGiftDialog");
        visit.Window("MessageNotice", 1.2, "Item has reached the maximum purchase count");
        // Levels 1 to 25 were marked as won in the loop, and item #26 is tapped to get into a
        // crossword.
        visit.Do("call open ActivityLevelDialog", "run 1", "tap CommonLevelItem#26");
        visit.Game.Until(() => Stage.Find<SpringCrossGameManager>()?.fsmManager != null, 20, "the event's crossword");
        visit.Game.UntilPlaying();
        visit.Game.Solve(4);
        visit.Picture("event crossword");
        visit.GoHome(66);
        // The published event ends on 2 April 2026, so 6 April lies after it and the tab shows the
        // time between events.
        visit.Do("tap Tab_Events", "clock 2026-04-06T10:00", "run 2");
        visit.Picture("Events between");
    }

    // The older chain, with a card of each kind.
    static void OfferChain()
    {
        long now = AppEngine.STimeHeart.CurTimeStamp;
        // Takes only the length of the player's tag: a tag of three characters gives 999.
        string layer = new('9', UserLayerSystem.GetUserTag().Length);
        // The times are built around the present, from 10 before it to 99,999 after it, so the
        // offer is running whenever the tour is played.
        WebConfigMgr.Get<ChainGiftConfig>().DeserializeResponse(local: false, $$"""
            { "data": { "time": { "startTime": {{now - 10}}, "endTime": {{now + 99_999}} },
              "layerData": [{ "layerID": "{{layer}}", "switchs": 1, "shopItemId": "a,-1,7004|b,105|c,-1,7002|d,103|e,104" }] } }
            """);
    }
}
