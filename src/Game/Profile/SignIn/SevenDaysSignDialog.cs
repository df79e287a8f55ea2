namespace Tovel.Game;

/// <summary>The week of sign-in gifts. Its argument is the action to run once today's gift has been seen.</summary>
public sealed class SevenDaysSignDialog : UIWindowBase
{
    public SevenDaysSignItem[] items = [];

    private Action? closeCallback;
    private string todayRewardId = "";
    private bool clicked;

    private static PlayerSignSystem Sign => AppEngine.GetSystem<PlayerSignSystem>();

    public override void OnOpen()
    {
        canClose = false;
        base.OnOpen();
        closeCallback = Arg<Action>(0);
        var sevenDaysRewardId = Sign.GetCurSevenDayGift();
        int todayIndex = Sign.TodaySignDayIndex % PlayerSignSystem.WeekDays;
        todayRewardId = sevenDaysRewardId[todayIndex];
        foreach (var item in items)
            item.Init(todayIndex, sevenDaysRewardId[item.index - 1]);
    }

    public void OnClick() => Claim("DAILY REWARD");

    /// <summary>For the window's button and today's cell alike, so that together they claim once.</summary>
    public void Claim(string title)
    {
        if (clicked || !ResponseClick)
            return;
        clicked = true;
        if (Sign.Claim(todayRewardId) is { } gift)
        {
            gift.Tittle = title;
            gift.callback = closeCallback;
            UIManager.OpenUIAsync("CommonRewardDialog.prefab", OpenType.Replace, null, gift);
            Close();
        }
        else
        {
            UIManager.CloseUIWindow(this, callback: (_, _) => closeCallback?.Invoke());
        }
    }
}
