/*
 * Stages the start of a round: the player's head pops up, then the rivals' heads one by one while
 * the player count runs up. OnOpen hides the heads and the button and starts PlayAnimation, which
 * shows the button at its end; a tap on it opens the lake and closes this window.
 */
using Framework;

namespace Trivia;

/// <summary>The field gathers. Then a tap leads to the lake.</summary>
public sealed class TriviaMatchDialog : TriviaWindow
{
    private const string Pop = "tip_appear.wav";

    public Label totalCoinCountText = null!, playerCountText = null!;
    public Button maskButton = null!;

    /// <summary>Its children are the places for rivals' heads.</summary>
    public Node headParent = null!;

    public Template fakePlayerHeadPrefab = null!;
    public Node selfHeadParent = null!;
    public Particles uiParticle = null!;

    private List<FakePlayerHead> fakePlayerHeads = [];

    public override bool IsShowBanner => false;

    public override void OnOpen()
    {
        base.OnOpen();
        SoundMgr.PlayMusic(Music);
        totalCoinCountText.Text = $"{Quiz.TriviaRewardConfig.FinalRewardCoins:N0}";
        // Each child of headParent must carry a FakePlayerHead, since a missing one would fail in
        // the next line.
        fakePlayerHeads = [.. headParent.Children.Select(place => place.Get<FakePlayerHead>()!)];
        fakePlayerHeads.ForEach(head => head.Node.Active = false);
        // Hidden until the last head is in, so a tap can't cut the scene short.
        maskButton.Node.Active = false;
        ShowCount(0);
        StartRoutine(PlayAnimation());
    }

    public void OnMaskClick()
    {
        if (!ResponseClick)
            return;
        UIManager.OpenUIAsync("TriviaDialog.prefab");
        Close();
    }

    private IEnumerator PlayAnimation()
    {
        yield return Wait.Seconds(0.5f);
        var self = fakePlayerHeadPrefab.Make<FakePlayerHead>(selfHeadParent);
        self.SetSelf();
        self.SetSize();
        self.PlayBounceOutAnimation();
        PlaySound(Pop);
        yield return Wait.Seconds(0.3f);

        // Not waited for: the count runs for 1.5 s beside the heads, which come every 0.05 s, so
        // 30 heads would take just as long.
        PlayCountAddAnimation();
        // Made for this scene, one for each place; this window doesn't hand them to the quiz.
        var players = FakePlayerGenerator.GenerateFakePlayersLocal(fakePlayerHeads.Count);
        for (int i = fakePlayerHeads.Count - 1; i >= 0; i--)
        {
            // One sound for every fifth head: with 12 heads, at indexes 10, 5 and 0.
            if (i % 5 == 0)
                PlaySound(Pop);
            var head = fakePlayerHeads[i];
            head.Node.Active = true;
            // A letter in place of a number gives head 0.
            head.SetHead(int.TryParse(players[i].PlayerAvatarInfo, out int id) ? id : 0);
            head.PlayBounceOutAnimation();
            yield return Wait.Seconds(0.05f);
        }
        maskButton.Node.Active = true;
    }

    private void PlayCountAddAnimation() => new Sequence(this)
        .Append(Tween.Count(this, 0, Quiz.CurrentRoundInitialPlayerCount, 1.5f, ShowCount))
        .Append(playerCountText.Node.TweenScale(1.2f, 0.1f))
        .Call(() =>
        {
            uiParticle.Play();
            PlaySound("numerical_change.wav");
        })
        .Append(playerCountText.Node.TweenScale(1, 0.25f));

    private void ShowCount(int count) => playerCountText.Text = $"{count}/{Quiz.CurrentRoundInitialPlayerCount}";
}
