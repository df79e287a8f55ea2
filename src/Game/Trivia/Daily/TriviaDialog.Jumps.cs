/*
 * Plays out an answer on the lake: survivors arc to the next stone, the fallen drop into the lava
 * and the old stone sinks. PlayJumpAnimation is the way in and starts Play, which picks the
 * routine for a right or a wrong answer. Both routines lay out the heads with SetHeads, then move
 * them with FakePlayerMoveToNextPlatform and JumpToLava, which rely on each player's HeadDisplay
 * being set by then. The state after the answer is read from Quiz, the state before it from the
 * TriviaJumpAniParam.
 */
using System.Numerics;
using Framework;

namespace Trivia;

// What an answer did, as the player sees it. The quiz has moved on already, so nothing is lost when the window closes in the middle.
public sealed partial class TriviaDialog
{
    private const float JumpSeconds = 0.65f, FallSeconds = 0.5f, LongestWait = 0.35f, SinkSeconds = 0.7f;

    /// <summary>How far the middle of a jump lies above the straight way.</summary>
    private const float Lift = 150;

    public void PlayJumpAnimation(TriviaJumpAniParam? aniParam)
    {
        if (aniParam == null || !ResponseClick)
            return;
        Node.Active = true;
        mask.Active = true;
        // The button stays away while heads move. Play brings it back at the end, when the routine
        // has given it the text that fits the result.
        nextButton.Node.Active = false;
        ADMgr.HideBanner();
        StartRoutine(Play(aniParam));
    }

    private IEnumerator Play(TriviaJumpAniParam jump)
    {
        // With type None neither branch runs, and the mask and the button are simply put back.
        if (jump.Type == JumpAniType.AddOneStep)
            yield return PlayAddOneStepAnimation(jump);
        else if (jump.Type == JumpAniType.Fail)
            yield return PlayFailAnimation(jump);
        mask.Active = false;
        nextButton.Node.Active = true;
    }

    private IEnumerator PlayAddOneStepAnimation(TriviaJumpAniParam jump)
    {
        // The quiz has counted the right answer already, so the stone being left is step - 1: at
        // step 3 the heads go from platforms[2] to platforms[3]. Step must be at least 1 here.
        int step = Step;
        TriviaPlatform left = platforms[step - 1], next = platforms[step];
        inProgress.Active = true;
        failed.Active = false;
        infoText.Text = Quiz.CurrentStatus == TriviaStatus.Success
            ? "Congratulations! You competed the challenge!" : "Congratulations! You advanced to next step!";
        LiftReward(next);
        List<FakePlayerInfo> survivors = [.. Quiz.GetFakePlayerInfos()];
        // The fallen start on the old stone beside the survivors, so they too have a head for
        // JumpToLava to drop.
        yield return SetHeads(left, [.. survivors, .. jump.PlayerDie]);

        next.Carry();
        PlaySound("jump.wav");
        // The player's own head jumps first and without delay; the crowd follows once it has
        // landed.
        yield return MoveInParabola(left.SelfHeadDisplay!, next.SelfHeadParent.LayoutPosition, 0);
        yield return FakePlayerMoveToNextPlatform(survivors, next, left.SelfHeadDisplay);
        yield return JumpToLava(left, [.. jump.PlayerDie.Select(player => player.HeadDisplay!)]);

        left.PlaySinkAnimation();
        // The counters run one after the other, each from its value before the answer to the
        // present one.
        yield return InfoAnimation(progressText, progressParticle, SetProgress, jump.ProgressBeforeStep, step);
        yield return InfoAnimation(remainingPlayerCountText, remainingPlayerParticle, SetRemainingPlayerCount,
            jump.RemainingPlayersBeforeStep, Quiz.RemainingPlayers);

        if (Quiz.CurrentStatus == TriviaStatus.Success)
        {
            UIManager.OpenUIAsync("TriviaFinalRewardDialog.prefab");
            nextButtonText.Text = LeaveText;
        }
        else if (Quiz.CurrentStatus == TriviaStatus.AnswerRight)
        {
            // Claimed before the reward is seen to fly, so closing the window during the flight
            // loses nothing.
            Quiz.ClaimCurStepReward(Quiz.StepReward(step));
            yield return next.PlayRewardFlyUpAnimation();
            nextButtonText.Text = "Next";
        }
    }

    private IEnumerator PlayFailAnimation(TriviaJumpAniParam jump)
    {
        // A wrong answer leaves Step as it was, so the player still stands on Here while the
        // survivors go on to Step + 1: at step 2, from platforms[2] to platforms[3].
        TriviaPlatform left = Here, next = platforms[Step + 1];
        inProgress.Active = false;
        failed.Active = true;
        LiftReward(next);
        List<FakePlayerInfo> survivors = [.. Quiz.GetFakePlayerInfos()];
        yield return SetHeads(left, [.. survivors, .. jump.PlayerDie]);
        next.Carry();
        yield return FakePlayerMoveToNextPlatform(survivors, next);
        // The player's own head falls last in the list, and so takes the lava point and the water
        // effect after those of the rivals.
        yield return JumpToLava(left, [.. jump.PlayerDie.Select(player => player.HeadDisplay!), left.SelfHeadDisplay!]);
        left.PlaySinkAnimation();
        yield return Wait.Seconds(SinkSeconds);
        nextButtonText.Text = LeaveText;
    }

    // In front of the heads that come to stand there.
    private void LiftReward(TriviaPlatform platform) => platform.TriviaRewardItem?.Node.MoveTo(rewardTempRoot, keepPlace: true);

    private IEnumerator SetHeads(TriviaPlatform curPlatform, List<FakePlayerInfo> playerToShow)
    {
        crowd.DestroyChildren();
        platforms.ForEach(platform => platform.ClearAllHead());
        yield return null;
        curPlatform.SetFakeHeads(playerToShow);
        curPlatform.SetSelfHead();
        // Out of the stone and into the crowd, at the same place on screen, so that heads can
        // cross in front of the stones. They stay there until the next call clears the crowd.
        foreach (var head in curPlatform.Node.AllBelow<FakePlayerHead>())
            head.Node.MoveTo(crowd, keepPlace: true);
        yield return Wait.Seconds(0.5f);
    }

    private IEnumerator FakePlayerMoveToNextPlatform(List<FakePlayerInfo> fakePlayerAlive, TriviaPlatform nextPlatForm, FakePlayerHead? ownHead = null)
    {
        // Without survivors there is no jump and no sound, and the caller goes straight on.
        if (fakePlayerAlive.Count == 0)
            yield break;
        var points = nextPlatForm.GetFakePlayerHeadsPoints(fakePlayerAlive.Count);
        var all = new Sequence(this);
        // Shuffling the places before they are paired with the rivals changes who lands where each
        // time.
        points.Shuffle();
        // Whoever will stand further down comes to the front.
        foreach (var (player, point) in fakePlayerAlive.Zip(points).OrderByDescending(one => one.Second.Y))
        {
            player.HeadDisplay!.Node.ToFront();
            // Each rival waits a random time of up to 0.35 s and flies for 0.65 s, so the whole
            // crowd has landed after about 1 s.
            all.Insert(0, MoveInParabola(
                player.HeadDisplay, nextPlatForm.FakeHeadParent.ToLayout(point), LongestWait * CusRandom.Shared.NextSingle()));
        }
        // Must come after the loop, or the rivals brought forward there would cover the player's
        // own head.
        ownHead?.Node.ToFront();
        // Runs beside the jumps, with sounds at 0, 0.2 and 0.4 s.
        StartRoutine(PlayJumpSfx(3, 0.2f));
        yield return all;
    }

    private static IEnumerator PlayJumpSfx(int count, float interval)
    {
        for (int i = 0; i < count; i++)
        {
            PlaySound("jump.wav");
            yield return Wait.Seconds(interval);
        }
    }

    /// <summary>
    /// Heads, water effects and lava points are matched by index, so waterEffects and LavaPoints
    /// each need at least as many entries as there are falling heads, the player's own included.
    /// </summary>
    private IEnumerator JumpToLava(TriviaPlatform platform, List<FakePlayerHead> headToWater)
    {
        for (int i = 0; i < headToWater.Count; i++)
        {
            var head = headToWater[i];
            var effect = waterEffects[i];
            var place = platform.LavaPoints[i].LayoutPosition;
            head.DoRotateZ(CusRandom.Shared.Next(-15, 15), 0);
            // The fall takes 0 to 0.5 s and the sinking 0.4 to 0.7 s. Both scale targets are
            // worked out while the sequence is built, so the second returns the head to the size
            // it had before it swelled.
            new Sequence(this)
                .Append(head.Node.TweenArc(place, Lift, FallSeconds).Ease(Curve.InOutSine))
                .Insert(0.4f, head.Sink(0.3f))
                .Insert(0, head.Node.TweenScale(head.Node.Scale * 1.1f, 0.25f))
                .Insert(0.25f, head.Node.TweenScale(head.Node.Scale, 0.25f))
                .Then(() =>
                {
                    PlaySound("fall_water.wav");
                    // Switched off before it moves and then on again, so an effect left on by an
                    // earlier fall starts anew at the new place.
                    effect.Active = false;
                    effect.LayoutPosition = place;
                    effect.Active = true;
                });
        }
        // Shorter than the 0.7 s of a fall, so the caller lets the old stone sink while the heads
        // are still going under.
        yield return Wait.Seconds(0.5f);
    }

    private Sequence MoveInParabola(FakePlayerHead head, Vector2 endPoint, float delay) => new Sequence(this)
        .CallAt(delay, head.PlayJumpAnimation)
        .Insert(delay, head.Node.TweenArc(endPoint, Lift, JumpSeconds).Ease(Curve.InOutSine));

    /// <summary>
    /// Takes 0.8 s: the text grows for 0.25 s, counts for 0.3 s while it is large, and shrinks for
    /// 0.25 s. Particles and sound follow at the end.
    /// </summary>
    private Sequence InfoAnimation(Label text, Particles uiParticle, Action<int> setter, int startCount, int endCount) => new Sequence(this)
        .Append(text.Node.TweenScale(1.5f, 0.25f).Ease(Curve.InCirc))
        .Append(Tween.Count(this, startCount, endCount, 0.3f, setter))
        .Append(text.Node.TweenScale(1, 0.25f).Ease(Curve.InCirc))
        .Call(() =>
        {
            uiParticle.Play();
            PlaySound("numerical_change.wav");
        });
}
