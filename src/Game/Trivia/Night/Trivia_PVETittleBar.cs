/*
 * Handles the back button and Escape through onBackPressed, which returns true once the press has
 * been dealt with; during a round it opens the exit dialog, whose two callbacks resume or leave
 * the round.
 */
using GameBase;

namespace Tovel.Game;

/// <summary>The way out of a round; Escape also leaves the entrance and the board.</summary>
public sealed class Trivia_PVETittleBar : GameEntity<Trivia_PVEGameManager>
{
    public void ClickBack()
    {
        PlaySound("btn_normal.wav");
        onBackPressed();
    }

    public bool onBackPressed()
    {
        if (Game.BanClickPanel.Active)
            return true;
        if (Game.GetEntity<TriviaGameStartPanel>() is { Live: true } front)
        {
            front.BackAction();
            return true;
        }
        // SetQuestions hides this node in the guided first round, so back does not open the exit
        // dialog there.
        if (!GameManager.StateMachine.IsInPlayingState || !Node.Active)
            return false;
        GameManager.StateMachine.TriggerEvent(BaseFSM.Event_Popup);
        Action goOn = () => GameManager.StateMachine.TriggerEvent(BaseFSM.Event_PopupClose);
        Action leave = Leave;
        UIManager.OpenUIAsync("TriviaExitDialog.prefab", null, goOn, leave);
        return true;
    }

    protected override void WhenCreated() => KeyEventManager.AddBackPressListener(KeyEventManager.Priority.low, onBackPressed);

    protected override void WhenDestroyed() => KeyEventManager.RemoveBackPressListener(KeyEventManager.Priority.low, onBackPressed);

    private void Leave()
    {
        // The clock and the answers are stopped first, then the round is reported as left before
        // the machine returns to start.
        Game.GetEntity<Trivia_ChoiceQuestionPanel>().Quit();
        GameManager.Report(3);
        GameManager.StateMachine.TriggerEvent(Trivia_PVEFsmManager.Event_GoStart);
    }
}
