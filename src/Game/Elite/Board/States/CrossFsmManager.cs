using VideZozadazor.Variable;

namespace Tovel.Game;

/// <summary>The course of a crossword of the shelf. One that was won before asks whether it is to be played again.</summary>
public sealed class CrossFsmManager : CrosswordFsmManager
{
    private const string Play = "play";

    /// <summary>Else the level is only looked at.</summary>
    public bool IsPlayed
    {
        get => GetData<VarBool>(Play, true);
        set => SetData<VarBool>(Play, value);
    }

    protected override void InstantiateState()
    {
        base.InstantiateState();
        state_createScene = CreateState<CrossCreatSceneState>();
        state_enterAni = CreateState<CrossEnterAnimationState>();
        state_preVideo = CreateState<CrossPreVideoState>();
        state_display = CreateState<CrossDisplayOnlyState>();
        state_exitAni = CreateState<CrossExitAnimState>();
        state_win = CreateState<CrossWinState>();
    }
}
