/*
 * Fills five grids with tiles for what the player owns and blank places behind them, and keeps the
 * marks on the tiles up to date while enabled. Fill is the way in: it starts the loading without
 * waiting for it, picks the grid in front and sends out the badge counts. The tiles are also
 * listed in the DecorationSystem, so the lists are shared with whatever else reads them there.
 * Events from Wardrobe lead to RefreshMarks, which updates existing tiles but makes no new ones.
 * The number of a DecorationType is its place in toggles, so the two orders must agree.
 */
using System.Collections;
using Scripts_Game.Managers;
using static Tovel.Game.ProfileShortcuts;

namespace Tovel.Game;

/// <summary>All that the player can wear, in five grids. The tab at home has them, and so has <see cref="DecorationDialog"/>.</summary>
public sealed class DecorationPanels : Component
{
    private const float SecondsBetweenExpiryChecks = 60;

    /// <summary>How many places a grid shows at least, so that the player sees that there is more to win.</summary>
    private const int Places = 15;

    /// <summary>In the order of <see cref="DecorationType"/>.</summary>
    public ToggleFunction[] toggles = [];

    public Node petContent = null!, titleContent = null!, skinContent = null!, headContent = null!, frameContent = null!;
    public Node titleRed = null!, petRed = null!, headRed = null!, frameRed = null!, skinRed = null!;

    /// <summary>Stands over the grid of titles until they are open.</summary>
    public Node lockObj = null!;

    private bool isUnLock;

    /// <summary>Which of the grids is in front.</summary>
    public DecorationType Current { get; private set; }

    private static HeadSystem Heads => AppEngine.GetSystem<HeadSystem>();

    /// <summary>Shows what is owned now, beginning with one of the five grids.</summary>
    public void Fill(DecorationType first)
    {
        // The badge callbacks are in place before CountNews sends the counts at the end, and
        // RefreshNewTitle runs before the new titles are counted.
        WatchBadges();
        TitleData.NeatenTitleData();
        Decorations.ClearDecorationLoad();
        FillPanels().Forget();
        // An undefined value, such as 7, would match no toggle and leave all the grids hidden, so
        // it falls back to skins.
        Choose(Enum.IsDefined(first) ? first : DecorationType.skin);
        LockTitles();
        TitleData.RefreshNewTitle();
        Decorations.CountNews();
    }

    /// <summary>Turns to the titles, and answers the first one's tile.</summary>
    public Node? ShowFirstTitle()
    {
        Choose(DecorationType.title);
        // Null while the tiles of the titles are still loading, or when no title is owned.
        return Decorations.titleItemView.FirstOrDefault()?.Node;
    }

    public void ClickSkinToggle(bool isOn) => ClickToggle(DecorationType.skin, isOn);

    public void ClickPetToggle(bool isOn)
    {
        // The toggle reports being switched off as well; only switching on counts as a visit.
        if (isOn)
            GameAnalyze.LogTovelFriendsUI();
        ClickToggle(DecorationType.pet, isOn);
    }

    public void ClickHeadToggle(bool isOn) => ClickToggle(DecorationType.head, isOn);

    public void ClickFrameToggle(bool isOn) => ClickToggle(DecorationType.frame, isOn);

    public void ClickTitleToggle(bool isOn) => ClickToggle(DecorationType.title, isOn);

    protected override void WhenEnabled()
    {
        foreach (var type in Enum.GetValues<DecorationType>())
            EventDispatcher.AddEventListener(Wardrobe.RefreshEvent(type), RefreshMarks);
        EventDispatcher.AddEventListener<bool>(GlobalEvents.SetTitleEffect, SetTitleEffect);
        StartRoutine(DropExpiredTitles());
        // A showcase hides the window while the player puts things on.
        RefreshMarks();
        SetTitleEffect(true);
    }

    protected override void WhenDisabled()
    {
        // Must mirror the pairs added in WhenEnabled. A listener left behind would go on being
        // called while disabled, and be added a second time at the next enabling.
        foreach (var type in Enum.GetValues<DecorationType>())
            EventDispatcher.RemoveEventListener(Wardrobe.RefreshEvent(type), RefreshMarks);
        EventDispatcher.RemoveEventListener<bool>(GlobalEvents.SetTitleEffect, SetTitleEffect);
    }

    private static IEnumerator DropExpiredTitles()
    {
        while (true)
        {
            long now = XUtils.UTCDateTimeToTimeStamp(Clock.UtcNow);
            // ToList finishes the walk over title_time before the first deletion, so DeleteTitle
            // may change that table. A title whose time equals now stays until the next round, so
            // it can outlast its time by about a minute.
            foreach (int id in TitleData.title_time.Where(title => title.Value < now).Select(title => title.Key).ToList())
                TitleData.DeleteTitle(id, null);
            yield return Wait.Seconds(SecondsBetweenExpiryChecks);
        }
    }

    private void ClickToggle(DecorationType type, bool isOn)
    {
        if (!isOn)
            return;
        PlaySound("btn_home.wav");
        RefreshToggle(type);
    }

    private void Choose(DecorationType type)
    {
        // Switches on the one toggle whose place is the type's number: for head, which is 2, that
        // is toggles[2]. RefreshToggle then shows the grid without the sound of a click.
        for (int i = 0; i < toggles.Length; i++)
            toggles[i].toggle!.SetQuietly(i == (int)type);
        RefreshToggle(type);
    }

    private void RefreshToggle(DecorationType type)
    {
        Current = type;
        for (int i = 0; i < toggles.Length; i++)
            toggles[i].obj!.Active = i == (int)type;
    }

    private void WatchBadges()
    {
        foreach (var (path, mark) in new[]
        {
            (RedDotConst.Title, titleRed), (RedDotConst.Pet, petRed), (RedDotConst.Head, headRed), (RedDotConst.Frame, frameRed), (RedDotConst.Skin, skinRed),
        })
            Badges.SetRedPointNodeCallBack(path, badge => mark.Active = badge.pointNum > 0);
    }

    private void LockTitles()
    {
        // Once true it stays true for the life of this component, even if the level were to read 0
        // again later.
        isUnLock |= Player.ClassicLevel.Value > 0 || Player.GuideTitle.Value;
        lockObj.Active = !isUnLock;
        titleContent.Active = isUnLock;
        toggles[(int)DecorationType.title].toggle!.Interactive = isUnLock;
    }

    private async Task FillPanels()
    {
        // A lazy query: it is sorted only when FillPanel reads it, after the templates have
        // loaded, so titles gained or lost during the loading are taken into account.
        var titles = TitleData.titleDic.Values.OrderByDescending(row => row.limit).ThenByDescending(row => row.scarcity).ThenByDescending(row => row.id);
        var pets = PreLoadManager.GetPreLoadConfig<Pets>("Pets_Pet.asset")?.dataList ?? [];
        var skins = AppEngine.GetSystem<GameSkinSystem>();

        // The grids are filled one after another, titles first, so the later ones may still be
        // empty when the window is already in use.
        await FillPanel(DecorationType.title, titleContent, "TitlesViewItem.prefab", titles, TitleData.config.Count,
            Decorations.titleItemView, (cell, row) => cell.SetData(row));
        await FillPanel(DecorationType.head, headContent, "HeadShowItem.prefab", Heads.GetVisibleHeads(), Heads.AllHeads.Count,
            Decorations.headItemView, (cell, row) => cell.Init(row));
        await FillPanel(DecorationType.frame, frameContent, "FrameShowItem.prefab", Heads.GetVisibleHeadFrames(), Heads.AllHeadFrames.Count,
            Decorations.frameItemView, (cell, row) => cell.Init(row));
        await FillPanel(DecorationType.skin, skinContent, "SkinShowItem.prefab", skins.GetVisibleSkins(), skins.AllSkins?.Count ?? 0,
            Decorations.skinItemView, (cell, row) => cell.Init(row));
        await FillPanel(DecorationType.pet, petContent, "PetsItem.prefab", Player.Pets.Value.petItems.Keys.Select(PetOf).OfType<Pets_Data>(), pets.Count,
            Decorations.PetItemView, (cell, row) => cell.setPetData(row));
    }

    /// <summary>New things come first, the latest of them before the others.</summary>
    private async Task FillPanel<TCell, TRow>(DecorationType type, Node grid, string template, IEnumerable<TRow> owned, int all, List<TCell> cells,
        Action<TCell, TRow> show) where TCell : Component where TRow : BaseExcelData
    {
        var tile = await ResourceManager.LoadAsync<Template>(template);
        var place = await ResourceManager.LoadAsync<Template>("FreePlace.prefab");
        // The window may have gone during the loading. Leaving before the list is cleared keeps
        // the shared tiles of a newer window intact.
        if (tile == null || place == null || Gone)
            return;
        // From here to the end nothing is awaited, so if two fills overlap, the later one replaces
        // the earlier one's tiles as a whole, and list and grid stay in step.
        cells.Clear();
        // The child with a HeadFbShowItem is not made from an owned row, so it survives each fill
        // and is not among the cells. The copy is needed because destroying changes the children.
        foreach (var old in grid.Children.Where(child => child.Get<HeadFbShowItem>() == null).ToList())
            old.DestroyNow();
        var isNew = owned.ToLookup(row => Wardrobe.IsNew(type, row.ID));
        // If A, B, C and D are owned in that order and B and D are new, the grid shows D, B, A, C.
        foreach (var row in isNew[true].Reverse().Concat(isNew[false]))
        {
            var cell = tile.Make<TCell>(grid);
            show(cell, row);
            cells.Add(cell);
        }
        // With 4 owned of 40 there are 11 blanks, up to 15 places; with 4 owned of 9 there are 5,
        // as no more can be won; with 20 owned there are none.
        for (int i = cells.Count; i < Math.Min(all, Places); i++)
            place.Make(grid);
    }

    private void RefreshMarks()
    {
        // Titles can run out while their tiles are on show. Such a tile leaves the shared list as
        // well as the grid, so that nothing reading the list meets a destroyed tile.
        var lost = Decorations.titleItemView.FindAll(cell => cell.itemData is { } title && !TitleData.titleDic.ContainsKey(title.id));
        foreach (var cell in lost)
        {
            Decorations.titleItemView.Remove(cell);
            cell.Node.Destroy();
        }
        foreach (var cell in Node.AllBelow<DecorationCell>())
            cell.RefreshStatus();
    }

    /// <summary>
    /// Reaches the title tiles made so far; those still loading are not touched by the call.
    /// </summary>
    private void SetTitleEffect(bool on) => Decorations.titleItemView.ForEach(cell => cell.SetTitleEffectState(on));
}
