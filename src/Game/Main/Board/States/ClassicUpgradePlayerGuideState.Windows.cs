/*
 * Turns the chosen tutorial into a window. ShowGuide picks the prefab by the value of guide and
 * hands over the node to point at and the nodes to highlight. Where the target may be out of view,
 * the board scrolls first and the window opens afterwards. A tutorial whose target is missing is
 * closed at once, so that it does not hold up the level.
 */
namespace Tovel.Game;

/// <summary>Opens each tutorial's window, and tells it what to point at and what to lift.</summary>
public sealed partial class ClassicUpgradePlayerGuideState
{
    private Node ClueCard => GameManager.GetEntity<BaseQuestionDisplay>()!.Node;

    protected override void ShowGuide()
    {
        // Read before the choice is made, so the board needs at least one row whichever tutorial
        // is due.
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
                // The distance from hint1 is the index: hint3 gives Hints[2]. The four enum values
                // must stay adjacent and in the order of Hints.
                ShowHint(Hints[guide - ClassicGuide.hint1]);
                break;
            case ClassicGuide.themeWord:
                Open("ClassicUpgradeGui5.prefab", Param(null, Nodes(Board.Words.Take(2).SelectMany(word => word.ValidCells))));
                break;
            case >= ClassicGuide.themeWord_keyWordAmend and <= ClassicGuide.themeWord_keyWordAnagram:
                var keyWord = Param(ClueCard, []);
                // Indexed in the same way: themeWord_keyWordMorph lies 2 after
                // themeWord_keyWordAmend and gets the text of Morph.
                keyWord.desStr = KeyWords[guide - ClassicGuide.themeWord_keyWordAmend].Text;
                Open("ClassicUpgradeGui7.prefab", keyWord);
                break;
            case ClassicGuide.themeNewWord when Board.ThemeTitle.Active:
                Open("ClassicUpgradeGui8.prefab", Param(Board.ThemeTitle, []));
                break;
            case ClassicGuide.rateReward:
                // Not null here, because ChooseRatingStep returns this step only for a word that
                // belongs to this board.
                var coins = DataManager.ProcessData.CanShowRateRewardWord!.ValidCells;
                Open("PlayWordRewardCoinGui.prefab", Param(coins[0].Node, Nodes(coins), takeTaps: true), coins[0].CellSize, coins.Count);
                break;
            case ClassicGuide.rateReward2:
                var rating = Param(ClueCard, []);
                rating.highLightUIs!.Add(new UILayerTarget(Rating.Node, true));
                Open("PlayWordRewardCoinGui2.prefab", rating);
                Rating.PlayGuideAni(true);
                // The second step is the last to need the word. With null, the next
                // ChooseRatingStep finds nothing to show.
                DataManager.ProcessData.CanShowRateRewardWord = null;
                break;
            case ClassicGuide.ball:
                ShowLantern();
                break;
            case ClassicGuide.doubleStar:
                ShowDoubleStar();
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

    private void ShowLinks(ClassicUpgradeNormalWord row)
    {
        List<ClassicUpgradeNormalWord> words = [row, .. row.LinkWord!];
        // The highest question ID stands for the lowest row of the group, and the window points
        // there.
        var lowest = words.MaxBy(word => word.Question!.ID)!.ValidCells;
        // Takes the cell at or just past the middle: index 3 of 5 cells, 2 of 4. The upper limit
        // matters for a single cell, where the formula alone would give 1.
        var target = lowest[Math.Min((lowest.Count + 1) / 2, lowest.Count - 1)];
        var param = Param(target.Node, Nodes(words.SelectMany(word => word.ValidCells)));
        param.clickGotIt = null;
        // The links switched on below must be switched off again before the tutorial ends, so this
        // replaces the plain closing action.
        param.onClose = () =>
        {
            row.ShowLinkWords(false);
            OnGuideClose();
        };
        // The links and the window wait for the scrolling, since the window points at a cell that
        // is moving until then.
        ScrollThen(target, () =>
        {
            row.ShowLinkWords(true);
            Open("ClassicUpgradeGui3.prefab", param);
        });
    }
}
