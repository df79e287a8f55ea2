using Framework;
using Tovel.Game;

namespace Game;

/// <summary>The older calendar of an event: all its days at once. No event opens it; the home screen's question goes on to its successor.</summary>
public sealed class CommonSignInRewardsUI : UIWindowBase
{
    private const int LongestTips = 12;

    public CommonSignInRewardItem[] m_rewardItemList = [];
    public Label daysLeft = null!;
    public Node rewardTips = null!;

    public override bool IsShowBanner => false;

    private static ChristmasSystem Events => SystemManager.ChristmasSystem;

    /// <summary>Opens the calendar when it is due, and says whether it did. The home screen waits for its closing.</summary>
    public static bool TryOpen(Action<UIWindowBase> onUIClosed) => CommonSignInRewardsUI2025.TryOpen(window => onUIClosed(window));

    public override void OnOpen()
    {
        base.OnOpen();
        SoundMgr.PlayMusic("jingle-bells-orchestra-127418.mp3");
        ChristmasSystem.NoteFirstDay();
        foreach (var (i, (cell, row)) in m_rewardItemList.Zip(Events.ChristmasSignInConfigs).Index())
            cell.InitReward(ChristmasSystem.FirstSignDate.Value.AddDays(i), row, this);
        CheckIsClaimed();
        AOEReport.SeasonSignInEvent(0, 1);
    }

    public void CheckIsClaimed()
    {
        int signed = Events.SignInRewardDic.Count;
        daysLeft.Text = signed < ChristmasSystem.TotalDays ? $"{ChristmasSystem.TotalDays - signed} days to go" : "Rewards available";
        rewardTips.Active = !Events.IsSignedOn(ServerTime) || signed >= LongestTips
            || ServerTime >= ChristmasSystem.FirstSignDate.Value.AddDays(LongestTips - 1);
    }

    protected override void WhenDestroyed() => SoundMgr.PlayMusic("puzzlebgm.mp3");
}
