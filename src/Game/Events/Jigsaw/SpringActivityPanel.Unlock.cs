/*
 * Plays the show for one uncovered piece as a coroutine. PlayUnlockAnim runs a light over the
 * covered pieces, lifts the chosen cover and waits while Rise shows each reward; after a picture's
 * last piece, ShowWords writes its text and the page turns. IsAnimPlaying is set from beginning to
 * end, and the rest of the panel goes by it to refuse clicks and page turns.
 */
using System.Numerics;
using Framework;

namespace Tovel.Game;

// How a piece is uncovered. All of it is show: the piece and its reward are booked before it begins.
public sealed partial class SpringActivityPanel
{
    private const float StepSeconds = 0.1f, BlinkSeconds = 0.3f, ChosenSeconds = 1.5f, RewardSeconds = 1, RiseSeconds = 2, RiseHeight = 100;
    private const float WriteSeconds = 3.5f, LightAfter = 5, LightSeconds = 4;

    /// <summary>What lay under the piece, on its way up.</summary>
    public Node RewardBee = null!, RewardCoin = null!, RewardEffect = null!;

    public Node BlockParticle = null!;

    /// <summary>The light at the pen that writes the words of a finished picture.</summary>
    public Template penLight = null!;

    private IEnumerator PlayUnlockAnim(int unlockIndex, List<InventoryInfo> items)
    {
        IsAnimPlaying = true;
        var page = Page;
        // Taken before Uncover, while the chosen piece is still covered on screen though already
        // uncovered in the data. Both its index and the test for a last piece depend on that.
        var locked = page.LockedBlocks;
        page.selectRoot.Node.Active = true;
        page.selectRoot.Node.Alpha = 1;
        // Once round all that are covered, and on to the one that was chosen.
        int steps = locked.IndexOf(unlockIndex) + locked.Count + 1;
        // With pieces 2, 5 and 7 covered and 5 chosen there are 1 + 3 + 1 = 5 steps, and the light
        // goes 2, 5, 7, 2, 5.
        for (int step = 0; step < steps; step++)
        {
            page.Select(locked[step % locked.Count]);
            SoundMgr.PlaySFX("single_flash.wav");
            yield return Wait.Seconds(StepSeconds);
        }

        SoundMgr.PlaySFX("flicker.wav");
        // The blinking isn't awaited; the wait after it gives it time.
        Tween.Value(page.selectRoot, 1, 0, BlinkSeconds, alpha => page.selectRoot.Node.Alpha = alpha).Repeat(5, backAndForth: true);
        yield return Wait.Seconds(ChosenSeconds);
        page.selectRoot.Node.Active = false;
        page.Uncover(unlockIndex);
        // After a last piece this already draws the page as completed and shows its words, so they
        // are hidden again below until ShowWords writes them.
        UpdateUI(CurPage);
        bool finished = locked.Count == 1;
        if (finished)
            page.Words.Active = false;
        foreach (var effect in new[] { BlockParticle, RewardBee, RewardCoin, RewardEffect })
            effect.LayoutPosition = page.selectRoot.Node.LayoutPosition;
        // Switched off and on so that the effect starts anew, as it stays active after the piece
        // before.
        BlockParticle.Active = false;
        BlockParticle.Active = true;
        SoundMgr.PlaySFX("break.wav");

        foreach (var item in items)
        {
            if (item.type is InventoryType.Coin or InventoryType.Bee)
                yield return Rise(item.type == InventoryType.Coin ? RewardCoin : RewardBee, item.count);
        }
        if (finished)
            yield return ShowWords(page);
        // Has to come before OnNextPage, because TurnTo refuses while it is set. After the last
        // picture TurnTo finds no further page and does nothing.
        IsAnimPlaying = false;
        if (finished)
            OnNextPage();
    }

    private IEnumerator Rise(Node reward, int count)
    {
        reward.Below<Label>()!.Text = $"+{count}";
        reward.Alpha = 1;
        reward.Active = RewardEffect.Active = true;
        yield return Wait.Seconds(RewardSeconds);
        SoundMgr.PlaySFX("flash_2.wav");
        reward.TweenAlpha(0, RiseSeconds);
        yield return reward.TweenOffset(reward.Offset + new Vector2(0, RiseHeight), RiseSeconds);
        reward.Active = RewardEffect.Active = false;
    }

    private IEnumerator ShowWords(PictureContent page)
    {
        PictureCompleteEffect.Active = page.Words.Active = true;
        var pen = penLight.Make(page.des.Node);
        page.DesEffect.PlayTextEffectWithDuration(WriteSeconds, pen);
        // Counted from the start of the writing, which takes 3.5 seconds, so the pen stays for
        // another 1.5 before it goes.
        yield return Wait.Seconds(LightAfter);
        pen.Destroy();
        LightObj.Active = true;
        SoundMgr.PlaySFX("finishpuzzle.wav");
        yield return Wait.Seconds(LightSeconds);
        LightObj.Active = false;
    }
}
