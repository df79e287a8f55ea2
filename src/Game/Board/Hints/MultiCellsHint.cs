/*
 * Works on a plain tap, with no target to aim at. OnClick starts the payment, OnUseHint picks the
 * squares at once with Spread, and Storm plays the effect and fills them about two seconds later,
 * ending with OnHintWorkEnd.
 */
namespace Tovel.Game;

/// <summary>A storm that reveals letters all over the open words.</summary>
public class MultiCellsHint : BaseHint
{
    public Node flyEffect = null!;
    public Node boomEffect = null!;

    public override HintEnum Kind => HintEnum.Hint3;

    public override string GetHintTitle() => "Letter Storm";

    /// <summary>Spreads <paramref name="wanted"/> picks as evenly as can be over the groups, which it empties as it goes.</summary>
    public static List<T> Spread<T>(List<List<T>> groups, int wanted)
    {
        var chosen = new List<T>();
        // Each round takes at most one pick from a group. Groups of 3, 1 and 2 with 5 wanted give
        // three picks, then one each from the two groups left. It ends early when the groups run
        // dry, and gives nothing for zero or less.
        while (chosen.Count < wanted && groups.FindAll(group => group.Count > 0) is { Count: > 0 } left)
            chosen.AddRange(XUtils.RandomFromList(left, wanted - chosen.Count).Select(group => XUtils.RandomOneFromList(group)!));
        return chosen;
    }

    protected override string GetHintWord() => "";

    protected override void OnClick()
    {
        // With no open word the hint is cancelled before anything is paid.
        if (CellManager.GetNotCompleteWord().Count > 0)
            UseHint(Kind);
        else
            OnCancelHint();
    }

    protected override void OnCancelHint() => OnHintEnd();

    protected override void OnUseHint()
    {
        PlaySound("hint3.wav");
        int wanted = (int)FireBaseSDK.GetConfig("LightingHintCellsCount").LongValue;
        var cells = Spread(CellManager.GetNotCompleteWord().ConvertAll(word => word.GetNotFillCells()), wanted);
        // Special words only fill up what the open words couldn't supply: with 5 wanted and 3
        // found, up to 2 come from here. Except keeps a square from being chosen twice.
        var extra = (CellManager.GetSpecialWords() ?? []).SelectMany(word => word.GetNotFillCells()).Except(cells).ToList();
        cells.AddRange(Spread([extra], wanted - cells.Count));
        // UseHint saves right after this method returns, long before the squares are filled, so
        // they have to be promised now.
        BaseCell.Promise(cells);
        StartRoutine(Storm(cells));
    }

    private IEnumerator Storm(List<BaseCell> cells)
    {
        var centre = CellManager.GetCenterPosition();
        flyEffect.WorldPosition = Node.WorldPosition;
        flyEffect.SetScale(1);
        flyEffect.Active = true;
        flyEffect.TweenWorld(centre, 0.5f).Ease(Curve.InOutQuad);
        flyEffect.TweenScale(2, 0.5f);
        boomEffect.WorldPosition = centre;
        boomEffect.SetScale(2);
        yield return Wait.Seconds(1);

        boomEffect.Active = true;
        flyEffect.Active = false;
        // Squares scrolled out of view skip the flight, but the loop further down fills them all
        // the same.
        foreach (var cell in cells.Where(cell => CellManager.scrollViewport.LayoutBox.Contains(cell.TouchBox.Middle)))
            cell.PlayHint3Ani(centre, null, null);
        yield return Wait.Seconds(0.5f);
        boomEffect.Active = false;
        yield return Wait.Seconds(0.5f);

        foreach (var cell in cells)
        {
            cell.SetFilled(true);
            cell.cellAnimator?.Play("correct");
        }
        // The check for finished words is left out when CheckTriggerBall returns true.
        if (!CellManager.CheckTriggerBall(cells, null))
            CellManager.CheckMultiWord();
        OnHintWorkEnd();
    }
}
