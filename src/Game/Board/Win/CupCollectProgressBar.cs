/*
 * Fills the pass's slider and text from the count last shown to the present one, in step with
 * trophies that fly from up to three heaps. Show must run first: it reads the old count and sets
 * startCup and target, on which SetProgress relies. Fly then takes the heaps in turn, and for each
 * of them a delayed PlayProgressIncreaseAni raises the bar while its trophies are in the air. Past
 * the highest target, progress is counted inside the infinite box instead.
 */
namespace Tovel.Game;

/// <summary>The pass's progress on a win window: it starts where it stood before the win, and fills as the trophies fly in.</summary>
public sealed class CupCollectProgressBar : Component
{
    private const string Max = "MAX";
    private const int CupsInAFlight = 10;
    private const float FillDelay = 0.3f, FillSeconds = 0.5f;

    public Node cupImg = null!;
    public Slider slider = null!;
    public Label targetText = null!, progressText = null!;
    public Node newBoxFlag = null!;
    public CupCollectStartBar startBar = null!;
    public CupCollectStartBar? startBarMore, startBarExp;

    private int progress, target, curCup, startCup;
    private bool infiniteBox;
    private Tween? filling;

    private static IntSyncField Counter => Player.BattlePass;

    private static int BoxValue => Player.BattlePassData.Value.BoxValue;

    public void Show()
    {
        targetText.Node.Active = false;
        curCup = Counter.LastValue;
        infiniteBox = curCup >= Pass.GetMaxTarget();
        if (!infiniteBox)
        {
            // The counter is absolute and the bar relative: 120 cups with a last target of 100 and
            // a region of 50 show 20/50, a slider of 0.4. Both values must stand before
            // SetProgress divides by target.
            startCup = Pass.GetLastTarget(curCup);
            target = Pass.GetCurrentTargetRegion(curCup);
            SetProgress(curCup - startCup);
            if (target > 0)
                newBoxFlag.Active = curCup - startCup >= target;
        }
        else if (Pass.infiniteBox is { } box)
        {
            target = startCup = box.trophy;
            if (box.trophy < curCup - BoxValue)
                Write(Max, 1);
            else
                SetProgress(curCup - BoxValue);
        }
        else if (!Pass.Bp_WhetherOpen())
        {
            SetProgress(0);
        }
    }

    public void SetProgress(int p)
    {
        if (!Pass.Bp_WhetherOpen())
        {
            Write("Travel Pass Ends", 1);
            return;
        }
        progress = Math.Max(0, p);
        Write($"{progress}/{target}", (float)progress / target);
    }

    public void Fly(Action? callback) => FlyAll(callback).Forget();

    public void PlayProgressIncreaseAni(int value)
    {
        // The text MAX is itself the mark of a full bar that must not count again.
        if (progressText.Text == Max || Gone)
            return;
        filling?.Kill();
        int boxProgress = Counter.Value - BoxValue;
        // The infinite box ignores value and counts to what the counter holds beyond BoxValue, or
        // to startCup, there equal to target, if that is below 1. Otherwise curCup moves with each
        // step, so that a fill killed midway is taken up by the next where it stopped.
        filling = infiniteBox
            ? Tween.Count(Node, progress, boxProgress < 1 ? startCup : boxProgress, FillSeconds, SetProgress)
            : Tween.Count(Node, curCup, value, FillSeconds, cups => SetProgress((curCup = cups) - startCup));
        filling.Then(() => newBoxFlag.Active |= target > 0 && progress >= target);
    }

    /// <summary>Completes when all have landed.</summary>
    public async Task FlyMultiCups(Node from, Node to, int n)
    {
        var landed = new TaskCompletionSource();
        var launch = StartRoutine(CupFlight.Launch(Node, from, to, n, 1.5f, landed.SetResult));
        while (launch.Running)
            await Clock.Delay(0.1f);
        // Hidden in the middle, the bar never sends its last trophy.
        await Task.WhenAny(landed.Task, Clock.Delay(1));
    }

    private async Task FlyAll(Action? callback)
    {
        var more = startBarMore is { Node.Active: true } ? startBarMore : null;
        var exp = startBarExp is { Node.Active: true } ? startBarExp : null;
        int all = Counter.Value;
        int withoutRace = all - (exp == null ? 0 : WinWindow.ExpCup);

        // With all three heaps, a total of 130 that includes 20 for a hard level and 10 from a
        // race fills to 100, then 120, then 130.
        await FlyFrom(startBar, withoutRace - (more == null ? 0 : WinPrize.HardLevelBonus));
        await FlyFrom(more, withoutRace);
        await FlyFrom(exp, all);
        callback?.Invoke();
        Timer.Schedule(this, 0.7f, () => PlayProgressIncreaseAni(more is { Node.Active: true } ? all - WinPrize.HardLevelBonus : all));
        Counter.ResetLastValue();
    }

    private Task FlyFrom(CupCollectStartBar? heap, int upTo)
    {
        // Scheduled even without a heap, so the bar still reaches this stage's count.
        Timer.Schedule(this, FillDelay, () => PlayProgressIncreaseAni(upTo));
        if (heap == null)
            return Task.CompletedTask;
        heap.PlayReduceAni(1);
        return FlyMultiCups(heap.cupImg, cupImg, CupsInAFlight);
    }

    private void Write(string text, float share)
    {
        targetText.Text = curCup.ToString("N0");
        progressText.Text = text;
        slider.Value = share;
    }
}
