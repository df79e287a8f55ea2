using static Tovel.Game.AdManager;

namespace Tovel.Game;

/// <summary>The round is announced, and its first question can be read.</summary>
public sealed class Trivia_PVEEnterAnimationState : TriviaNightState
{
    private const float Seconds = 4.5f;

    protected override bool Busy => true;

    public override bool CheckCondition() => false;

    public override void Enter()
    {
        base.Enter();
        Game.GetEntity<Trivia_ChoiceQuestionPanel>().Show();
        Machine.After(Seconds, () =>
        {
            Game.GameState = TriviaGameSate.playing;
            OnCompleted();
        });
    }
}

/// <summary>Questions are asked and answered. A round that is over goes on by itself.</summary>
public sealed class Trivia_PVEPlayingState : TriviaNightState
{
    public override void Enter()
    {
        base.Enter();
        if (Game.GameState == TriviaGameSate.resurgence)
        {
            Game.GameState = TriviaGameSate.playing;
            Game.GetEntity<Trivia_ChoiceQuestionPanel>().Resurgence();
        }
        OnCompleted();
    }
}

/// <summary>After a wrong answer: the way back into the round, as often as the row allows it.</summary>
public sealed class Trivia_PVEFailState : TriviaNightState
{
    protected override bool Busy => true;

    public override bool CheckCondition() => false;

    public override void Enter()
    {
        base.Enter();
        if (Game.failTimes >= Game.MaxResurgence)
        {
            Lose();
            return;
        }
        Game.failTimes++;
        Action<TriviaRevival> answered = OnResurgence;
        bool mayWatch = Game.GameTempData.VideoResurgenceTimes < Game.MaxVideoResurgence;
        UIManager.OpenUIAsync("TriviaPlayOnDialog.prefab", null, answered, Trivia_PVEGameManager.Night.CurConfig!.resurgencePrice, mayWatch);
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
        if (way == TriviaRevival.Video)
            Game.GameTempData.VideoResurgenceTimes++;
        Game.GameState = TriviaGameSate.resurgence;
        OnCompleted();
    }

    private void Lose() => AppEngine.SAdManager.ShowInterstitialByCondition(InterstitialCallPlace.TriviaFail, _ =>
    {
        if (Game.Gone)
            return;
        Game.GameState = TriviaGameSate.lose;
        OnCompleted();
    }, "interstitial");
}

/// <summary>Shows how the round has ended, and rests until the player has seen it.</summary>
public sealed class Trivia_PVEExitAnimState : TriviaNightState
{
    private const float Seconds = 0.5f;

    protected override bool Busy => true;

    public override bool CheckCondition() => Game.GameState is TriviaGameSate.win or TriviaGameSate.lose;

    public override void Enter()
    {
        base.Enter();
        Game.GetEntity<TriviaGameFinishPanel>().Show();
        Machine.After(Seconds, () =>
        {
            Game.BanClick(false);
            OnCompleted();
        });
    }
}
