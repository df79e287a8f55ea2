namespace Trivia;

/// <summary>The rules of the daily quiz in three steps.</summary>
public sealed class TriviaHelpDialog : TriviaWindow
{
    public Label players = null!, coinText = null!;

    public override bool IsShowBanner => false;

    public override void OnOpen()
    {
        base.OnOpen();
        coinText.Text = $"{Quiz.TriviaRewardConfig.FinalRewardCoins:N0}";
        players.Text = $"Start with {Quiz.CurrentRoundInitialPlayerCount} players!";
    }
}
