using Framework;

namespace Tovel.Game;

/// <summary>The bar that shows the pass on the home tab and on the win window: its progress, its time, and a waiting reward.</summary>
public sealed class BattlePass : BaseHomeUI
{
    public const string Window = "TriviaPassDialog.prefab";

    private const string StateEvent = "BattlePassState";

    public Enter_Location bP_Location;

    /// <summary>The hues of the bar: a running season, a waiting reward, a finished season.</summary>
    public string[] progressList = ["sky", "sun", "grey"];
    public Node getRewardObj = null!;
    public Slider progressSlidler = null!;
    public Label progressText = null!;

    private float offsetTimes;

    /// <summary>What a tap does on the win window.</summary>
    public Action? EventOnClick { get; set; }

    public BP_Stage stage { get; private set; }

    public override void OnShow()
    {
        base.OnShow();
        EventDispatcher.AddEventListener(StateEvent, InitUI);
        InitUI();
    }

    public override void OnHidden()
    {
        base.OnHidden();
        EventDispatcher.RemoveEventListener(StateEvent, InitUI);
    }

    public void InitUI()
    {
        if (Pass.isInit)
            Pass.InitData();
        stage = WorkOutStage();
        Node.Active = stage != BP_Stage.Hide;
        getRewardObj.Active = stage == BP_Stage.CanGetReward;
        switch (stage)
        {
            case BP_Stage.Opening when Progress() is { } share:
                // The ends of the bar lie under its two pictures.
                Fill(0, share * 0.66f + 0.17f);
                break;
            case BP_Stage.CanGetReward:
                Fill(1, 1);
                break;
            case BP_Stage.CountDown:
                progressText.Text = "FINISHED";
                Fill(2, 1);
                break;
        }
    }

    public void ClickBox()
    {
        if (bP_Location == Enter_Location.Win)
            EventOnClick?.Invoke();
        else if (stage == BP_Stage.CountDown)
            root.OpenFeature("BattlePassCountDown.prefab");
        else if (stage != BP_Stage.Hide)
            root.OpenFeature(Window, stage == BP_Stage.CanGetReward);
    }

    protected override void WhenStepped(float seconds)
    {
        if (stage != BP_Stage.Opening || (offsetTimes += seconds) < 1)
            return;
        offsetTimes = 0;
        if (!ShowTimeLeft())
            Pass.AskForNextSeason();
    }

    /// <summary>The share of the way to the next reward or endless box; null when nothing is left to reach.</summary>
    private static float? Progress()
    {
        int trophies = Player.BattlePass.Value;
        if (trophies < Pass.GetMaxTarget())
        {
            int from = Pass.GetLastTarget(trophies);
            return (float)(trophies - from) / Math.Max(1, Pass.GetCurTarget(trophies) - from);
        }

        return Pass.infiniteBox is { } box ? (float?)Pass.BoxProgress / Math.Max(1, box.trophy) : null;
    }

    private BP_Stage WorkOutStage()
    {
        if (Pass.config?.data?.init is not { } season || !Pass.isInit || !Pass.UnlockLevel())
            return BP_Stage.Hide;
        if (!Pass.Bp_WhetherOpen())
            return (season.type == 1 && Pass.IsOutofDeadine()) || !Player.BattlePassIsOpened.Value ? BP_Stage.Hide : BP_Stage.CountDown;

        if (!Player.BattlePassIsOpened.Value)
            Player.BattlePassIsOpened.Value = true;
        ShowTimeLeft();
        return Pass.NextClaim != null || Pass.BoxIsFull ? BP_Stage.CanGetReward : BP_Stage.Opening;
    }

    /// <summary>False when the season has run out.</summary>
    private bool ShowTimeLeft()
    {
        if (Pass.config?.data?.init is not { } season)
            return true;
        long left = season.showTime - AppEngine.STimeHeart.CurTimeStamp;
        progressText.Text = left < 0 ? "FINISHED" : new CountDownTime((int)left).ToDoubleDigitString();
        return left >= 0;
    }

    private void Fill(int look, float share)
    {
        progressSlidler.Fill!.Get<Panel>()!.Hue = progressList[look];
        progressSlidler.Value = share;
    }
}
