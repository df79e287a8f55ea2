namespace Tovel.Game;

/// <summary>The course of one word: that of every board. One that is solved already passes straight to its end.</summary>
public sealed class OneWordFsmManager : BaseFSMManager
{
    public override void OnInit()
    {
        base.OnInit();
        LinkState(state_playing, state_win);
    }

    protected override void InstantiateState()
    {
        base.InstantiateState();
        state_enterAni = CreateState<OneWordEnterAniState>();
        state_exitAni = CreateState<OneWordExitAniState>();
        state_win = CreateState<OneWordWinState>();
    }
}

/// <summary>One row needs no long look.</summary>
public sealed class OneWordEnterAniState : BaseEnterAnimationState
{
    protected override IEnumerator EnterAnim()
    {
        yield return Wait.Seconds(0.5f);
        GameManager.GetEntity<BaseSkillManager>()?.Appear();
        OnCompleted();
    }
}

/// <summary>The word is solved: shows what it has brought.</summary>
public sealed class OneWordExitAniState : BaseExitAnimState
{
    private OneVuvuRevuManager Game => (OneVuvuRevuManager)GameManager;

    public override bool CheckCondition() => !Game.Board.IsCompleted && base.CheckCondition();

    protected override IEnumerator ExitAnim()
    {
        yield return Wait.Seconds(1.5f);
        PlaySound("flash_unlock_lion.wav");
        yield return Wait.Seconds(0.4f);
        var level = Game.GetLevel();
        UIManager.OpenUIAsync(OneWordRewardDialog.Template, OpenType.Stack, _ => OnCompleted(), null, null,
            $"{level.RewardId}", level.Answer.Length, OneWordRewardDialog.Granted);
    }
}

/// <summary>Nothing is left but to wait for the next word.</summary>
public sealed class OneWordWinState : BaseWinState
{
    private OneWordCellManager Board => ((OneVuvuRevuManager)GameManager).Board;

    public override bool CheckCondition() => Board.IsCompleted;

    public override void Enter()
    {
        base.Enter();
        Board.ShowComplete();
    }
}
