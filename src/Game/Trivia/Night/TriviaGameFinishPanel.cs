/*
 * Settles a finished round and leads out of it. Show works out the reward and puts it into the
 * inventory at once, so a claim only plays the flight of coins and moves on. With no reward the
 * panel leaves by itself after three seconds, or earlier on a skip. Both ways end in GoToEntrance,
 * except after the first round of all, whose claim leaves the quiz night through the start panel.
 */
using GameBase;
using static Tovel.Game.AdManager;

namespace Tovel.Game;

/// <summary>How a round has ended. A won one pays the coins of its block, and the first one of all pays in any case.</summary>
public sealed class TriviaGameFinishPanel : GameEntity<Trivia_PVEGameManager>
{
    private const float LoseSeconds = 3, LeaveSeconds = 1;

    public Animator ani = null!;
    public Label heading = null!, words = null!, rewardCountText = null!;
    public Node rewardUI = null!, claim = null!, loseSkipBtn = null!, joy = null!;
    public Figure host = null!;

    private InventoryInfo? baseReward;

    private TriviaGameStartPanel StartPanel => Game.GetEntity<TriviaGameStartPanel>();

    public void Show()
    {
        bool win = GameManager.GameState == TriviaGameSate.win;
        // A win takes the block's reward, a lost first round the consolation, any other defeat
        // null. From here on null means that nothing is paid, and it picks the texts, buttons,
        // sound and animation.
        baseReward = win ? GameManager.Reward : GameManager.GameTempData.FirstGuideLevel ? GameManager.GuideLoseReward : null;
        GameManager.Report(win ? 4 : 5);
        Game.GetEntity<TriviaGameLoading>().Show();
        AppEngine.SSoundManager.BgmRest(3);
        PlaySound(baseReward == null ? "trivia_lose.wav" : "trivia_win.wav");

        Node.Active = true;
        var round = GameManager.GameTempData;
        heading.Text = win ? "You win!" : baseReward == null ? "So close!" : "Well played!";
        // The missed question is taken off: at index 4 of 10 this reads "3 of 10".
        words.Text = win ? $"All {round.questionCount} questions right"
            : baseReward == null ? $"{round.currentQuestionIndex - 1} of {round.questionCount} questions right" : "A little something for your first night";
        rewardUI.Active = claim.Active = baseReward != null;
        loseSkipBtn.Active = baseReward == null;
        joy.Active = win;
        rewardCountText.Text = $"x{baseReward?.count}";
        // It is the player's from now on; the claim only makes it fly.
        if (baseReward is { } reward)
        {
            DataManager.Inventory.RewardInventory("", reward.type, reward.count, RewardLocation.TriviaNight, InventoryTrigger.none);
            Store.Flush();
        }
        ani.Play(baseReward == null ? "lose" : "win");
        host.Play(baseReward == null ? "idle" : "cheer");
        After(LoseSeconds, () =>
        {
            Game.GetEntity<Trivia_ChoiceQuestionPanel>().Quit();
            if (baseReward == null)
                LoseAniEnd();
        });
    }

    /// <summary>Nobody has to watch a defeat to its end.</summary>
    public void OnClickSkip() => LoseAniEnd();

    public void OnClickClaim()
    {
        // Hidden first, so that a second tap can't start another flight.
        claim.Active = false;
        bool first = GameManager.GameTempData.FirstGuideLevel;
        FlyRewardView.instance?.FlyManyCoinTogether(baseReward!.count, rewardUI.WorldPosition, null, first ? null : AfterClaim);
        if (first)
            Tween.Call(this, LeaveSeconds, StartPanel.BackAction);
    }

    private void AfterClaim()
    {
        if (Gone)
            return;
        GoToEntrance();
        AppEngine.SAdManager.ShowInterstitialByCondition(InterstitialCallPlace.TriviaGetReward, null, "interstitial");
    }

    private void LoseAniEnd()
    {
        // Skip and timer both come here. Whichever is first hides the node, and the other then
        // does nothing.
        if (Node.Active)
            GoToEntrance();
    }

    private void GoToEntrance()
    {
        Game.GetEntity<Trivia_ChoiceQuestionPanel>().Quit();
        Node.Active = false;
        GameManager.StateMachine.TriggerEvent(Trivia_PVEFsmManager.Event_GoEntrance);
    }
}
