using System.Numerics;

namespace Tovel.Game;

/// <summary>What a solved word brings, and how the board outlives the game.</summary>
public partial class GridCellManager
{
    /// <summary>Solved already, and only looked at: nothing is saved any more.</summary>
    protected bool display;

    private static int StarsAWord => DataManager.FastRaceData.doubleStatData.todayState == FRDStarData.Running ? 2 : 1;

    private bool RaceRuns => GameManager.GameTempData.isFRClassic && AppEngine.GetSystem<FastRacePlaySystem>().activityEnable;

    /// <summary>None once the level has been won.</summary>
    protected BoardProgressData? Progress => GameManager.BaseProgressData as BoardProgressData;

    public override void CacheLevelProgress()
    {
        if (!display)
            Progress?.CacheMemary(wordList);
    }

    /// <summary>Shows a board that was won before, with every letter. The arrows beside the clue then go through all words.</summary>
    public virtual void OnlyDisplay()
    {
        display = true;
        foreach (var word in wordList)
        {
            word.IsComplete = true;
            foreach (var cell in word.ValidCells)
            {
                // What lies on the squares was won long ago.
                cell.SetBeeCoin(false);
                cell.SetChristmas(false);
                cell.SetFilled(false);
                cell.SetWordCompleted(word);
            }
        }
        wordList.FirstOrDefault()?.SetSelect(true);
    }

    public override void OnClickChangeWord(bool next)
    {
        if (display && curWord != null)
            wordList[(curWord.Index + (next ? 1 : wordList.Count - 1)) % wordList.Count].SetSelect(true);
        else
            base.OnClickChangeWord(next);
    }

    protected override void RecoveryLastProgress()
    {
        if (Progress is not { } saved)
            return;
        try
        {
            Restore(saved);
        }
        catch (Exception error)
        {
            Log.Warning($"The saved board is put back only in part: {error.Message}");
        }
    }

    protected virtual void Restore(BoardProgressData saved)
    {
        foreach (var word in wordList)
            RestoreWord(word, saved);
        foreach (var (place, collected) in saved.ChristmasCollectCells)
            if (!collected && Json.Parse(place) is { } position)
                GetCellByPos((int)position["Row"]!, (int)position["Col"]!)?.SetChristmas(true);
        foreach (var (row, column) in saved.ballCells)
            GetCellByPos(row, column)?.SetBall(false);
    }

    protected virtual void RestoreWord(BaseWord word, BoardProgressData saved)
    {
        if (saved.levelData.TryGetValue(word.Answer, out string? letters))
            word.StateInfo = letters ?? "";
        word.HintCount = saved.wordHints.GetValueOrDefault(word.Answer);
        word.IsKeyboardHintUsed = saved.wordUseHint2.GetValueOrDefault(word.Answer);
        word.CellsState = saved.cellsState.GetValueOrDefault(word.Answer) ?? "";
        word.Refresh();
    }

    protected override void OnWordCompleted(List<BaseWord> words)
    {
        BookRaceStars(words);
        base.OnWordCompleted(words);
    }

    /// <summary>To be called in the frame in which the words are solved, for the board is stored with them.</summary>
    protected void BookRaceStars(List<BaseWord> words)
    {
        if (RaceRuns)
            Log.Guard(() => AppEngine.GetSystem<FastRacePlaySystem>().AddScore(WordsForRace(words) * StarsAWord));
    }

    protected virtual int WordsForRace(List<BaseWord> words) => words.Count;

    /// <summary>Shows the stars of solved words on their way to the race's bar; they are booked already.</summary>
    protected override IEnumerator OnAnswerCorrectAniOver(List<BaseWord> words)
    {
        if (!RaceRuns)
            yield break;
        foreach (var word in words)
        {
            if (StarsAWord > 1)
            {
                FlyRaceStar(word.GetLast2CellPos());
                yield return Wait.Seconds(0.3f);
            }
            FlyRaceStar(word.GetLastCellPos());
        }
        yield return Wait.Seconds(1.2f);
    }

    /// <summary>Hints and bees put letters down unchecked; one of them may have been the last of a word that crosses.</summary>
    protected override IEnumerator OnAnswerAniOver(List<BaseWord> words)
    {
        var spelledOut = allCells.SelectMany(cell => new BaseWord?[] { cell.horizontalWord, cell.verticalWord }).Distinct()
            .Where(word => word is { IsComplete: false } && word.ValidCells.TrueForAll(cell => cell.IsRight)).ToList();
        foreach (var word in spelledOut)
            word!.CheckAnswer(false);
        yield break;
    }

    private void FlyRaceStar(Vector2 from)
    {
        if (FRStar == null || GameManager.Node.Below<TournamentBar>() is not { } bar)
            return;
        var star = FRStar.Make(Node);
        star.WorldPosition = from;
        star.Ensure<FRStar>().FlyToTarget(bar.GetStarTransform().WorldPosition, () => bar.RefreshStarCount(-1));
    }
}
