/*
 * Ties the wheel, race, pass, tile game, piggy bank and event entries to the win window.
 * JoinSideEntries attaches the click handlers and LeaveSideEntries takes them off again; windows
 * opened from here go through OpenAside, which stacks them and hands over ShowBoxProgress as a
 * callback. The coroutines play what the win added. FlyCup and RewardFans share the mask: the
 * first raises it while a pass reward waits, and the second lowers it on both of its paths.
 */
using Config;
using Game;
using Game.Activity;
using Scripts_Game.Managers;

namespace Tovel.Game;

// What the other features show on the win window.
public sealed partial class ClassicWinOptDialog
{
    private const int FlyingCups = 5, WheelLevel = 9, RaceLevel = 30;

    /// <summary>
    /// Static, so the pause between offers holds across windows until the program ends; the minimum
    /// value lets the first offer pass.
    /// </summary>
    private static DateTime lastShowTileTime = DateTime.MinValue;

    public TurntableEnter TurntableEnter = null!;
    public FastRaceGameButton FastRaceGameButton = null!;
    public BattlePass battlePass = null!;
    public TileGameEnter_Windialog tileGameEnter = null!;
    public PiggyBankIcon piggyBankIcon = null!;
    public SpringActivityEntrance ActivityObj = null!;
    public CelebrationSprintProgress? celebrationSprintProgress;
    public PassLevelActivityCollectBar passLevelBar = null!;
    public Node Tournament = null!;
    public Node videoOffer = null!;
    public Node? recommendBtn;

    private bool PassShown => Pass.Bp_WhetherOpen() && battlePass.Node.Active;

    /// <summary>
    /// The stage counts only while the pass is open and its entry is visible.
    /// </summary>
    private bool PassRewardWaits => PassShown && battlePass.stage == BP_Stage.CanGetReward;

    public void ClickTurntable()
    {
        var wheel = AppEngine.GetSystem<TurntableSystem>();
        if (wheel.IsEnable())
            OpenAside(wheel.CurSection == SectionType.pay ? TurntableDialog.Golden : TurntableDialog.Normal);
        else
            OpenAside("IconNotice.prefab", $"LEVEL  {WheelLevel}", Scripts_Game.Views.Type.turnTable);
    }

    public void ClickFastRaceGame()
    {
        // Level 30 itself already opens the race; at 29 the notice appears.
        if (Player.ClassicLevel.Value >= RaceLevel)
            OpenAside(FastRaceDialog.WindowNow);
        else
            OpenAside("CommonNotice_Level.prefab", $"Level {RaceLevel}");
    }

    public void ClickBattlePass() => OpenAside(battlePass.stage == BP_Stage.CountDown ? "BattlePassCountDown.prefab" : BattlePass.Window, false);

    /// <summary>Nothing may lead away while the chest is about to open.</summary>
    public void MakeWayForChest()
    {
        ShopStore.Active = videoOffer.Active = levelBtn.Interactive = false;
        recommendBtn?.Active = false;
        // These three stay in view but no longer react, unlike the entries hidden above.
        FastRaceGameButton.Node.Interactive = TurntableEnter.Node.Interactive = battlePass.Node.Interactive = false;
    }

    private void JoinSideEntries()
    {
        TurntableEnter.EventOnClick = ClickTurntable;
        FastRaceGameButton.EventOnClick = ClickFastRaceGame;
        battlePass.EventOnClick = ClickBattlePass;
        battlePass.OnShow();
        Tournament.Active = tileGameEnter.Node.Active = false;
    }

    private void LeaveSideEntries()
    {
        TurntableEnter.OnHidden();
        battlePass.OnHidden();
        TurntableEnter.EventOnClick = FastRaceGameButton.EventOnClick = battlePass.EventOnClick = null;
    }

    private void RefreshSideEntries()
    {
        TurntableEnter.SetVisible(false);
        FastRaceGameButton.Refresh();
    }

    private void RefreshTileEntry()
    {
        if (Live)
            tileGameEnter.Refresh();
    }

    private void OpenAside(string window, params object[] arguments) =>
        UIManager.OpenUIAsync(window, OpenType.Stack, _ => ShowBoxProgress(), null, null, arguments);

    private void ShowEventGains()
    {
        if (AppEngine.GetSystem<SpringActivityManager>().IsThemedPuzzleFlowerAvailable(IsMainLevel))
            ActivityObj.AddFlowerAnim();
        celebrationSprintProgress?.ShowWin(IsMainLevel);
        passLevelBar.Show(IsMainLevel);
    }

    private IEnumerator FlyCup()
    {
        if (!PassShown)
            yield break;
        // A season that began with this win has wiped the counter.
        if (Player.BattlePass.Value == 0)
        {
            // Puts this win's gain back: a counter at 0 becomes addFans, while any other value is
            // left alone. The entry is set up again before its stage decides on the mask.
            Player.BattlePass.Value += addFans;
            battlePass.InitUI();
        }
        mask.Active = PassRewardWaits;
        yield return CupFlight.Launch(Node, flyCupPos, battlePass.Node, FlyingCups, lifeSeconds: 1);
    }

    private IEnumerator AddCoinsAnimation()
    {
        var bank = AppEngine.GetSystem<PiggyBankSystem>();
        if (bank.IsOpen)
        {
            bank.AddCoinsPreLevel();
            // The gain must be taken before the reset below: 120 coins now and 100 before give 20,
            // but after the reset the difference would be 120.
            int added = bank.CollectedCoins - bank.CoinsBeforeCompleteLevel;
            (bank.AddCoinsOnCompleteLevel, bank.CoinsBeforeCompleteLevel) = (false, 0);
            yield return piggyBankIcon.AddCoinsAnimation(added);
        }
        // Runs whether or not the bank is open.
        bank.OnCompleteLevel();
        if (bank.CanRewardInitialCoins())
            bank.RewardInitialCoins();
    }

    private IEnumerator RewardFans()
    {
        if (!PassRewardWaits)
        {
            mask.Active = false;
            ShowBoxProgress();
            yield break;
        }
        yield return Wait.Seconds(1);
        // The waiting mark is cleared before the pass window opens. On this path ShowBoxProgress
        // is left to OpenAside's callback instead of being called directly.
        mask.Active = Player.BattlePassData.Value.IsCanGetReward = false;
        OpenAside(BattlePass.Window, true);
    }

    private static void TryShowTile()
    {
        // The pause is counted in minutes and its end is excluded: with a CD of 30, exactly 30
        // minutes is still too early.
        if (FireBaseSDK.Get<TilePopupConfig>() is not { IsOpen: true } offer || (Clock.Now - lastShowTileTime).TotalMinutes <= offer.CD)
            return;
        if (!TileEntry.IsOpen || TileGameManager.AllLevelFinished || UIManager.IsLater(TileEntry.Window))
            return;
        // Set only once every check has passed, so a refused try doesn't start the pause anew.
        lastShowTileTime = Clock.Now;
        TileEntry.OpenMap(OpenReason.Normal, OpenType.Over);
    }
}
