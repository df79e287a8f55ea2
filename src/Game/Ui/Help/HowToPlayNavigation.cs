namespace Tovel.Game;

/// <summary>The previous and next buttons, the dots and the page counter of a <see cref="PageView"/>.</summary>
public sealed class HowToPlayNavigation : Component
{
    /// <summary>The parent of the dots, one picture for each page.</summary>
    public Node? content;

    /// <summary>Previous, next.</summary>
    public Button[] buttons = [];

    public PageView pageView = null!;
    public float aniDuration = 0.3f;
    public Art? disableSprite, enableSprite;

    /// <summary>Whether there is a counter, the child "Text_Page".</summary>
    public bool hasPageText;

    private List<Picture> ImageNavigation = [];
    private Label? pageIndexText;

    public int index { get; private set; }
    public int count => ImageNavigation.Count;

    protected override void WhenStarted()
    {
        pageView.OnPageChanged = pageChanged;
        ImageNavigation = [.. content?.Children.Select(dot => dot.Get<Picture>()).OfType<Picture>() ?? []];
        pageIndexText = hasPageText ? Node.SearchChild<Label>("Text_Page") : null;
        pageChanged(0);
    }

    public void pageChanged(int index)
    {
        this.index = index;
        for (int i = 0; i < count; i++)
            ImageNavigation[i].Art = i == index ? enableSprite : disableSprite;
        buttons[0].Interactive = index > 0;
        buttons[1].Interactive = index == 0 || index + 1 != count;
        pageIndexText.SetText($"{index + 1}/{count}");
    }

    public void NextPage() => TurnTo(Math.Min(index + 1, count - 1));

    public void PreviousPage() => TurnTo(Math.Max(index - 1, 0));

    public void onClick() => pageView.pageTo(0);

    public void Destroy() => pageView.OnPageChanged = null;

    private void TurnTo(int page)
    {
        pageChanged(page);
        pageView.PageToAnimation(page, aniDuration);
        PlaySound("panel_show.wav");
    }
}
