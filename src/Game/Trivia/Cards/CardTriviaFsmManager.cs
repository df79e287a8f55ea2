/*
 * Steers a round of the card quiz from the draw through prepare and playing, by way of fail or
 * multiplier, to finish and back to the draw. OnInit has to run first, because the state fields
 * are null until then. States and panels report what happened by an event name, and TriggerEvent
 * turns that name into a change of state.
 */
using GameBase;

namespace Tovel.Game;

/// <summary>The course of the card quiz.</summary>
public sealed class CardTriviaFsmManager : BaseFSM
{
    public const string Event_PlayFail = "PlayFail";
    public const string Event_Finish = "Finish";
    public const string Event_Prepare = "Prepare";
    public const string Event_ContinuePlay = "ContinuePlay";
    public const string Event_ShowMultiplier = "ShowMultiplier";

    private BaseState roll = null!, prepare = null!, playing = null!, fail = null!, multiplier = null!, finish = null!;

    public bool IsInPlayingState => currentState == playing;

    public override void OnInit()
    {
        roll = CreateState<CardTriviaRollState>();
        prepare = CreateState<CardTriviaPrepareState>();
        playing = CreateState<CardTriviaPlayingState>();
        fail = CreateState<CardTriviaFailState>();
        multiplier = CreateState<CardTriviaMultiplierState>();
        finish = CreateState<CardTriviaFinishState>();

        AddHeadState(roll);
        LinkState(roll, prepare);
        LinkState(prepare, playing);
        LinkState(prepare, multiplier);
        LinkState(playing, prepare);
        LinkState(playing, fail);
        LinkState(playing, popup);
        LinkState(popup, playing);
        LinkState(fail, prepare);
        LinkState(fail, finish);
        LinkState(multiplier, finish);
        LinkState(finish, roll);
    }

    public override void TriggerEvent(string eventName)
    {
        base.TriggerEvent(eventName);
        var next = eventName switch
        {
            Event_Prepare => prepare,
            Event_PlayFail => fail,
            Event_ShowMultiplier => multiplier,
            Event_Finish => finish,
            Event_ContinuePlay => roll,
            _ => null,
        };
        // An unknown name leaves next null, and no change is made here. The fail and multiplier
        // states answer false to CheckCondition, yet are reached from here by name, with the
        // change forced.
        if (next != null)
            SafeChange(next, forceTo: true);
    }
}
