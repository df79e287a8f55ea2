namespace Tovel.Game;

/// <summary>Opens each tutorial's window, and tells it what to point at and what to lift.</summary>
public sealed partial class ClassicUpgradePlayerGuideState
{
    /// <summary>A little longer than the board takes to scroll to a square.</summary>
    private const float ScrollSeconds = 0.4f;

    private Node ClueCard => GameManager.GetEntity<BaseQuestionDisplay>()!.Node;

    private void ShowGuide()
    {
        var first = Board.Words[0].ValidCells;
        switch (guide)
        {
            case ClassicGuide.welcome:
                Open("WelcomeGui.prefab", Param(null, []));
                break;
            case ClassicGuide.firstWord:
                GameManager.BanClick(true);
                Open("FirstWordGui.prefab", Param(ClueCard, [Board.focusWordFlag.Node, .. Nodes(first)]),
                    GameManager.GetEntity<BaseKeyBoard>()!, Board.Words[0].Answer);
                break;
            case >= ClassicGuide.hint1 and <= ClassicGuide.hint4:
                ShowHint(Hints[guide - ClassicGuide.hint1]);
                break;
            case ClassicGuide.themeWord:
                Open("ClassicUpgradeGui5.prefab", Param(null, Nodes(Board.Words.Take(2).SelectMany(word => word.ValidCells))));
                break;
            case >= ClassicGuide.themeWord_keyWordAmend and <= ClassicGuide.themeWord_keyWordAnagram:
                var keyWord = Param(ClueCard, []);
                keyWord.desStr = KeyWords[guide - ClassicGuide.themeWord_keyWordAmend].Text;
                Open("ClassicUpgradeGui7.prefab", keyWord);
                break;
            case ClassicGuide.themeNewWord when Board.ThemeTitle.Active:
                Open("ClassicUpgradeGui8.prefab", Param(Board.ThemeTitle, []));
                break;
            case ClassicGuide.rateReward:
                var coins = DataManager.ProcessData.CanShowRateRewardWord!.ValidCells;
                Open("PlayWordRewardCoinGui.prefab", Param(coins[0].Node, Nodes(coins), takeTaps: true), coins[0].CellSize, coins.Count);
                break;
            case ClassicGuide.rateReward2:
                var rating = Param(ClueCard, []);
                rating.highLightUIs!.Add(new UILayerTarget(Rating.Node, true));
                Open("PlayWordRewardCoinGui2.prefab", rating);
                Rating.PlayGuideAni(true);
                DataManager.ProcessData.CanShowRateRewardWord = null;
                break;
            case ClassicGuide.ball when Board.Words.Find(word => word.GetBallCells().Count > 0) is { } word:
                ScrollAndOpen("LanternGui.prefab", word.GetBallCells()[0], word.ValidCells);
                break;
            case ClassicGuide.doubleStar:
                UIManager.OpenUIAsync(DoubleStarDialog, OpenType.Stack, closeCallback: _ =>
                {
                    EventDispatcher.TriggerEvent(GlobalEvents.DoubleStar, true);
                    OnGuideClose();
                });
                break;
            case ClassicGuide.rainbow:
                ScrollAndOpen("ClassicUpgradeGui1.prefab", first[first.Count / 2], first);
                break;
            case ClassicGuide.verticalWord when Board.VerticalWords is [var vertical, ..]:
                ScrollAndOpen("ClassicUpgradeGui4.prefab", vertical.Cells[^1], vertical.Cells);
                break;
            case ClassicGuide.linkWord when Board.Rows.FirstOrDefault(row => row.LinkWord is [_, ..]) is { } row:
                ShowLinks(row);
                break;
            default:
                // The level lacks what its kind promises.
                OnGuideClose();
                break;
        }
    }

    private void ShowHint(BaseHint hint)
    {
        if (guide == ClassicGuide.hint2)
            GameManager.GetEntity<ClassicVoiceKeyboard>()?.Node.Active = false;
        hint.FreeCount++;
        var param = Param(hint.Node, [hint.freeTag]);
        param.targetInfo!.hasRaycaster = true;
        Open("HintPropGui.prefab", param, hint);
    }

    private void ShowLinks(ClassicUpgradeNormalWord row)
    {
        List<ClassicUpgradeNormalWord> words = [row, .. row.LinkWord!];
        var lowest = words.MaxBy(word => word.Question!.ID)!.ValidCells;
        var target = lowest[Math.Min((lowest.Count + 1) / 2, lowest.Count - 1)];
        var param = Param(target.Node, Nodes(words.SelectMany(word => word.ValidCells)));
        param.clickGotIt = null;
        param.onClose = () =>
        {
            row.ShowLinkWords(false);
            OnGuideClose();
        };
        ScrollThen(target, () =>
        {
            row.ShowLinkWords(true);
            Open("ClassicUpgradeGui3.prefab", param);
        });
    }

    private void ScrollAndOpen(string window, BaseCell target, IEnumerable<BaseCell> lifted)
    {
        var param = Param(target.Node, Nodes(lifted));
        param.targetInfo!.offset = target.TouchBox.Middle - target.Node.LayoutBox.Middle;
        ScrollThen(target, () => Open(window, param));
    }

    /// <summary>Waits by the clock: the scroll's own callback never comes when another scroll replaces it.</summary>
    private void ScrollThen(BaseCell cell, Action open)
    {
        GameManager.BanClick(true);
        Board.MoveCellCenter(cell);
        FsmManager.After(ScrollSeconds, () =>
        {
            if (FsmManager.IsCurrentState(this))
                open();
        });
    }

    private GuideParam Param(Node? target, IEnumerable<Node> lifted, bool takeTaps = false) => new(
        target == null ? null : new UILayerTarget(target, takeTaps),
        OnGuideClickGot,
        OnGuideClose,
        [.. lifted.Distinct().Where(node => node != target).Select(node => new UILayerTarget(node, takeTaps))]);

    private static IEnumerable<Node> Nodes(IEnumerable<BaseCell> cells) => cells.Select(cell => cell.Node);

    private static void Open(string window, GuideParam param, params object[] more) => UIManager.OpenUIAsync(window, OpenType.Stack, null, [param, .. more]);
}
