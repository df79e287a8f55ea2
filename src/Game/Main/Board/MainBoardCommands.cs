using System.Collections;

namespace Tovel.Game;

/// <summary>Lets scripts and tests play the main board.</summary>
public static class MainBoardCommands
{
    private static ClassicUpgradeGameManager? Playing => Stage.Find<ClassicUpgradeGameManager>() is { fsmManager: not null } game ? game : null;

    /// <summary>The answers of the rows, from the top.</summary>
    [DevCommand("answers")]
    public static List<string> Answers() =>
        Playing?.Board.Words.ConvertAll(word => word.Answer) ?? throw new InvalidOperationException("No main level is being played.");

    /// <summary>
    /// From now on types right answers on the real keys and dismisses guides and offers, until the level is won or so many more rows are solved.
    /// It waits for a board that is still on its way, and leaves the top row of a rainbow level for last.
    /// </summary>
    [DevCommand("solve")]
    public static void Solve(int rows = 1000) => StartSolving(rows);

    public static Routine StartSolving(int rows) => AppThreadController.instance.StartRoutine(TypeAnswers(rows));

    private static IEnumerator TypeAnswers(int rows)
    {
        yield return Wait.Until(() => Playing is { Board.GameFinished: false });
        var game = Playing!;
        var board = game.Board;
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

    private static void Play(ClassicUpgradeCellManager board)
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

    private static void FollowGuide(ClassicUpgradeCellManager board)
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

    private static void TypeNextLetter(ClassicUpgradeCellManager board)
    {
        if (board.CurCell is { } cell)
            Input.PressKey(new KeyPress(Key.Character, cell.AnswerLetter));
    }
}
