/*
 * Pictures the home screen and its tabs, then fills it with large numbers and long texts and opens
 * windows over it. The plain pictures come first, because the coins, cups, title and player name
 * set halfway stay in place for the rest of the tour. The longest texts come from Longest, which
 * searches the game's data, and from LongMessage, which serves both the toast and the notices. The
 * last part walks through the tabs of the Style page.
 */
namespace Tovel.Sheet;

/// <summary>The home screen and what opens from it: for a beginner, and for a player with the longest of everything.</summary>
static class HomeTour
{
    const string LongMessage = "There is no connection to the internet. Please try again in a little while.";

    public static void Play(Visit visit)
    {
        visit.GoHome(14);
        visit.Picture("home");
        foreach (string tab in new[] { "Shop", "Style", "Events", "Rank", "Home" })
        {
            visit.Do($"tap Tab_{tab}");
            // Home is tapped last to bring the first tab back for the steps below, and it has its
            // picture already.
            if (tab != "Home") visit.Picture($"tab {tab}");
        }
        visit.Do("run 1", "key Tab", "key Tab");
        Input.MovePointer(visit.Game.Find("Btn_Play").LayoutBox.Middle);
        visit.Picture("focus and pointer");
        Input.CancelPointer();
        // Pointer and keyboard focus are both cleared, or their marks could show in later
        // pictures.
        Input.Focused = null;

        visit.Do("field Coin 9876543", "field Cup 1234567", "field RewardCup 1234567", $"call title {Longest.Title}");
        PlayerInfoSystem.Current.ChangePalyerName("Wilhelmina Maximiliane von Wolkenstein-Rodenegg");
        // The level passed is the last one of the world with the longest name, so the home screen
        // is built for that world.
        visit.GoHome(Longest.World(visit).endLevel);
        visit.Picture("home, longest texts");
        visit.Window("WorldMap");
        var greeter = Longest.Worlds(visit).MaxBy(world => world.Greeting.Length)!;
        visit.Window("EpisodeUnlockDialog", 4, greeter.Name, greeter.HomeSmall, null);
        visit.Window("CupRewardDialog");
        UIManager.ShowMessage(LongMessage);
        visit.Picture("toast");
        visit.Do("run 4");
        visit.Window("NormalNotice", 0.8, LongMessage);
        visit.Window("IconNotice", 0.8, "Level 130", Scripts_Game.Views.Type.turnTable);
        visit.Window("CommonNotice_Level", 0.8, "Level 130", CommonNotice.IconType.rank);
        visit.Do("call card");
        visit.Picture("card of another player");
        visit.Do("key Escape", "run 0.6", "tap Tab_Style");
        // Pairs a tab with the tile to tap on it. The tab is pictured before the tap and what the
        // tile opens after it, and Escape then clears the way to the next tab.
        foreach (var (tab, tile) in new[]
        {
            ("Skins", "SkinShowItem"), ("Pets", "PetsItem"), ("Avatars", "HeadShowItem"), ("Frames", "FrameShowItem"), ("Titles", "TitlesViewItem"),
        })
        {
            visit.Do("tap Tab_" + tab);
            visit.Picture("style, " + tab);
            visit.Do($"tap {tile}#1");
            visit.Picture(tab);
            visit.Do("key Escape", "run 0.6");
        }
    }
}
