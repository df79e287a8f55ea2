/*
 * Chooses and opens the guides of the home tab. CheckToShowGuide takes the first one due in a
 * fixed order and marks it as shown at that moment; the base class keeps its number in guideType
 * and hands it to ShowGuide on Enter. ShowGuide opens a window and returns true, or returns false,
 * on which the base completes the state at once. An opened guide ends in OnGuideClose, either
 * directly or after the window that it led to.
 */
namespace Tovel.Game;

/// <summary>Introduces a feature the first time the player qualifies for it. A guide waits until the window it leads to exists.</summary>
public sealed class HomeGuideState : BaseThemeGuideState
{
    private const string ProfileCard = "InformationCardDialog.prefab";

    /// <summary>
    /// AutoPlay is asked first, because TakeDueGuide uses up the guide that it returns.
    /// </summary>
    public override int CheckToShowGuide() => (int)(Const.AutoPlay ? HomeGuide.none : TakeDueGuide());

    public override bool ShowGuide(int guide)
    {
        switch ((HomeGuide)guide)
        {
            case HomeGuide.Elite:
                UIManager.OpenUIAsync("CrossTovelGuiDialog.prefab", OpenType.Stack, OnUIClosed, null, null);
                return true;
            case HomeGuide.DailyCross:
                return PointAt(FindEntrance<NewDailyEnter>()?.Node, "DailyPuzzleGui.prefab", OpenCalendar, OnGuideClose);
            case HomeGuide.DailyTheme:
                var topics = FindEntrance<DailyPlayButton>();
                return PointAt(topics?.Node, "DailyEnterGuideDialog.prefab", () => topics?.ClickDailyButton(), OnGuideClose);
            case HomeGuide.HomeWisdomk:
                return PointAt(HomeRoot.GetHomeUi<BrainPower>()?.Node, "HomeWisdomkGui.prefab", OpenRanks, OnGuideClose);
            case HomeGuide.Profile:
                // Unlike the other guides, this one acts on its closing rather than on the tap:
                // OpenProfile stands in the place of OnGuideClose, and the state ends when the
                // profile card closes.
                return PointAt(HomeRoot.GetHomeUi<HeadUI>()?.UserNewsRectTransform, "HomeProfileGui.prefab", null, OpenProfile);
            case HomeGuide.BattlePass:
                return PointAt(HomeRoot.GetHomeUi<BattlePass>()?.Node, "HomeBattlePassGui.prefab", OpenPass, OnGuideClose);
            // Bee arrives here: its flag is set, no window opens, and the state completes.
            default:
                return false;
        }
    }

    public void OnUIClosed(UIWindowBase window) => OnGuideClose();

    /// <summary>
    /// The order is the priority, and one call takes one guide. At level 50 with none shown and
    /// only the level guides due, DailyCross comes first, DailyTheme at the next check, then
    /// HomeWisdomk. A bound such as "&gt; 24" means from 25 on.
    /// </summary>
    private static HomeGuide TakeDueGuide()
    {
        var level = Player.ClassicLevel;
        var elite = AppEngine.GetSystem<EliteSystem>();

        // The condition is worked out before Take looks at the flag, so it also runs for a guide
        // that was shown long ago.
        if (Take(Player.GuideEliteEnter, CanOpen(EliteEnter.Window) && elite.EliteUnlock() && elite.ConfigOK()))
            return HomeGuide.Elite;
        if (Take(Player.GuideNewDaily, CanOpen(NewDailyEnter.Window) && level.Value > 24))
            return HomeGuide.DailyCross;
        if (Take(Player.GuideDailyEnter, CanOpen(DailyChallengeWindow.Template) && level.Value > 29))
            return HomeGuide.DailyTheme;
        if (Take(Player.GuideBeeReward, Player.Bee.Value > 0))
            return HomeGuide.Bee;
        if (Take(Player.GuideHomeWisdomkGui, CanOpen(RankEnter.Window) && level.Value > 44))
            return HomeGuide.HomeWisdomk;
        if (Take(Player.GuideHomeProfile, CanOpen(ProfileCard) && level.LastValue > 16))
            return HomeGuide.Profile;
        // isInit stands first, so that the pass is not asked whether it is open before it is set
        // up.
        if (Take(Player.GuideBattlePass, CanOpen(BattlePass.Window) && Pass.isInit && Pass.Bp_WhetherOpen()))
            return HomeGuide.BattlePass;
        return HomeGuide.none;
    }

    private static bool Take(BoolSyncField shown, bool due)
    {
        // A guide that is not due keeps its flag unset and so its chance at a later check.
        if (shown.Value || !due)
            return false;
        // Set before a window opens: a guide whose target then turns out to be missing does not
        // come again.
        shown.Value = true;
        return true;
    }

    private bool PointAt(Node? target, string guide, Action? gotIt, Action closed)
    {
        // Without a target nothing opens, and false lets the base complete the state instead of
        // keeping the tab busy.
        if (target == null)
            return false;

        // Once the guide stands, its mask keeps taps away from all but the target.
        UIManager.OpenUIAsync(guide, (_, _) => fsm.BanClick(false), new GuideParam(new UILayerTarget(target, true), gotIt, closed, null));
        return true;
    }

    private T? FindEntrance<T>() where T : BaseHomeUI
    {
        var column = HomeRoot.GetHomeUi<MenuEntranceController>();
        // These entrances are looked up in the menu column, not in the home root. If the column or
        // the entrance is missing, that is logged rather than thrown, and null makes PointAt
        // return false.
        if (column?.GetHomeUi<T>() is { } entrance)
            return entrance;

        string missing = column == null ? nameof(MenuEntranceController) : typeof(T).Name;
        CrashReporter.LogException(new InvalidOperationException($"HomeGuideState {missing} is null"));
        return null;
    }

    private void OpenCalendar() => OpenUntilDone(NewDailyEnter.Window, OnGuideClose, OpenType.Replace);

    private void OpenRanks() => UIManager.OpenUIAsync(RankEnter.Window, OpenType.Replace, OnUIClosed, null, null);

    private void OpenPass() => UIManager.OpenUIAsync(BattlePass.Window, OpenType.Stack, OnUIClosed, null, null, false);

    // A guide that the game itself took away, for a level or another tab, leads nowhere.
    private void OpenProfile()
    {
        // CloseGuide sets guideType to 0 before it closes the window, so the number is still
        // Profile only when the guide was closed in another way.
        if (guideType == (int)HomeGuide.Profile)
            UIManager.OpenUIAsync(ProfileCard, OpenType.Stack, OnUIClosed, null, null, true);
    }
}
