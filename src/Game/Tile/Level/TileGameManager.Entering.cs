/*
 * Leads the player into a tile level. The parameterless EnterLevel checks in turn whether the
 * activity has ended, whether levels are left and whether a life is owned, and a failed check
 * opens a window that says why. Past them it closes the other windows and hands CurLevel to the
 * overload, which notes the level and switches to the board behind a loading curtain.
 */
namespace Tovel.Game;

public static partial class TileGameManager
{
    /// <summary>The tile game comes to the screen, its map or a board.</summary>
    public static Action? EnterTileUI { get; set; }

    /// <summary>Enters the current level, or tells why it can't be entered.</summary>
    public static void EnterLevel()
    {
        // Comes first, as the activity that the next line reads is taken to be there.
        Init();
        if ((TileMode == TileGameMode.Activity ? activitySpring : activity)!.IsEnd)
        {
            Refuse("Time's up!", "Oops, time's up for this time!\r\nTill the next one!");
        }
        else if (AllLevelFinished)
        {
            Refuse("Journey Finished!", TileMode == TileGameMode.Activity
                ? "All Activity Tiles have been completed. Go to the Tile Game section for more."
                : "Congrats!\r\nYou've completed the Tile Journey!\r\nMore levels to be discovered...");
        }
        else if (HasLife())
        {
            UIManager.CloseAll();
            EnterLevel(CurLevel);
            if (TileMode == TileGameMode.Activity)
            {
                BQItemConsum.data.Init(BQConsumeLocation.EVENT_FiveYear_TileLevel);
                AOEReport.SeasonTileLevelPass(CurLevel, 2);
            }
            BQReport.TileLevelPass(4, 0);
        }
    }

    public static void EnterLevel(int levelId)
    {
        // Repeated for callers that come straight here. It only looks at the count and spends no
        // life.
        if (!HasLife())
            return;
        // CurLevel can differ from the level on the board, as a loss leads it back to the
        // checkpoint, so the success window takes its title from PlayingLevel.
        PlayingLevel = levelId;
        UIManager.CloseUIByName("UITileGameStart.prefab");
        UIManager.OpenUIAsync(GameLoadingWindow.Template, OpenType.Replace, (curtain, _) =>
        {
            // Level and mode are set before the switch, so that the game screen can find them when
            // it comes up. The curtain goes 0.2 seconds after the switch has called back.
            UITileGame.mParam = new(levelId);
            DataManager.ProcessData._GameMode = GameMode.TileGame;
            MainSceneDirector.Instance!.SwitchUi(GameUI.Game,
                _ => Timer.Schedule(AppThreadController.instance, 0.2f, () => UIManager.CloseUIWindow(curtain)));
        });
    }

    public static void ShowAD() =>
        AppEngine.SAdManager.ShowInterstitialByCondition(AdManager.InterstitialCallPlace.tilelevel, null, "interstitial");

    private static void Refuse(string title, string description) => UIManager.OpenUIAsync(
        "UITileGameAllLevelFinish.prefab", OpenType.Over, null, new UITileGameAllLevelFinishParams(title, description));

    /// <summary>Without one, the window with the next opens.</summary>
    private static bool HasLife()
    {
        bool has = TilePropManager.Instance.GetPropCount(TilePropManager.Life) > 0;
        if (!has)
            UIManager.OpenUIAsync("UITileStamina.prefab", OpenType.Over);
        return has;
    }
}
