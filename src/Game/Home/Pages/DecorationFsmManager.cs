/*
 * Builds the decoration tab's machine from three passing or plain states and one guide state of
 * its own; the four fields are filled before the base's InitStateMachine runs, as in the other
 * tabs' machines.
 */
namespace Tovel.Game;

/// <summary>The machine of the tab of decorations, which can explain the titles.</summary>
public sealed class DecorationFsmManager : BaseThemeFsmManager
{
    public override void InitStateMachine()
    {
        start = CreateState<DecorationRootStartState>();
        idle = CreateState<DecorationRootIdleState>();
        guide = CreateState<DecorationRootGuideState>();
        message = CreateState<DecorationRootMessageState>();
        base.InitStateMachine();
    }
}

public sealed class DecorationRootStartState : PassingThemeState;

public sealed class DecorationRootIdleState : PassingThemeState;

public sealed class DecorationRootMessageState : BaseThemeMessageState;
