/*
 * Adds previous and next buttons and a distance rule for drags to PagedScroll, which does the
 * gliding. posList is empty until Init or AddPage has run, so turns asked for earlier do nothing;
 * WhenStarted calls Init, and a caller may do so before. Buttons, jumps and drags all end in
 * SetPageIndex, which also refreshes the buttons.
 */
namespace Tovel.Game;

/// <summary>Pages that snap, with buttons for the previous and the next one.</summary>
public sealed class PageScrollView : PagedScroll
{
    private const float TurnSeconds = 0.5f;

    public ScrollView? scrollView;
    public Button? prevPageButton, nextPageButton;
    public Node? dotImageContent;

    /// <summary>The share of its width that a drag must cover to turn the page.</summary>
    public float dragSensitivity = 0.1f;

    /// <summary>
    /// Keeps a second Init from adding the button handlers twice, which would turn two pages per
    /// click.
    /// </summary>
    private bool ready;

    /// <summary>Told of a drag past the last page (true) or the first (false).</summary>
    public Action<bool>? OnReachedEdge { get; set; }

    public int CurPageIndex => currentPageIndex;
    public int PageCount => Scroll.Content.Children.Count(page => !page.Gone);

    protected override ScrollView Scroll => scrollView ??= Node.Below<ScrollView>()!;
    protected override float smooting => 4;

    protected override void WhenStarted() => Init();

    public void Init()
    {
        if (ready)
            return;
        ready = true;
        prevPageButton?.Click.Add(PrevPage);
        nextPageButton?.Click.Add(NextPage);
        PlacePages(PageCount, 1);
        UpdateButtons();
    }

    public void PrevPage() => Step(-1);

    public void NextPage() => Step(1);

    public void PageToAnimation(int index, float duration) => TurnTo(index, duration);

    public void pageTo(int index) => JumpTo(index);

    public void AddPage(Node page)
    {
        page.MoveTo(Scroll.Content);
        page.Size = Scroll.Node.LocalBox.Size;
        PlacePages(PageCount, 1);
        UpdateButtons();
    }

    public void SetEnable(bool bEnable) => Scroll.Locked = !bEnable;

    public override void SetPageIndex(int index)
    {
        base.SetPageIndex(index);
        UpdateButtons();
    }

    protected override int PageAfterDrag()
    {
        // The start share times the range gives the start position. At a width of 1000 and a
        // dragSensitivity of 0.1, a drag of 150 from page 2 goes to page 3, and one of 80 to the
        // nearest page.
        float moved = Scroll.Position - startDragHorizontal * Scroll.Range;
        if (Math.Abs(moved) <= dragSensitivity * Node.Width)
            return NearestPage();
        int page = currentPageIndex + Math.Sign(moved);
        if (page >= 0 && page < posList.Count)
            return page;
        // The index stays as it is, so the view glides back once the edge is reported.
        OnReachedEdge?.Invoke(moved > 0);
        return currentPageIndex;
    }

    private void Step(int pages)
    {
        // Locking stops the buttons too, but not pageTo or PageToAnimation.
        if (!Scroll.Locked)
            TurnTo(currentPageIndex + pages, TurnSeconds);
    }

    private void UpdateButtons()
    {
        prevPageButton?.Interactive = currentPageIndex > 0;
        nextPageButton?.Interactive = currentPageIndex < posList.Count - 1;
    }
}
