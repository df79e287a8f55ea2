/*
 * Keeps the look of one stop in step with its status. ChangedStatus stores the status and
 * UpdateStatus turns it into slider values and one of three looks, at once or by timers and a
 * tween. SkipTween applies the stored status again without animation.
 */
namespace Tovel.Game;

/// <summary>Where the player stands to a stop of the way to the chest.</summary>
public enum ProgressStatus { None, CompleteStatus, PendingStatus, NotUnlocked }

/// <summary>One stop on the way to the chest, with the stretch of road that leads to it.</summary>
public class ProgressBase : Component
{
    public const float Zero = 0, One = 1;

    private const float FillDelay = 1, FillSeconds = 2, MarkDelay = 1.5f;

    public ProgressStatus CurProgressStatus;
    public Slider normalSlider = null!;
    public Slider pendingSlider = null!;
    public Node? aheadNode, completeNode, pendingNode;

    /// <summary>The level's number, once on each of its looks.</summary>
    public Label[] numbers = [];

    private Tween? _tweener;

    public void ShowLevel(int level)
    {
        foreach (var number in numbers)
            number.Text = level.ToString();
    }

    public void ChangedStatus(ProgressStatus progressStatus, bool playAni, bool isCompleteBox)
    {
        CurProgressStatus = progressStatus;
        UpdateStatus(playAni, isCompleteBox);
    }

    public void SkipTween() => UpdateStatus(false, false);

    public void UpdateStatus(bool playAni, bool isCompleteBox)
    {
        // Earlier timers and the running fill must end first, or they would overwrite the new
        // look.
        StopRoutines();
        _tweener?.Kill();
        pendingSlider.Node.Active = CurProgressStatus == ProgressStatus.PendingStatus;
        switch (CurProgressStatus)
        {
            case ProgressStatus.None or ProgressStatus.NotUnlocked:
                Fill(Zero);
                ShowNode(false, false);
                break;
            // The chest ignores playAni: after one second the road fills for two, and then the
            // pending look appears.
            case ProgressStatus.CompleteStatus when isCompleteBox:
                Timer.Schedule(this, FillDelay, () => RunFill().Then(() => ShowNode(false, true)));
                break;
            case ProgressStatus.CompleteStatus:
                Fill(One);
                ShowNode(true, false);
                break;
            case ProgressStatus.PendingStatus:
                // Unanimated, the stop takes its end state directly: a full road with the pending
                // look.
                Fill(playAni ? Zero : One);
                ShowNode(false, !playAni);
                if (playAni)
                {
                    Timer.Schedule(this, FillDelay, () => RunFill());
                    // The mark comes at 1 + 1.5 = 2.5 seconds, half a second before the road is
                    // full, since the fill runs from 1 to 3.
                    Timer.Schedule(this, FillDelay + MarkDelay, () => ShowNode(false, true));
                }
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(CurProgressStatus), $"没有该状态，状态类型为：{CurProgressStatus}");
        }
    }

    public void ShowNode(bool complete, bool pending)
    {
        aheadNode?.Active = !complete && !pending;
        completeNode?.Active = complete;
        pendingNode?.Active = pending;
    }

    private Tween RunFill() => _tweener = Tween.Value(Node, Zero, One, FillSeconds, Fill);

    /// <summary>
    /// Both sliders get the same share, so switching between them shows no jump.
    /// </summary>
    private void Fill(float share) => normalSlider.Value = pendingSlider.Value = share;
}
