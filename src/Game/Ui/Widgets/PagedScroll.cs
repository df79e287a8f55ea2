/*
 * Moves a scroll view between the positions in posList in three ways: a glide after a drag, a
 * tween for TurnTo, and an instant JumpTo. Subclasses fill posList through PlacePages before any
 * move, and choose the page after a drag in PageAfterDrag. The index changes as a glide or tween
 * begins; Arrived follows when it ends.
 */
namespace Tovel.Game;

/// <summary>What both page views share: page positions from 0 to 1, and the glide to one of them after a drag.</summary>
public abstract class PagedScroll : Component
{
    /// <summary>How far a drag is carried on before the nearest page is chosen, as a share of its length.</summary>
    public float sensitivity;

    private bool gliding;
    /// <summary>
    /// startTime counts the seconds since the glide began.
    /// </summary>
    private float targethorizontal, startTime;
    private Tween? turning;

    public Action<int>? OnPageChanged { get; set; }
    public int currentPageIndex { get; protected set; }
    public List<float> posList { get; } = [];

    protected float startDragHorizontal { get; private set; }
    protected abstract ScrollView Scroll { get; }
    protected abstract float smooting { get; }

    protected override void WhenCreated()
    {
        Scroll.TakesWheel = false;
        Scroll.DragStarted.Add(() =>
        {
            Halt();
            startDragHorizontal = Scroll.Share;
        });
        Scroll.DragFinished.Add(() =>
        {
            // Chosen before Halt, because a subclass may read the velocity that the drag left.
            int page = PageAfterDrag();
            Halt();
            SetPageIndex(page);
            targethorizontal = posList[currentPageIndex];
            startTime = 0;
            gliding = true;
        });
    }

    protected override void WhenStepped(float seconds)
    {
        if (!gliding)
            return;
        startTime += seconds;
        float progress = startTime * smooting;
        // Each step covers the fraction progress of the way still left, and all of it at 1, so the
        // glide lands exactly on the target. A smooting of 4 takes 0.25 seconds.
        Scroll.Share = float.Lerp(Scroll.Share, targethorizontal, Math.Min(progress, 1));
        if (progress < 1)
            return;
        gliding = false;
        Arrived();
    }

    /// <summary>Changes the index only, and moves nothing.</summary>
    public virtual void SetPageIndex(int index)
    {
        if (index == currentPageIndex)
            return;
        currentPageIndex = index;
        OnPageChanged?.Invoke(index);
    }

    protected abstract int PageAfterDrag();

    protected virtual void Arrived() { }

    /// <summary>False for a page that doesn't exist.</summary>
    protected bool JumpTo(int index)
    {
        if (index < 0 || index >= posList.Count)
            return false;
        Halt();
        // Pages just added must be laid out first, or the share would be applied to an old content
        // size.
        Layout.Now(Scroll.Content);
        Scroll.Share = posList[index];
        SetPageIndex(index);
        return true;
    }

    protected void TurnTo(int index, float duration)
    {
        if (index < 0 || index >= posList.Count)
            return;
        Halt();
        turning = Tween.Value(Node, Scroll.Share, posList[index], duration, share => Scroll.Share = share).Then(Arrived);
        SetPageIndex(index);
    }

    protected void PlacePages(int count, float step)
    {
        posList.Clear();
        posList.Add(0);
        // Five pages with step 1 stand at 0, 0.25, 0.5, 0.75 and 1. The last is 1 whatever the
        // step, and position 0 exists even without pages.
        for (int i = 1; i < count; i++)
            posList.Add(i == count - 1 ? 1 : i * step / (count - 1));
        // Falls back to the last page if there are fewer now, without telling OnPageChanged.
        currentPageIndex = Math.Min(currentPageIndex, posList.Count - 1);
    }

    protected int NearestPage()
    {
        // A drag from 0.25 to 0.35 with a sensitivity of 0.5 aims at 0.4, so of five pages the one
        // at 0.5 wins, not the one at 0.25.
        float aim = Math.Clamp(Scroll.Share + (Scroll.Share - startDragHorizontal) * sensitivity, 0, 1);
        return Enumerable.Range(0, posList.Count).MinBy(page => Math.Abs(posList[page] - aim));
    }

    private void Halt()
    {
        gliding = false;
        turning?.Kill();
        Scroll.Halt();
    }
}
