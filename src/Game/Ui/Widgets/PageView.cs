/*
 * Derives the page positions from the child count and reports finished moves through
 * OnPageChangeCompleted. The glide and the turn are PagedScroll's; here a fast fling goes one page
 * on, and a slower drag goes to the nearest page.
 */
namespace Tovel.Game;

/// <summary>Turns the horizontal scroll view of its node into pages that snap.</summary>
public sealed class PageView : PagedScroll
{
    private const float FlingSpeed = 1000;

    /// <summary>The gap between pages.</summary>
    public int FixedWith;

    public Action<int>? OnPageChangeCompleted { get; set; }
    public ScrollView rect => field ??= Node.Get<ScrollView>() ?? throw new InvalidOperationException($"{Node.Path} has no scroll view.");
    public Node content => rect.Content;

    protected override ScrollView Scroll => rect;
    protected override float smooting => 0.8f;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        ContentChildCountChanged();
    }

    /// <summary>To be called after adding or removing pages.</summary>
    public void ContentChildCountChanged()
    {
        int pages = content.Children.Count(page => !page.Gone);
        PlacePages(pages, FixedWith == 0 ? 1 : (Node.Width + FixedWith) / Node.Width);
        // With one page or none there is nothing to turn, so scrolling is off until a later call
        // counts two.
        Enabled = rect.Enabled = pages > 1;
    }

    public void pageTo(int index)
    {
        // A jump doesn't call Arrived by itself; the timer does, and reports the index that is
        // current when it fires.
        if (JumpTo(index))
            Timer.Schedule(this, 0.05f, Arrived);
    }

    public void PageToAnimation(int index, float duration)
    {
        if (duration < 0.0001f)
            pageTo(index);
        else
            TurnTo(index, duration);
    }

    /// <summary>
    /// However fast the fling, it goes one page at most, and stops at the first and the last.
    /// </summary>
    protected override int PageAfterDrag() => Math.Abs(rect.Velocity) > FlingSpeed
        ? Math.Clamp(currentPageIndex + Math.Sign(rect.Velocity), 0, posList.Count - 1)
        : NearestPage();

    protected override void Arrived() => OnPageChangeCompleted?.Invoke(currentPageIndex);
}
