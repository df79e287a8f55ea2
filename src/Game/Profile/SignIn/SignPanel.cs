/*
 * Shows this week's chests and claims today's gift without a tap. OnOpen lays out the strip;
 * EnterAnim then plays the entrance, scrolls to today and calls Claim. If Claim grants a gift, the
 * reward window opens with TurnTheDay as its callback, which moves the strip on by a day. Both
 * outcomes end by showing the continue button.
 */
namespace Tovel.Game;

/// <summary>
/// The older sign-in: a strip of chests that takes today's gift by itself. Its optional arguments are whether the
/// continue button waits for the gift, and an action to run when it closes.
/// </summary>
public sealed class SignPanel : UIWindowBase
{
    private const int TodaysPlace = 4;
    private const float CoinSeconds = 3;

    public SignItem[] items = [];
    public ScrollView strip = null!;
    public Node beforeTitle = null!, afterTitle = null!, continueButton = null!, coinBar = null!;

    private int today;

    private static PlayerSignSystem Sign => AppEngine.GetSystem<PlayerSignSystem>();

    public override void OnOpen()
    {
        base.OnOpen();
        int firstDay = (Sign.Round - 1) * PlayerSignSystem.WeekDays;
        // The place within the strip, from 0: after 9 sign-ins firstDay is 7 and today is 2. Once
        // a week's seventh gift is taken, Round has moved on and this is -1, hence the
        // ElementAtOrDefault lookups.
        today = Sign.TodaySignIndex - firstDay;
        foreach (var (place, item) in items.Index())
            item.Init(firstDay + place, Sign.TodaySignIndex, Sign.GetSignGiftBox(firstDay + place + 1));
        beforeTitle.Active = true;
        afterTitle.Active = false;
        continueButton.Active = !Arg<bool>(0);
    }

    public override void OnClose()
    {
        base.OnClose();
        Arg<Action>(1)?.Invoke();
    }

    public override IEnumerator EnterAnim(params object[] objs)
    {
        anim?.Play("show");
        yield return Wait.EndOfFrame;
        // Puts today's chest where the fifth one stands unscrolled, as far as the strip's range
        // allows.
        if (items.ElementAtOrDefault(today) is { } item)
            strip.Position = Math.Clamp(item.Node.LocalPosition.X - items[TodaysPlace].Node.LocalPosition.X, 0, strip.Range);
        yield return Wait.Seconds(1.5f);
        OpenSuccess();

        // Read before Claim, which raises SignTimes; afterwards this would give the next day's
        // chest.
        var box = Sign.GetSignGiftBox(Player.SignTimes.Value + 1) == 1 ? RewardBoxType.SignBox2 : RewardBoxType.SignBox1;
        if (Sign.Claim(Sign.GetTodaySignRewardId()) is not { } gift)
        {
            continueButton.Active = true;
            yield break;
        }
        gift.boxType = box;
        UIManager.OpenUIAsync("CommonRewardDialog.prefab", OpenType.Over, _ => StartRoutine(TurnTheDay()), null, null, gift);
    }

    private IEnumerator TurnTheDay()
    {
        coinBar.Active = true;
        After(CoinSeconds, () => coinBar.Active = false);
        beforeTitle.Active = false;
        afterTitle.Active = true;
        yield return Wait.Seconds(1.8f);
        items.ElementAtOrDefault(today)?.GoYesterday();
        yield return Wait.Seconds(1.9f);
        if (items.ElementAtOrDefault(today + 1) is { } next)
        {
            next.GoToday();
            yield return Wait.Seconds(1);
        }
        continueButton.Active = true;
    }
}
