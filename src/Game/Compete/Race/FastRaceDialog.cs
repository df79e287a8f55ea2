namespace Tovel.Game;

/// <summary>The race's rank list. Since it was last closed the player's line may have a way to climb. Its argument is called when it closes.</summary>
public sealed class FastRaceDialog : UIWindowBase
{
    public const string Window = "WeekRankListDialog.prefab";

    public Label TextTime = null!, rankText = null!;
    public Node loadingObj = null!, noInternet = null!;
    public RankBoard Board = null!;

    private int currentRank;

    public override bool IsShowBanner => false;

    private static FastRacePlaySystem Race => AppEngine.GetSystem<FastRacePlaySystem>();

    /// <summary>Where a tap on any of the race's signs leads: without a star yet, to what the race is about.</summary>
    public static string WindowNow => DataManager.FastRaceData.Score < 1 ? FastRaceHelpDialog.Window : Window;

    public override void OnOpen()
    {
        base.OnOpen();
        rankText.Text = "";
        Race.TimeAction += ShowTime;
        Ask();
    }

    public void Ask()
    {
        ShowOnly(loadingObj);
        Race.GetRankList(GetRankList);
    }

    public void GetRankList(RanListInfo? list)
    {
        if (Gone)
            return;
        if (list == null)
        {
            ShowOnly(noInternet);
            return;
        }
        var rows = list.rankingList.ConvertAll(RankRow.Of);
        currentRank = rows.Find(row => row.IsOwn)?.Rank ?? 0;
        rankText.Text = currentRank > 0 ? $"You are number {currentRank}" : "";
        if (currentRank > 0)
            Race.playerRank = currentRank;
        ShowOnly(Board.Node);
        Board.Show(rows, DataManager.ProcessData.oldRank);
        Race.RefreshEnterButton();
    }

    public override void OnClose()
    {
        base.OnClose();
        Race.TimeAction -= ShowTime;
        DataManager.ProcessData.oldRank = currentRank;
        Arg<Action>(0)?.Invoke();
    }

    public void ClickPlay()
    {
        if (!ResponseClick)
            return;
        Close();
        HomeTabs.PlayNextLevel();
    }

    private void ShowTime(string time, string hours, string minutes, string seconds) =>
        TextTime.Text = time == CupWeeklyPlaySystem.Finished ? time : $"Ends in {time}";

    private void ShowOnly(Node part)
    {
        foreach (var one in new[] { Board.Node, loadingObj, noInternet })
            one.Active = one == part;
    }
}
