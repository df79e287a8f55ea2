/*
 * Picks and opens the tutorials for the base class, which keeps the answer of CheckToShowGuide in
 * guide and then calls ShowGuide. The checks run from top to bottom and set their marks as they
 * succeed, so their order is the priority, and a tutorial counts as seen before its window opens.
 * Tutorials of two windows also keep a step in ProcessData, which Begins sets to 1 and GoesOn to
 * 2. Where nothing is left to point at, OnGuideClose ends the state so that play can go on.
 */
namespace Tovel.Game;

/// <summary>The tutorials of a crossword of the main line. The first that is due is shown; those of two windows go on at the next return to play.</summary>
public sealed class ClassicCrossPlayerGuideState : MainGuideState<ClassicCrossGuide>
{
    /// <summary>
    /// ClassicCrossGameManager raises the picture and link flags at levels 3 and 5 by constants of
    /// its own; change both together, or those tutorials never fall due.
    /// </summary>
    private const int PictureLevel = 3, LinkLevel = 5, FeedbackLevel = 8, HardLevel = 17;

    /// <summary>No level has it.</summary>
    private const int PuzzleLevel = -1;

    private ClassicCrossCellManager Board => GameManager.GetEntity<ClassicCrossCellManager>()!;
    private IEnumerable<BaseCell> CircleCells => Board.Cells.Where(cell => cell is ClassicCrossCell { IsCircleCell: true });

    /// <summary>
    /// Only the hint tutorials end by an event; the others end through the callbacks given to their
    /// windows. The range relies on hint1 to hint4 standing together in the enumeration.
    /// </summary>
    protected override bool EndsWith(string eventName) =>
        eventName == BaseFSMManager.Event_GuideClose_Hint && guide is >= ClassicCrossGuide.hint1 and <= ClassicCrossGuide.hint4;

    protected override ClassicCrossGuide CheckToShowGuide()
    {
        // Leaves before any mark is set, so what is due now stays due for a later check.
        if (Const.AutoPlay || Board.CheckIsFull())
            return ClassicCrossGuide.none;

        var process = DataManager.ProcessData;
        int level = Player.ClassicLevel.Value;
        // The level is tested first because Begins sets the mark; the other way round, another
        // level would use the tutorial up.
        if (level == 1 && Begins(Player.GuideWelcome, ref process.welcomeGuideStep))
            return ClassicCrossGuide.welcome;
        // Needs no level: a step left at 1 is enough to bring the second window.
        if (GoesOn(ref process.welcomeGuideStep))
            return ClassicCrossGuide.welcome2;
        // Without the test for circles first, a board that has none would spend the mark.
        if (CircleCells.Any() && FirstTime(Player.GuideWordCircle))
            return ClassicCrossGuide.circle;
        if (level == PuzzleLevel && Begins(Player.GuideWordPuzzle, ref process.firstWordPuzzleGuideStep))
            return ClassicCrossGuide.firstWordPuzzle;
        if (GoesOn(ref process.firstWordPuzzleGuideStep))
            return ClassicCrossGuide.firstWordPuzzle2;
        if (level == HardLevel && Begins(Player.GuideHardTip, ref process.hardTipGuideStep))
            return ClassicCrossGuide.hardTip;
        if (GoesOn(ref process.hardTipGuideStep))
            return ClassicCrossGuide.hardTip2;
        if (IsLanternDue())
            return ClassicCrossGuide.ball;
        if (level == Hints[2].UnlockLevel && FirstTime(Player.GuideHint3Unlock))
            return ClassicCrossGuide.hint3;
        if (level == Hints[3].UnlockLevel && FirstTime(Player.GuideHint4Unlock))
            return ClassicCrossGuide.hint4;
        if (IsDoubleStarDue())
            return ClassicCrossGuide.doubleStar;
        // The flags of levels 3 and 5 are raised once a fitting clue gets the focus; until then
        // the mark stays unset and the tutorial can still come.
        return level switch
        {
            PictureLevel when process.showGuidePicWord && FirstTime(Player.GuidePicWord) => ClassicCrossGuide.picWord,
            LinkLevel when process.showGuideLinkQues && FirstTime(Player.GuideLinkWord) => ClassicCrossGuide.linkWord,
            FeedbackLevel when FirstTime(Player.GuideFeedback) => ClassicCrossGuide.feedback,
            _ => ClassicCrossGuide.none,
        };
    }

    protected override void ShowGuide()
    {
        switch (guide)
        {
            case >= ClassicCrossGuide.hint1 and <= ClassicCrossGuide.hint4:
                // The distance from hint1 is the index: hint3 gives Hints[2], the same entry whose
                // UnlockLevel made it due.
                ShowHint(Hints[guide - ClassicCrossGuide.hint1]);
                break;
            case ClassicCrossGuide.ball:
                ShowLantern();
                break;
            case ClassicCrossGuide.doubleStar:
                ShowDoubleStar();
                break;
            case ClassicCrossGuide.linkWord:
                // The current word goes last, so the window points at a related word's cell if
                // there is one. With no current word the list is empty and the tutorial closes.
                var related = Board.CurWord is { } word ? Board.GetWordRelatedWords(word).Append(word) : [];
                PointAt("NewClassicGui4.prefab", Nodes(related.SelectMany(each => each.Cells)));
                break;
            case ClassicCrossGuide.feedback:
                PointAt("NewClassicGui5.prefab", [GameManager.GetEntity<ClassicKeyBoard>()!.redObj.Parent!]);
                break;
            case ClassicCrossGuide.firstWordPuzzle or ClassicCrossGuide.firstWordPuzzle2:
                PointAt(guide == ClassicCrossGuide.firstWordPuzzle ? "NewClassicGui7.prefab" : "NewClassicGui8.prefab",
                    [.. Nodes(Board.Words[0].Cells), GameManager.GetEntity<BaseQuestionDisplay>()!.Node]);
                break;
            case ClassicCrossGuide.circle:
                PointAt("NewClassicGui10.prefab", Nodes(CircleCells));
                break;
            default:
                // These windows have no target and lift nothing. The last arm serves hardTip2, the
                // one value not named in either switch.
                Open(guide switch
                {
                    ClassicCrossGuide.welcome => "NewClassicGui1.prefab",
                    ClassicCrossGuide.welcome2 => "NewClassicGui2.prefab",
                    ClassicCrossGuide.picWord => "NewClassicGui3.prefab",
                    ClassicCrossGuide.hardTip => "NewClassicGui6.prefab",
                    _ => "NewClassicGui9.prefab",
                }, Param(null, []));
                break;
        }
    }

    /// <summary>Lifts all of them, and points at the first.</summary>
    private void PointAt(string window, IEnumerable<Node> lifted)
    {
        // Param leaves the target out of the lifted nodes and drops repeats, so cells shared by
        // crossing words do no harm.
        if (lifted.FirstOrDefault() is { } target)
            Open(window, Param(target, lifted));
        else
            OnGuideClose();
    }

    /// <summary>A tutorial of two windows: the mark is kept, the step only until the game is closed.</summary>
    private static bool Begins(BoolSyncField mark, ref int step)
    {
        if (!FirstTime(mark))
            return false;
        step = 1;
        return true;
    }

    private static bool GoesOn(ref int step)
    {
        // At the first check Begins makes the step 1; at the next the mark stops Begins, and the
        // step goes from 1 to 2 here; after that both refuse.
        if (step != 1)
            return false;
        step = 2;
        return true;
    }
}
