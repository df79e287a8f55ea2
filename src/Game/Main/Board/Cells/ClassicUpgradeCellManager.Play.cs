/*
 * Adapts the cell manager to chain and bomb levels and runs what follows a solved word. In a chain
 * only the first open row is offered, and choosing a locked row unlocks it; in a bomb level
 * solving the top row alone wins. OnWordCompleted reports the words and may choose the row for the
 * rating reward, which OnAnswerAniOver shows after the base's routine has ended. IsWonBy is asked
 * by both GoOnAfter and SpecialProcess, so that the usual follow-up is skipped where WinByTopRow
 * takes over.
 */
using System.Collections;
using System.Numerics;
using Scripts_Game.Managers;
using static Tovel.Game.BoardShortcuts;

namespace Tovel.Game;

/// <summary>The rules of each kind of level, what follows a solved word, and the end of the level.</summary>
public partial class ClassicUpgradeCellManager
{
    /// <summary>What the win has brought; none before it, and none when the game plays itself.</summary>
    public WinPrize? Prize { get; private set; }

    public override List<BaseWord> GetNotCompleteWord()
    {
        var open = base.GetNotCompleteWord();
        if (IsChain)
            return [.. open.Take(1)];
        // Helps keep away from the top row until it is all but given away.
        if (IsBomb && open.Count > 2)
            open.Remove(wordList[0]);
        return open;
    }

    public override List<BaseWord>? GetSpecialWords() => IsBomb ? [.. wordList.Take(1).Where(top => !top.IsComplete)] : base.GetSpecialWords();

    public override void SetCurWord(BaseWord? word)
    {
        base.SetCurWord(word);
        if (IsChain && word is ClassicUpgradeNormalWord { isLocking: true } row)
            Unlock(row);
    }

    public override BaseCell? HintSelectCell(Vector2 pos)
    {
        var cell = base.HintSelectCell(pos);
        if (cell is not ClassicUpgradeCell { IsLocking: true })
            return cell;
        // The base call may have recorded the locked square as the target, so the choice is
        // cleared before null is returned.
        ClearHintSelectCell();
        return null;
    }

    public override BaseWord? HintSelectWord(Vector2 pos, bool skipHint2)
    {
        var word = base.HintSelectWord(pos, skipHint2);
        if (word is not ClassicUpgradeNormalWord { isLocking: true })
            return word;
        ClearHintSelectWord();
        return null;
    }

    public override void OnWordWrong(BaseWord word, string wrongword)
    {
        base.OnWordWrong(word, wrongword);
        GameManager.GameTempData.ClassicAnswerWrong(
            word, wrongword, ReportData.Hint1, ReportData.Hint2, ReportData.Hint3, ReportData.Hint4, CheckAllCellsFilledOrComplete());
    }

    public override void OnCompleteOneWord(BaseWord word, bool playAni, Action? overCallback)
    {
        GameManager.StateMachine.TriggerEvent(BaseFSMManager.Event_GuideClose_First);
        Clue.OnCompleteOneWord(word);
        // A word that runs down skips the base's handling of rows, and its callback runs at once,
        // without waiting for the animation.
        if (word is not ClassicUpgradeVerticalWord vertical)
        {
            base.OnCompleteOneWord(word, playAni, overCallback);
            return;
        }
        // A hint or the voice has put its letters down unchecked, and one of them may have been the last of its row.
        CelebrateVerticalWord(vertical);
        CheckMultiWord();
        overCallback?.Invoke();
    }

    public void CelebrateVerticalWord(ClassicUpgradeVerticalWord word)
    {
        PlaySound("WordRight.wav");
        StartRoutine(VerticalWordCompleteProcess(word));
    }

    public IEnumerator VerticalWordCompleteProcess(ClassicUpgradeVerticalWord word)
    {
        if (curWord == word && !GameFinished)
            FocusOneNotFilledWord();
        foreach (var square in word.Squares)
        {
            square.PlayCorrectVerticalAni(null);
            yield return Wait.Seconds(0.1f);
        }
    }

    public void ShowRateRewardGuide(BaseWord word)
    {
        DataManager.ProcessData.CanShowRateRewardWord = word;
        GameManager.GameAnimationEnd();
    }

    public override void UseBee(Action? callback)
    {
        Clue.SetBoxesVisible(false, useAni: false);
        base.UseBee(() =>
        {
            Clue.SetBoxesVisible(true, useAni: true);
            callback?.Invoke();
        });
    }

    public override void UseBall(Action<bool>? callback)
    {
        Clue.SetBoxesVisible(false, useAni: true);
        base.UseBall(placed =>
        {
            Clue.SetBoxesVisible(true, useAni: true);
            DataManager.ProcessData.useLightBall = placed;
            callback?.Invoke(placed);
        });
    }

    public override void OnGameCompleted()
    {
        // Once the game is finished a second call does nothing, so the cached level is deleted and
        // the prize claimed only once.
        if (GameFinished)
            return;
        base.OnGameCompleted();
        AppEngine.GetSystem<ClassicUpgradeLevelSystem>().DeleteCachedLevel(Player.ClassicLevel.Value);
        Prize = LevelWin.Claim(ValidCellCount);

        EventDispatcher.TriggerEvent(GlobalEvents.RefreshChristmasDaily);
        foreach (var row in Rows)
            row.ShowLinkWords(false);
    }

    /// <summary>Pays for the bees' squares that a solved top row leaves open; each pays once, also across a restart.</summary>
    public IEnumerator PayBeeCoins()
    {
        // The list is made up front, because the filter reads BeeCoin, which is cleared below; a
        // lazy query would find no square left for the animation.
        var cells = GetNotCompleteWord().SelectMany(word => word.GetNotFillCells()).Where(cell => cell.BeeCoin).ToList();
        if (cells.Count == 0)
            yield break;
        DataManager.Inventory.RewardInventory("", InventoryType.Coin, cells.Count, RewardLocation.BeeCoin, InventoryTrigger.none);
        Progress?.preBeeCoinCount += cells.Count;
        cells.ForEach(cell => cell.BeeCoin = false);
        // The cleared marks are saved and flushed before the flight starts, so that leaving during
        // the animation doesn't open the payment again.
        SaveProgress();
        Store.Flush();

        foreach (var (index, cell) in cells.Index())
            cell.PlayRainbowAni(GetCenterPosition(), index);
        // Ten squares take 10 * 0.04 + 0.6 = 1 second; the coin event follows only then.
        yield return Wait.Seconds(cells.Count * 0.04f + 0.6f);
        EventDispatcher.TriggerEvent(nameof(InventoryType.Coin), InventoryTrigger.playAni);
    }

    public override void DisAppear()
    {
        ChangeScrollRectData(0);
        StartRoutine(FadeRows());
    }

    protected override void OnWordCompleted(List<BaseWord> words)
    {
        foreach (var word in words)
            ((ClassicUpgradeCell)word.Cells[0]).HidePicWordFlag();
        Log.Guard(() => GameManager.GameTempData.ClassicAnswerRight(words, $"{CompletedWordsCount}",
            ReportData.Hint1, ReportData.Hint2, ReportData.Hint3, ReportData.Hint4, CheckAllCellsFilledOrComplete()));
        base.OnWordCompleted(words);
        // A row chosen earlier stays until its coin has been shown, so a later word can't replace
        // it.
        rateRewardRow ??= ChooseRateRewardRow(words);
    }

    protected override void GoOnAfter(List<BaseWord> words)
    {
        if (!IsWonBy(words))
            base.GoOnAfter(words);
    }

    /// <summary>A top row that wins pays for all rows.</summary>
    protected override int WordsForRace(List<BaseWord> words) =>
        words.Count + (IsBomb && words is [{ Index: 0 }] ? GetNotCompleteWord().Count : 0);

    protected override IEnumerator SpecialProcess(List<BaseWord> words, List<BaseCell> balls, Action? overCallback) =>
        IsWonBy(words) ? WinByTopRow() : base.SpecialProcess(words, balls, overCallback);

    protected override IEnumerator HintByAnswer(List<BaseWord> words) =>
        IsBomb && GetNotCompleteWord() is [var last] ? GiveAwayLetters(last, words[0]) : base.HintByAnswer(words);

    protected override int GetWordFlyProbabilityID(int wordIndex) =>
        LevelOptConfig.Config.OpenNewLevel ? LevelOptConfig.Evaluate((float)CompletedWordsCount / wordList.Count) : 5 + Third;

    protected override int GetWordFlyOutMaxCount(int wordIndex, int order)
    {
        // A share strictly between 1 and 2 is drawn by chance; others round to the nearest, so 2.4
        // gives 2 and 2.5 gives 3.
        float share = WebConfigMgr.Get<HintFlyConfig>().GetPercent(wordList.Count, CompletedWordsCount - order) * MaxHintSum;
        return share is > 1 and < 2 ? Chance.Next(1, 3) : (int)(share + 0.5f);
    }

    protected override IEnumerator OnAnswerAniOver(List<BaseWord> words)
    {
        yield return base.OnAnswerAniOver(words);
        // The level may have been won while these letters flew.
        if (Progress is not { } progress || rateRewardRow is not { } row || !words.Contains(row))
            yield break;

        // Cleared at once and its index stored, so the row is shown once and ChooseRateRewardRow
        // picks no other in this progress.
        rateRewardRow = null;
        progress.RateRewardWordIndex = row.Index;
        row.ShowRateRewardCoin();
        yield return Wait.Seconds(0.5f);
        if (Player.GuideRateReward.Value)
            yield break;
        // This start is matched by the end in ShowRateRewardGuide, 0.85 seconds on; the scroll to
        // the row begins at 0.5.
        GameManager.GameAnimationStart();
        After(0.5f, () => MoveToWord(row));
        After(0.85f, () => ShowRateRewardGuide(row));
    }

    /// <summary>
    /// The top row must be the only word of the move; solved together with another, it doesn't
    /// count as the win here.
    /// </summary>
    private bool IsWonBy(List<BaseWord> words) => IsBomb && words is [{ Index: 0 }];

    private static void Unlock(ClassicUpgradeNormalWord row)
    {
        // The squares go one after another, 0.3 seconds apart. The first whose effect ends lifts
        // the lock of the whole row, and each one redraws only itself.
        foreach (var (index, square) in row.Squares.Index())
            square.After(0.3f * index, () => square.PlayLuckyRocketAni(Vector2.Zero, () =>
            {
                row.isLocking = false;
                square.CellUnlock();
            }));
    }

    /// <summary>The rows that are still open pay their bee coins and stars as if they had been solved.</summary>
    private IEnumerator WinByTopRow()
    {
        // The rows are noted before anything is paid, and the same list is then passed on as
        // solved. With none open, only the animation end is signalled.
        var open = GetNotCompleteWord();
        if (open.Count > 0)
        {
            yield return PayBeeCoins();
            yield return OnAnswerCorrectAniOver(open);
            GameManager.WinGame(true);
        }
        GameManager.GameAnimationEnd();
    }

    /// <summary>Three in ten of the last row's open letters fly to it from the middle of the solved word.</summary>
    private IEnumerator GiveAwayLetters(BaseWord last, BaseWord solved)
    {
        last.ResetAutoHintFillCacheCells();
        var open = last.GetAutoHintCanFillCells();
        // The last open letter is never given away, so something is left to type.
        if (open.Count <= 1)
            yield break;
        var start = (solved.ValidCells[0].TouchBox.Middle + solved.ValidCells[^1].TouchBox.Middle) / 2;
        // The count is rounded up: 2 open letters give 15 / 10 = 1, 4 give 21 / 10 = 2, 10 give 39
        // / 10 = 3.
        var flyers = XUtils.RandomFromList(open, (open.Count * 3 + 9) / 10).ConvertAll(target => MakeFlyer(target, target));
        foreach (var flyer in flyers)
            flyer.Node.LayoutPosition += start - flyer.TouchBox.Middle;
        yield return FlyLetters(flyers);
    }

    /// <summary>The word that is solved at the turn drawn for this level, if it is among these.</summary>
    private ClassicUpgradeNormalWord? ChooseRateRewardRow(List<BaseWord> words)
    {
        int number = Player.ClassicLevel.Value;
        // The start level counts, the end level doesn't, and a stored index of 0 or more means
        // that a row has had its coin.
        if (rateRewardConfig is not { } range || number < range.StartLevel || number >= range.EndLevel
            || Progress is not { RateRewardWordIndex: < 0 } progress)
            return null;
        // With RateRewardWordSeq 3, a count of 4 gives index 0 and so the first of these words; a
        // count of 3 gives -1, which answers null.
        return words.ElementAtOrDefault(CompletedWordsCount - 1 - progress.RateRewardWordSeq) as ClassicUpgradeNormalWord;
    }

    private IEnumerator FadeRows()
    {
        const float toTop = 0.2f;
        StopCellMove();
        ScrollContentLocalMoveY(0, 0.15f);
        yield return Wait.Seconds(toTop);
        // Ten rows take 3 seconds in all: 0.2 to reach the top, then 2.8 of scrolling on, with a
        // row fading every 0.28.
        float seconds = wordList.Count * 0.3f - toTop;
        ScrollContentLocalMoveY(maxDeltaY, seconds);
        foreach (var word in wordList)
        {
            word.DisAppear();
            yield return Wait.Seconds(seconds / wordList.Count);
        }
    }
}
