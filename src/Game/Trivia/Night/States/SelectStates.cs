namespace Tovel.Game;

/// <summary>The board comes, row by row.</summary>
public sealed class Trivia_PVEToSelectState : TriviaNightState
{
    protected override bool Busy => true;

    public override bool CheckCondition() => false;

    public override void Enter()
    {
        base.Enter();
        bool waits = Machine.WaitsForCurtain;
        Machine.WaitsForCurtain = false;
        StartPanel.ShowSelect(waits, OnCompleted);
    }
}

/// <summary>Rests until a block has been chosen and its questions have arrived.</summary>
public sealed class Trivia_PVESelectState : TriviaNightState
{
    public override void Enter()
    {
        base.Enter();
        OnCompleted();
    }
}

/// <summary>Before the first round of all: a welcome, then a hand that points at a block.</summary>
public sealed class Trivia_PVEFirstSelectGuideState : TriviaNightState
{
    private const float WelcomeSeconds = 3;

    private int guideStep;

    public override bool CheckCondition() => guideStep >= 0 && Trivia_PVEGameManager.Night.GuideProcessEnable;

    public override void Enter()
    {
        base.Enter();
        if (guideStep++ == 0)
        {
            StartPanel.Welcome(true);
            Machine.After(WelcomeSeconds, () =>
            {
                StartPanel.Welcome(false);
                OnCompleted();
            });
            return;
        }
        guideStep = -1;
        StartPanel.PointAtBlock();
        OnCompleted();
    }
}
