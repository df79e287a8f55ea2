namespace Tovel.Game;

/// <summary>The machine of a tab without start effects or guides, which shows only the messages that all tabs know.</summary>
public abstract class PlainThemeFsmManager : BaseThemeFsmManager
{
    public override void InitStateMachine()
    {
        start = CreateState<PassingThemeState>("start");
        idle = CreateState<PassingThemeState>("idle");
        guide = CreateState<NoGuideState>();
        message = CreateState<BaseThemeMessageState>();
        base.InitStateMachine();
    }
}

public sealed class ShopFsmManager : PlainThemeFsmManager;

public sealed class RankFsmManager : PlainThemeFsmManager;
