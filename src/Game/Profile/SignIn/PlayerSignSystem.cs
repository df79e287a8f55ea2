namespace Tovel.Game;

/// <summary>One gift for each day of the server's clock. Sign-ins are counted, not dates: a missed day costs nothing.</summary>
public sealed class PlayerSignSystem : ISystem
{
    public const int WeekDays = 7;

    private const float LetterSeconds = 3;

    private PlayerSign? _playerSign;

    public int TodaySignIndex => TodayOf(Player.SignTimes.Value);

    public int TodaySignDayIndex => TodayOf(Player.SignDays.Value);

    /// <summary>The week, from 1.</summary>
    public int Round => Player.SignDays.Value / WeekDays + 1;

    public DateTime NextSignStartTime => LastSign.Date.AddDays(1);

    private static TimeHeart Time => AppEngine.STimeHeart;

    /// <summary>A date far ahead was noted while the clock stood wrong. It counts as yesterday, or there would be no gift until then.</summary>
    private static DateTime LastSign =>
        Player.LastSignDate.Date is var noted && noted - Time.ServerTime > TimeSpan.FromDays(1) ? Time.ServerTime.AddDays(-1) : noted;

    public override void InitSystem()
    {
        _playerSign = PreLoadManager.GetPreLoadConfig<PlayerSign>("PlayerSign_Sign.asset");
        base.InitSystem();
    }

    public bool IsCanSign() => IsSignUnlocked() && !IsTodaySignCompleted() && Time.ServerTime > LastSign;

    public bool IsSignUnlocked() => Player.ClassicLevel.Value > 0;

    public bool IsTodaySignCompleted() => Time.ServerTime.Date == LastSign.Date;

    /// <summary>The device's clock may be wrong: has the home screen look again when the server has told the time.</summary>
    public void DelayRefresh()
    {
        if (!Time.IsTimeReal)
            Time.OnTimeUpdate = Time.OnTimeUpdate - OnWebTimeGot + OnWebTimeGot;
    }

    /// <summary>The reward id of each day of this week, from 0.</summary>
    public Dictionary<int, string> GetCurSevenDayGift() =>
        Enumerable.Range(0, WeekDays).ToDictionary(day => day, day => GetSignGift((Round - 1) * WeekDays + day + 1));

    /// <summary>The reward id of a sign-in, by its number from 1.</summary>
    public string GetSignGift(int dayIndex) => RowOf(dayIndex)?.RewardId ?? "";

    public int GetSignGiftBox(int dayIndex) => RowOf(dayIndex)?.BoxStyle ?? 0;

    public string GetTodaySignRewardId() => GetSignGift(Player.SignTimes.Value + 1);

    /// <summary>Counts today's sign-in; false when there is none to take.</summary>
    public bool CompleteSign()
    {
        if (!IsCanSign())
            return false;
        Player.SignTimes.Value++;
        Player.SignDays.Value++;
        Player.LastSignDate.Date = Time.ServerTime;
        AppEngine.GetSystem<NotificationSystem>().SendNotification();
        return true;
    }

    /// <summary>
    /// Takes today's sign-in and grants its gift in one step, so that no end of the app can come between them.
    /// Answers the record for the reward window, or null when there is no sign-in to take.
    /// </summary>
    public CommonRewardData? Claim(string rewardId)
    {
        if (!CompleteSign())
            return null;
        DataManager.Inventory.RewardInventory(rewardId, InventoryData.GetRewards(rewardId), RewardLocation.sign, InventoryTrigger.none);
        // Some gifts bring a letter, once the server knows that they were taken.
        TimersManager.SetTimer(LetterSeconds, () => AppEngine.GetSystem<EmailSystem>().RequestEmailInfo());
        return new() { rewardId = rewardId, boxType = RewardBoxType.None, RewardSource = RewardLocation.sign, rewarded = true };
    }

    public void ResetLastSignDateForTest() => Player.LastSignDate.Date = DateTime.MinValue;

    public void SetSignTimesForTest(int times) => Player.SignTimes.Value = Player.SignDays.Value = times;

    private static void OnWebTimeGot()
    {
        Time.OnTimeUpdate -= OnWebTimeGot;
        HomeTabs.Refresh();
    }

    private int TodayOf(int taken) => taken > 0 && IsTodaySignCompleted() ? taken - 1 : taken;

    // Every week after the first has the second week's rows.
    private PlayerSign_Data? RowOf(int number)
    {
        int id = number <= WeekDays ? number : (number - 1) % WeekDays + WeekDays + 1;
        return _playerSign?.dataList.Find(row => row.ID == $"{id}");
    }
}
