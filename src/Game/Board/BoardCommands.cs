namespace Tovel.Game;

/// <summary>Lets scripts and tests play any letter board.</summary>
public static class BoardCommands
{
    private static BaseGameManager? Playing => Stage.Find<BaseGameManager>() is { fsmManager: not null } game ? game : null;

    /// <summary>The answers, in the order of the clues.</summary>
    [DevCommand("answers")]
    public static List<string> Answers() =>
        Playing?.CellManager.Words.ConvertAll(word => word.Answer) ?? throw new InvalidOperationException("No board is being played.");

    /// <summary>
    /// From now on types right answers on the real keys and dismisses guides and offers, until the level is won or so many more words are solved.
    /// It waits for a board that is still on its way, and leaves the top row of a rainbow level for last.
    /// </summary>
    [DevCommand("solve")]
    public static void Solve(int rows = 1000) => StartSolving(rows);

    public static Routine StartSolving(int rows) => AppThreadController.instance.StartRoutine(TypeAnswers(rows));

    private static IEnumerator TypeAnswers(int rows)
    {
        yield return Wait.Until(() => Playing is { CellManager.GameFinished: false });
        var game = Playing!;
        var board = game.CellManager;
        int goal = board.CompletedWordsCount + rows;
        while (game.Exists() && !board.GameFinished && board.CompletedWordsCount < goal)
        {
            if (UIManager.UIStackManager.GetLastUI(UIType.Guide) != null)
                FollowGuide(board);
            else if (game.StateMachine.IsInPlayingState)
                Play(board);
            else if (UIManager.GetTopUI() is IPreLevelOffer and UIWindowBase { windowStatus: UIWindowBase.WindowStatus.Opened } offer)
                offer.Close();
            yield return null;
        }
    }

    private static void Play(BaseCellManager board)
    {
        var open = board.Words.FindAll(word => !word.IsComplete);
        var wanted = board.LevelMode == UpgradeLevelMode.bomb && open is [{ Index: 0 }, var next, ..] ? next : open.FirstOrDefault();
        if (wanted?.GetNotFillCells().Find(cell => !cell.IsRight) is not { } square)
            return;
        if (!board.IsCurWord(wanted))
            wanted.SetSelect(true);
        if (board.CurCell != square)
            square.SetFocus(true);
        TypeNextLetter(board);
    }

    private static void FollowGuide(BaseCellManager board)
    {
        switch (UIManager.UIStackManager.GetLastUI(UIType.Guide))
        {
            case FirstWordGuide:
                TypeNextLetter(board);
                break;
            case RateRewardGuide:
                DataManager.ProcessData.CanShowRateRewardWord?.Cells[0].OnClick();
                break;
            case BaseBoardGuide guide:
                guide.gotBtn?.Press();
                break;
        }
    }

    private static void TypeNextLetter(BaseCellManager board)
    {
        if (board.CurCell is { } cell)
            Input.PressKey(new KeyPress(Key.Character, cell.AnswerLetter));
    }
}
