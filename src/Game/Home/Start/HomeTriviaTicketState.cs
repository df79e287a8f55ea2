namespace Tovel.Game;

/// <summary>Flies a newly won trivia ticket to its place.</summary>
public sealed class HomeTriviaTicketState : HomeState
{
    protected override void Run()
    {
        var tickets = Player.TriviaTicket;
        if (Const.AutoPlay || tickets.Value <= tickets.LastValue)
        {
            OnCompleted();
            return;
        }

        tickets.ResetLastValue();
        HomeThemeRoot._HomeAnimatorController.FlyTriviaTicket(OnCompleted);
    }
}
