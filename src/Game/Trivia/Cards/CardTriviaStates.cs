using GameBase;
using static Tovel.Game.CardTriviaFsmManager;

namespace Tovel.Game;

/// <summary>A state of the card quiz.</summary>
public abstract class CardTriviaState : BaseFsmState<CardTriviaGameManager>
{
    protected CardTriviaGameRoundData Round => Game.TriviaRoundData;
}

/// <summary>A card is drawn.</summary>
public sealed class CardTriviaRollState : CardTriviaState
{
    public override void Enter()
    {
        base.Enter();
        Game.GetEntity<CardTriviaRollCardPanel>().Show();
    }
}

/// <summary>Between two questions: counts the right answer, or takes a new question after a revival.</summary>
public sealed class CardTriviaPrepareState : CardTriviaState
{
    public override void Enter()
    {
        base.Enter();
        var tasks = Game.GetEntity<CardTriviaTaskPanel>();
        if (Game.GameState == CardTriviaGameState.init)
            tasks.Show();
        else if (Game.GameState == CardTriviaGameState.playing)
            tasks.RefreshProgress();
        else
            tasks.ShowHearts();
        if (stateMachine.IsCurrentState(this))
            OnCompleted();
    }
}

/// <summary>A question is asked.</summary>
public sealed class CardTriviaPlayingState : CardTriviaState
{
    public override void Enter()
    {
        base.Enter();
        Game.GameState = CardTriviaGameState.playing;
        Game.GetEntity<CardTriviaQuestionPanel>().Show();
    }
}

/// <summary>After a wrong answer: a heart, coins or a video lead back, as often as the rules allow it.</summary>
public sealed class CardTriviaFailState : CardTriviaState
{
    public override bool CheckCondition() => false;

    public override void Enter()
    {
        base.Enter();
        Game.GameState = CardTriviaGameState.fail;
        if (++Round.FailTimes > Game.config.resurgenceMax)
        {
            Lose();
            return;
        }
        Action<TriviaRevival> answered = OnResurgence;
        string window = Round.heartCount > 0 ? "TriviaFreeResurrectionDialog.prefab" : "TriviaResurrectionDialog.prefab";
        UIManager.OpenUIAsync(window, null, answered, Game.config.resurgencePrice,
            Round.VideoResurgenceTimes < Game.config.adResurgenceMax, Round.heartCount);
    }

    private void OnResurgence(TriviaRevival way)
    {
        if (Game.Gone)
            return;
        if (way == TriviaRevival.None)
        {
            Lose();
            return;
        }
        if (way == TriviaRevival.Heart)
            Round.heartCount--;
        else if (way == TriviaRevival.Video)
            Round.VideoResurgenceTimes++;
        Game.GameState = CardTriviaGameState.resurgence;
        Game.FSM.TriggerEvent(Event_Prepare);
    }

    private void Lose()
    {
        Game.GameState = CardTriviaGameState.lose;
        Game.FSM.TriggerEvent(Event_Finish);
    }
}

/// <summary>All questions are answered, and a last card multiplies the prize.</summary>
public sealed class CardTriviaMultiplierState : CardTriviaState
{
    public override bool CheckCondition() => false;

    public override void Enter()
    {
        base.Enter();
        Game.GameState = CardTriviaGameState.win;
        Game.GetEntity<CardTriviaMultiplierPanel>().Show();
    }
}

/// <summary>The end of a round, and the way to the next.</summary>
public sealed class CardTriviaFinishState : CardTriviaState
{
    public override bool CheckCondition() => Game.GameState is CardTriviaGameState.win or CardTriviaGameState.lose;

    public override void Enter()
    {
        base.Enter();
        Game.GetEntity<CardTriviaFinishPanel>().Show();
    }
}
