namespace Tovel.Game;

/// <summary>A row of large pages, one for each tile of a decoration grid. Its argument is what the player tapped.</summary>
public abstract class Showcase : UIWindowBase
{
    /// <summary>How small a thing is while its neighbour stands in front.</summary>
    private const float Aside = 0.55f;

    private static Showcase? open;
    private float arranged = float.NaN;

    public Node childContent = null!;
    public PageView pageView = null!;
    public ShowPetNavigation showPetNavigation = null!;

    /// <summary>A tab counts as busy while a showcase is open.</summary>
    public static bool isBrowsing => open.Exists();

    public List<ShowcasePage> list { get; } = [];

    protected abstract string PageTemplate { get; }

    /// <summary>The id of what the player tapped.</summary>
    protected abstract string? FirstId { get; }

    public override void OnOpen()
    {
        base.OnOpen();
        open = this;
        ShowPages().Forget();
    }

    public override void OnClose()
    {
        base.OnClose();
        open = null;
    }

    public void RefreshStatus() => list.ForEach(page => page.SetButtonStatus());

    /// <summary>Makes a page for each tile of the grid, in its order.</summary>
    protected abstract void MakePages(Template template);

    /// <summary>For what stands before the pages of the grid.</summary>
    protected virtual Task MakeFirstPages() => Task.CompletedTask;

    protected T Add<T>(Template template) where T : ShowcasePage
    {
        var page = template.Make<T>(childContent);
        list.Add(page);
        return page;
    }

    protected override void WhenStepped(float seconds)
    {
        if (list.Count > 0 && arranged != pageView.rect.Position)
            Arrange();
    }

    private async Task ShowPages()
    {
        await MakeFirstPages();
        var template = await ResourceManager.LoadAsync<Template>(PageTemplate);
        if (Gone || open != this)
            return;
        if (template != null)
            MakePages(template);
        if (list.Count == 0)
        {
            windowStatus = WindowStatus.Opened;
            UIManager.CloseUIWindow(this, isPlayAnim: false);
            return;
        }
        pageView.ContentChildCountChanged();
        showPetNavigation.bindNavigation();
        showPetNavigation.pageTo(Math.Max(0, list.FindLastIndex(page => page.id == FirstId)));
        Arrange();
    }

    /// <summary>The page in front shows all of itself, its neighbours only their thing, and those beyond nothing.</summary>
    private void Arrange()
    {
        arranged = pageView.rect.Position;
        for (int i = 0; i < list.Count; i++)
            list[i].Stand(Math.Abs(i - arranged / list[i].Node.Width), Aside);
    }
}
