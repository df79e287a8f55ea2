namespace Tovel.Game;

/// <summary>A volume: its levels, its stars, and the three rewards that these lead to. Stars won since the last look fly in one by one.</summary>
public sealed class HappinessSelectDialog : UIWindowBase
{
    public const string Window = "HappinessSelectLevelDialog.prefab";

    private const float FirstStarAfter = 0.7f, StarSeconds = 0.3f, StarLift = 180;

    /// <summary>How full the bar is where it reaches each reward.</summary>
    private static readonly float[] imagetargets = [0.305f, 0.633f, 1];

    public EliteTicketBar eliteTicketBar = null!;
    public Label currentStars = null!, tittleText = null!, volume = null!, solved = null!, hint = null!;
    public Slider progressSlider = null!;

    /// <summary>The marks of the rewards that are reached, of those that are not, and the stars that each asks for.</summary>
    public Node[] rights = [], locks = [];
    public Label[] targets = [];

    public HappinessDialogItem[] rewardItems = [];
    public HappinessItem[] Items = [];
    public TitleItem _titleItem = null!;

    /// <summary>Keeps touches away while a level is opened.</summary>
    public Node banclickMask = null!;

    public Node bigStar = null!;
    public Template flyingStar = null!;
    public Label playText = null!;
    public Panel book = null!;
    public Picture cover = null!;

    private int[] starTargets = [];
    private bool first = true;
    private Tween? filling;

    public EliteWorld_Data config { get; private set; } = new();

    private static EliteSystem Elite => AppEngine.GetSystem<EliteSystem>();
    private static ProcessData Shown => DataManager.ProcessData;

    private ElitePref Progress => EliteSystem.Progress.GetElitePref(config.id);

    /// <summary>The level of the main button.</summary>
    private HappinessItem? Next => Items.ElementAtOrDefault(Progress.NextLevel);

    public override void OnOpen()
    {
        base.OnOpen();
        starTargets = Elite.Targets;
        config = Elite.GetCurrentWorld() ?? config;
        foreach (var (tier, target) in targets.Index())
            target.Text = $"{starTargets[tier]}";
        foreach (var (index, item) in Items.Index())
            item.SetDialog(this, index, config);
        foreach (var (tier, item) in rewardItems.Index())
            item.Init(this, tier);
        Dress();
        RefreshUI();
        first = false;
        ShowItems();
        CrashReporter.Log("HappinessSelectDialog OnOpen");
    }

    /// <summary>A window in front ends the flight of the stars, so all of them count at once.</summary>
    public override void OnHide()
    {
        base.OnHide();
        SetStars(Elite.GetCurrentStar(), 0);
    }

    public override void OnClose()
    {
        CrashReporter.Log("HappinessSelectDialog OnClose");
        base.OnClose();
    }

    public override void CloseByBackPress() => CloseClick();

    /// <summary>Back to the shelf. Who waits for this window now waits for that one.</summary>
    public void CloseClick()
    {
        if (!ResponseClick || banclickMask.Active)
            return;
        var waiting = m_CloseCallback;
        m_CloseCallback = null;
        Close();
        UIManager.OpenUIAsync(EliteEnter.Window, OpenType.Stack, waiting);
    }

    /// <summary>Goes on with the next level, or after the last one with another book.</summary>
    public void PlayNext()
    {
        if (Next is { } level)
            level.Click();
        else
            CloseClick();
    }

    public void BanClick(bool canclisk) => banclickMask.Active = canclisk;

    public void RefreshUI()
    {
        int stars = Elite.GetCurrentStar(), old = Shown.GetEliteOldStar(config.id);
        SetStars(old < 0 ? stars : old, 0);
        if (old >= 0 && old != stars)
            StartRoutine(DoStarAdd(old, stars));
        Shown.SetEliteOldStar(config.id, stars);
        tittleText.Text = config.name;
        _titleItem.Show(config.rewardTittle, -1);
    }

    public void ShowItems()
    {
        string now = Progress.levelStatus, old = Shown.GetEliteOldAnimStatus(config.id);
        foreach (var (index, item) in Items.Index().Take(now.Length))
            item.SetStatus(LevelLook(old.Length > index ? old[index] : now[index], now[index]));
        Shown.SetEliteOldAnimStatus(config.id, now);
    }

    public void SetStars(int stars, float druation)
    {
        currentStars.Text = $"{stars}";
        filling?.Kill();
        filling = null;
        if (druation > 0)
            filling = Tween.Value(progressSlider, progressSlider.Value, GetTargetFloat(stars), druation, share => progressSlider.Value = share);
        else
            progressSlider.Value = GetTargetFloat(stars);
        for (int tier = 0; tier < starTargets.Length; tier++)
            SetRewardStatus(tier, stars >= starTargets[tier]);
    }

    public float GetTargetFloat(int stars)
    {
        if (stars < 1)
            return 0;
        int from = 0;
        float share = 0;
        foreach (var (target, reached) in starTargets.Zip(imagetargets))
        {
            if (stars < target)
                return share + (stars - from) / (float)(target - from) * (reached - share);
            (from, share) = (target, reached);
        }
        return 1;
    }

    public void SetRewardStatus(int index, bool can)
    {
        rights[index].Active = can;
        locks[index].Active = !can;
        if (first)
            rewardItems[index].FirstSetStatus(can);
        else
            rewardItems[index].SetAnimStatus(can);
    }

    private static int LevelLook(char old, char now) => (old, now) switch
    {
        (ElitePref.Passed, _) => HappinessItem.WasPassed,
        (_, ElitePref.Passed) => HappinessItem.JustPassed,
        (ElitePref.Unlocked, _) or (_, ElitePref.Unlocked) => HappinessItem.Open,
        _ => HappinessItem.Locked,
    };

    private void Dress()
    {
        volume.Text = $"Vol.{config.id}";
        book.Hue = config.Hue;
        EngineCommUtil.LoadTitle(config.img, art => cover.Art = art ?? cover.Art);
        int passed = Progress.levelStatus.Count(level => level == ElitePref.Passed);
        solved.Text = $"{passed} of {Progress.levelStatus.Length} solved";
        playText.Text = Next == null ? "More books" : $"Level {Progress.NextLevel + 1}";
        Next?.Light();
        hint.Text = Progress.IsFinished ? "Every crossword solved" : "A ticket opens a locked level";
    }

    /// <summary>Each star leaves the level that was won last, and counts when it lands.</summary>
    private IEnumerator DoStarAdd(int old, int newstar)
    {
        yield return Wait.Seconds(FirstStarAfter);
        while (old < newstar)
        {
            old++;
            var star = flyingStar.Make(Node);
            star.LayoutPosition = Items[Math.Clamp(Elite.currentLevelID - 1, 0, Items.Length - 1)].Node.LayoutBox.Middle;
            yield return star.TweenArc(bigStar.LayoutBox.Middle, StarLift, StarSeconds).Ease(Curve.InOutQuad);
            star.Destroy();
            SetStars(old, StarSeconds);
        }
    }
}
