using static Tovel.Game.BoardShortcuts;

namespace Tovel.Game;

/// <summary>The wheel of topics. The day's two are drawn already; its arrow goes round and stops at one after the other.</summary>
public sealed class DailyChallengeWindow : UIWindowBase
{
    public const string Template = "DailyChallengeWheelDialog.prefab";

    private const int Segments = 6;
    private const float Angle = 360 / Segments, SecondsATurn = 0.6f, Pause = 0.5f;

    /// <summary>The segment of each category, by its id; they go round against the clock from the top.</summary>
    private static readonly int[] SegmentOf = [-1, 4, 3, 5, 2, 0, 1];

    public Label todayDayText = null!, todayMonthText = null!;

    /// <summary>The segments, which flash as the arrow passes them.</summary>
    public Animator[] wheel = [];

    public Node runArrow = null!;
    public Button PlayButton = null!;

    /// <summary>Where the cards of the two topics are laid.</summary>
    public Node[] content = [];

    private readonly List<int> rotedIndex = [];
    private int currentIndex = -1;
    private bool running;

    private static DailySystem Daily => AppEngine.GetSystem<DailySystem>();

    public override void OnOpen()
    {
        base.OnOpen();
        PlayButton.Node.Withhold();
        (todayDayText.Text, todayMonthText.Text) = ($"{ServerTime:dd}", CommUtil.GetAbbreviatedMonthName(ServerTime.Month));
        Daily.CreateTodayLevelCategory(OnDrawn);
    }

    public void ClickPlay()
    {
        if (!ResponseClick)
            return;
        Close();
        Daily.PlayDailyGame();
        BQReport.LoglevelPass(0, 3, "", "", 0, 0, "", "DailyThemeword", -1, null);
    }

    protected override void WhenStepped(float seconds)
    {
        int index = (int)(TurnOf(runArrow) / Angle);
        if (!running || index == currentIndex)
            return;
        currentIndex = index;
        if (rotedIndex.Contains(index))
            return;
        wheel[index].Play("flash");
        PlaySound("Daily_wheel_run.wav");
    }

    private static float TurnOf(Node arrow) => (arrow.Turn % 360 + 360) % 360;

    private void OnDrawn(bool drawn)
    {
        if (Gone)
            return;
        if (drawn && Daily.GetTodayLevelCategory() is [var first, var second, ..])
            StartRoutine(Show(first, second));
        else
            UIManager.OpenUIAsync("NetConnectFailDialog.prefab", null, new ConstDelegate.NetErrorCallBack(_ => CloseFromAnyPhase()));
    }

    private IEnumerator Show(int first, int second)
    {
        yield return Spin(first, turns: 3);
        yield return Spin(second, turns: 1);
        yield return Wait.Seconds(Pause);
        PlayButton.Node.Offer(0.2f);
    }

    /// <summary>Goes round clockwise so many times, and on to a place well inside the segment.</summary>
    private IEnumerator Spin(int category, int turns)
    {
        int segment = SegmentOf[category];
        runArrow.Turn = TurnOf(runArrow);
        float target = Chance.Next(-350, -310) + segment * Angle - turns * 360;
        float seconds = (runArrow.Turn - target) / 360 * SecondsATurn;
        yield return Wait.Seconds(Pause);
        running = true;
        yield return runArrow.TweenTurn(target, seconds).Ease(Curve.InOutSine);
        running = false;

        wheel[segment].Play("finish");
        PlaySound("Daily_wheel_onepart.wav");
        var slot = content[rotedIndex.Count];
        rotedIndex.Add(segment);
        Load<Template>($"Block_{AppEngine.GetSystem<WordCategorySystem>().GetCategoryName(category)}.prefab", block => block?.Make(slot));
    }
}
