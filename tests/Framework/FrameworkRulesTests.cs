/*
 * Calls the state machine, event bus, timer, task pool, text helpers, version check and random
 * draws directly, in the test runner's own process and without a Driver. Step and Job only record
 * what the machine and the pool do to them, so a test compares their flags and counters
 * afterwards. The tests share no objects; each builds what it needs, and time passes only through
 * the seconds handed to an update.
 */
using Scripts.Utility;

namespace Tovel.Tests;

/// <summary>Rules of the framework that need no running game.</summary>
public class FrameworkRulesTests
{
    sealed class Step : BaseState
    {
        /// <summary>
        /// Open is the answer to the machine's condition check. Instant completes the state inside
        /// Enter, so that one call can carry the machine through several states.
        /// </summary>
        public bool Open = true, Instant = true;
        public int Entered;

        public override bool CheckCondition() => Open;

        public override void Enter()
        {
            base.Enter();
            Entered++;
            if (Instant)
                Complete();
        }
    }

    sealed class Job : ITask
    {
        public bool Started, Stopped;

        public void Start() => Started = true;

        public void Stop() => Stopped = true;

        public void Update(float elapseSeconds) { }
    }

    [Fact]
    public void A_machine_waits_at_a_closed_successor_and_ignores_states_that_it_has_left()
    {
        var machine = new CommQueueStateMachine();
        var (first, second, third) = (machine.CreateState<Step>("a"), machine.CreateState<Step>("b"), machine.CreateState<Step>("c"));
        (second.Open, third.Instant) = (false, false);
        Array.ForEach([first, second, third], machine.AddQueueState);
        var ends = 0;
        machine.OnLastStateCompleted(() => ends++);

        // The first state completes on entry, but the closed second one holds the machine there,
        // and no end is reported.
        machine.StartRun();
        Assert.Equal((first, 0), (machine.currentState, ends));

        second.Open = true;
        machine.SetTrigger("");
        machine.Next();
        // This state has completed before. Completing it again must not push the machine past the
        // third state, which waits because it isn't Instant.
        first.Complete();
        Assert.Equal((third, 0), (machine.currentState, ends));

        machine.TriggerEvent(StateMachine.Event_CompleteCurState);
        Assert.Equal((1, 1, 1, 1), (first.Entered, second.Entered, third.Entered, ends));
    }

    [Fact]
    public void The_bus_calls_the_chain_as_it_stood_and_refuses_other_arguments()
    {
        var bus = new EventController();
        var heard = "";
        // Declared before it is assigned, because the lambda has to name itself to remove itself.
        Action? once = null;
        once = () =>
        {
            heard += "a";
            bus.RemoveEventListener("e", once!);
        };
        bus.AddEventListener("e", once);
        // It throws between the two others; "b" is still heard, so a failing listener neither ends
        // the chain nor reaches the caller.
        bus.AddEventListener("e", new Action(() => throw new InvalidOperationException()));
        bus.AddEventListener("e", () => { heard += "b"; });

        // The first round gives "a" and "b", though "a" removes itself while the chain runs; the
        // second gives only "b".
        for (var i = 0; i < 2; i++)
            bus.TriggerEvent("e", 0, (Action handler, int _) => handler());

        Assert.Equal("abb", heard);
        Assert.Throws<EventException>(() => bus.AddEventListener("e", (int _) => { }));
        Assert.Throws<EventException>(() => bus.TriggerEvent("e", 0, (Action<int> handler, int value) => handler(value)));
    }

    /// <summary>
    /// In the second row one frame of 3.5 seconds covers three intervals. The calls still owed must
    /// come in the short frames after it: a timer that dropped the surplus would reach only two,
    /// one there and one in the last frame.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 1, new[] { 0.25f, 0.25f, 0.25f, 0.25f })]
    [InlineData(1f, 3, new[] { 3.5f, 0.01f, 0.01f, 0.01f, 5f })]
    public void A_timer_makes_all_its_calls_and_at_most_one_a_frame(float interval, uint loops, float[] frames)
    {
        uint calls = 0;
        var timer = new VideZozadazor.Timer(interval, loops, () => calls++);
        // TakeWhile asks before each frame, so a finished timer gets no further update.
        foreach (var frame in frames.TakeWhile(_ => !timer.IsFinished))
        {
            var before = calls;
            timer.UpdateTimer(frame);
            Assert.InRange(calls - before, 0u, 1u);
        }
        Assert.Equal((loops, true), (calls, timer.IsFinished));
    }

    [Fact]
    public void A_task_pool_starts_five_and_then_one_an_update()
    {
        var pool = new TaskPool<Job>();
        var jobs = Enumerable.Range(0, 7).Select(_ => new Job()).ToList();
        jobs.ForEach(pool.AddTask);
        pool.RemoveTask(jobs[0]);
        pool.RemoveTask(jobs[1]);
        // Jobs 0 to 4 started on being added. Removing two frees places but starts nothing by
        // itself, so the count stays at five.
        Assert.Equal(5, jobs.Count(job => job.Started));

        // Two places are free, yet one update starts only job 5. Clearing then stops that one and
        // drops job 6, which never ran, without a Stop.
        pool.Update(0);
        pool.ClearAllTask();
        Assert.Equal((true, true, false, false), (jobs[5].Started, jobs[5].Stopped, jobs[6].Started, jobs[6].Stopped));
    }

    [Fact]
    public void Texts_and_numbers_take_their_forms()
    {
        (object Expected, object Actual)[] cases =
        [
            ("3,7", string.Join(',', CommUtil.GetWordSplit("3,4,5"))),
            ("5", string.Join(',', CommUtil.GetWordSplit("5"))),
            ("", string.Join(',', CommUtil.GetWordSplit("5,,3"))),
            ("", string.Join(',', CommUtil.GetWordSplit("0"))),
            ("1.0K", CommUtil.ShortNum(1000)),
            ("1.9M", CommUtil.ShortNum(1_999_999)),
            ("SEPT", CommUtil.GetAbbreviatedMonthName(9)),
            ("1d:1h", new CountDownTime(90061).ToDoubleDigitString()),
            ("1:01:01", new CountDownTime(3661).ToString()),
            ("123:00:00", XUtils.GetFormatTime(123 * 3600)),
            ("10K", XUtils.GetFormatFans(10049)),
            ("12.3K", XUtils.GetFormatFans(12345)),
            ("1000K", XUtils.GetFormatFans(999_999)),
            (199, XUtils.ParseCent("1.99")),
            (700, XUtils.ParseCent("free", 7)),
            ((1, 0), (XUtils.DivideRound(5, 10), XUtils.DivideRound(4, 10))),
            ((4, 7, 18), (XUtils.GetWordRightNumber(6), XUtils.GetWordRightNumber(10), XUtils.GetWordRightNumber(18))),
            ("E", XUtils.GetCellTip("APPLE", "APPLY", 0, 3)),
            (XUtils.TimeStampToUTCDateTime(1_800_000_000), XUtils.TimeStampToUTCDateTime(1_800_000_000_000)),
            ("01/02/2027 15:04:05", StoredText.Of(new DateTime(2027, 1, 2, 15, 4, 5))),
            ("ü", StringCompressUtils.DecompressString(StringCompressUtils.CompressString("ü"))),
        ];
        // Assert.All checks every row before it reports, so one run shows all wrong forms. Note
        // that ShortNum cuts off (1,999,999 gives 1.9M) while GetFormatFans rounds (999,999 gives
        // 1000K).
        Assert.All(cases, pair => Assert.Equal(pair.Expected, pair.Actual));
    }

    /// <summary>
    /// The rows fit a game at 4.11.1. Parts compare as numbers, so 4.9.9 is lower; an additional
    /// ".0" counts as higher; unreadable text forces nothing.
    /// </summary>
    [Theory]
    [InlineData("4.11.2", true)]
    [InlineData("4.11.1.0", true)]
    [InlineData("4.11.1", false)]
    [InlineData("4.9.9", false)]
    [InlineData("soon", false)]
    [InlineData("", false)]
    public void Only_a_higher_version_forces_an_update(string required, bool forced) =>
        Assert.Equal(forced, GameInitLoadBar.NeedsForcedUpdate(required));

    [Fact]
    public void A_draw_says_nothing_about_the_next()
    {
        var follows = new int[6, 6];
        // C# evaluates the indices from left to right, so the row is the previous draw and the
        // column the new one.
        for (int i = 0, last = 0; i < 36000; i++)
            follows[last, last = CusRandom.RandomInt(6)]++;
        // 36,000 draws over 36 pairs give about 1,000 each, with a standard deviation near 31, so
        // chance alone hardly ever leaves these bounds.
        Assert.All(follows.Cast<int>(), count => Assert.InRange(count, 800, 1200));

        // Only index 2 has weight. Once drawn it is out, and the second draw answers -1.
        Assert.Equal([2, -1], new CusRandom().AddWeight(0).AddWeight(0).AddWeight(5).StartWeightRandom(2));
    }
}
