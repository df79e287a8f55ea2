/*
 * Lays out the states of the quiz night and the links between them, and turns named events into
 * changes of state. OnInit builds the graph, from the scene through entrance, board and entry
 * animation to play and exit; it needs the popup and animation states that BaseFSM.Init creates
 * beforehand. TriggerEvent lets BaseFSM handle its own events first, then moves to the state that
 * the event stands for.
 */
using GameBase;

namespace Tovel.Game;

/// <summary>The course of the quiz night: entrance, board, round, and back.</summary>
public sealed class Trivia_PVEFsmManager : BaseFSM
{
    public const string Event_PlayFail = "PlayFail";
    public const string Event_GoStart = "GoStart";
    public const string Event_GoSelect = "GoSelect";
    /// <summary>
    /// GoEntrance enters the entrance state itself; ToEntrance enters toEntrance, which links on to
    /// it.
    /// </summary>
    public const string Event_GoEntrance = "GoEntrance";
    public const string Event_ToEntrance = "ToEntrance";
    public const string Event_GoPlay = "GoPlay";

    private BaseState start = null!, toEntrance = null!, entrance = null!, toSelect = null!, enterAni = null!;
    private BaseState playing = null!, fail = null!, exitAni = null!;

    /// <summary>The board comes by itself, and waits until the curtain has risen.</summary>
    public bool WaitsForCurtain { get; set; }

    public bool IsInPlayingState => currentState == playing;

    public override void OnInit()
    {
        var createScene = CreateState<Trivia_PVECreatSceneState>();
        start = CreateState<Trivia_PVEStartState>();
        toEntrance = CreateState<Trivia_PVEToEntranceState>();
        entrance = CreateState<Trivia_PVEEntranceState>();
        toSelect = CreateState<Trivia_PVEToSelectState>();
        // No event leads straight to select or firstSelectGuide, so they need no field; the links
        // below reach them.
        var select = CreateState<Trivia_PVESelectState>();
        var firstSelectGuide = CreateState<Trivia_PVEFirstSelectGuideState>();
        enterAni = CreateState<Trivia_PVEEnterAnimationState>();
        playing = CreateState<Trivia_PVEPlayingState>();
        fail = CreateState<Trivia_PVEFailState>();
        exitAni = CreateState<Trivia_PVEExitAnimState>();

        AddHeadState(createScene);
        LinkState(createScene, start);
        LinkState(start, toEntrance);
        LinkState(start, toSelect);
        LinkState(toEntrance, entrance);
        LinkState(entrance, toSelect);
        LinkState(toSelect, select);
        LinkState(select, firstSelectGuide);
        LinkState(firstSelectGuide, select);
        LinkState(select, enterAni);
        LinkState(enterAni, playing);
        LinkState(playing, popup);
        LinkState(playing, aniPlay);
        LinkState(playing, fail);
        LinkState(playing, exitAni);
        LinkState(popup, playing);
        LinkState(aniPlay, playing);
        // A failed round has two ways out: to the exit when it is lost, or back to playing after a
        // revival.
        LinkState(fail, exitAni);
        LinkState(fail, playing);
    }

    public override void TriggerEvent(string eventName)
    {
        base.TriggerEvent(eventName);
        switch (eventName)
        {
            case Event_PlayFail:
                ((Trivia_PVEGameManager)Game).GameState = TriviaGameSate.fail;
                // GameState is already fail when the fail state is entered.
                SafeChange(fail);
                break;
            case Event_GoPlay:
                SetState(enterAni, forceTo: true);
                break;
            case Event_GoEntrance:
                SetState(entrance, forceTo: true);
                break;
            case Event_GoSelect:
                SetState(toSelect, forceTo: true);
                break;
            case Event_GoStart:
                // Trivia_PVETittleBar.Leave raises this after the exit dialog has sent the machine
                // to popup, which links only to playing, so the jump to start has to be forced.
                SetState(start, forceTo: true);
                break;
            case Event_ToEntrance:
                SetState(toEntrance, forceTo: true);
                break;
        }
    }

    /// <summary>The round has been won or lost.</summary>
    public void EndGame() => SafeChange(exitAni);
}
