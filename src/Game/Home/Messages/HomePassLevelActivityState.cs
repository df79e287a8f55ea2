/*
 * Runs when the token count has changed or a gift is within reach; one run either shows the
 * progress at the entrance or, without a change or an entrance, hands out gifts.
 */
using Scripts_Game.Managers;

namespace Tovel.Game;

/// <summary>Shows the tokens that levels have brought, and hands out the gifts that they reach, one window after another.</summary>
public sealed class HomePassLevelActivityState : HomeState
{
    private static PassLevelActivitySystem Tokens => AppEngine.GetSystem<PassLevelActivitySystem>();

    public override bool CheckCondition() => Player.PassLevelActivityToken.IsChanged || Tokens.IsReachClaimNode();

    public override void Leave()
    {
        // Without this IsChanged would stay true and the state would be due again.
        Player.PassLevelActivityToken.ResetLastValue();
        fsm.BanClick(false);
        base.Leave();
    }

    protected override void Run()
    {
        fsm.BanClick(true);
        if (Player.PassLevelActivityToken.IsChanged && HomeRoot.GetHomeUi<PassLevelActivityEnter>() is { } entrance)
            entrance.ShowProgress(OnCompleted);
        else
            HandOut();
    }

    /// <summary>
    /// Passes itself as the callback, so it repeats until no node can be claimed.
    /// </summary>
    private void HandOut()
    {
        if (Tokens.IsReachClaimNode())
            PassLevelActivityEnter.HandOut(Tokens.GetCanClaimNode()!, HandOut);
        else
            OnCompleted();
    }
}
