/*
 * Asks the weekly or the lifetime system for its list, turns the answer into rows with
 * RankRow.Standings and hands them to the RankBoard. Each Refresh takes a new number from asked
 * and passes it along with the question; Show and ShowNoConnection compare it before they touch
 * the view. ShowOnly switches between the board, the loading sign, the lack of a connection and
 * the wait for a weekly period.
 */
namespace Tovel.Game;

/// <summary>The list of the week and that of all time, and the switch between them. The Rank tab shows it, and so does the rank window.</summary>
public sealed class RankLists : Component
{
    public Toggle weekToggle = null!, lifeToggle = null!;
    public Label Heading = null!, timeText = null!;
    public Node timeObj = null!, loading = null!, noInternet = null!, comingObj = null!;
    public RankBoard Board = null!;

    /// <summary>Counts the questions, so that an answer that comes after a switch is dropped.</summary>
    private int asked;

    private static CupWeeklyPlaySystem Weekly => AppEngine.GetSystem<CupWeeklyPlaySystem>();

    private static CupLifePlaySystem Lifetime => AppEngine.GetSystem<CupLifePlaySystem>();

    /// <summary>Shows the chosen list as it is now.</summary>
    public void Refresh()
    {
        asked++;
        bool week = weekToggle.On;
        Heading.Text = week ? "Weekly cup" : "All time";
        timeObj.Active = week;
        ShowOnly(loading);
        if (week)
            ShowWeekly(asked);
        else
            ShowLifetime(asked);
    }

    public void OnToggleClick(bool on)
    {
        if (!on)
            return;
        PlaySound("btn_home.wav");
        Refresh();
    }

    protected override void WhenEnabled()
    {
        Weekly.TimeAction += ShowTime;
        ShowTime(Weekly.TimeLeft);
        Refresh();
    }

    protected override void WhenDisabled() => Weekly.TimeAction -= ShowTime;

    /// <summary>
    /// Runs at each TimeAction, but reloads only while comingObj is up. Refresh hides that, so
    /// later ticks change just the text.
    /// </summary>
    private void ShowTime(string time)
    {
        timeText.Text = time == CupWeeklyPlaySystem.Finished ? time : $"Ends in {time}";
        // The week's answer came after its list was asked for, or a new week has begun.
        if (comingObj.Active && Weekly.HasPeriod)
            Refresh();
    }

    private void ShowWeekly(int question)
    {
        // Without a period there is nothing to ask for yet. ShowTime calls Refresh once HasPeriod
        // has become true.
        if (!Weekly.HasPeriod)
        {
            ShowOnly(comingObj);
            Weekly.LoadConfig();
            return;
        }

        Weekly.GetRankList(answer =>
        {
            // A failed answer falls back on the last list received; only without one is the lack
            // of a connection shown.
            if ((answer ?? Weekly.lastWeeklyInfo) is not { } list)
            {
                ShowNoConnection(question);
                return;
            }
            var rows = RankRow.Standings(list.rankingList.Select(RankRow.Of), Player.cupMonScore.Value, list.myRank);
            // Rewards go by rank, so they can be set only after Standings has numbered the rows
            // anew.
            foreach (var row in rows)
                row.Reward = Weekly.GetRewardInfo(row.Rank) is { } tier ? new((InventoryType)tier.rewardId, tier.rewardNum) : null;
            int place = rows.Find(row => row.IsOwn)!.Rank;
            if (Show(question, rows, DataManager.CupWeeklyData.SeenPlace))
            {
                // Stored only after the board has used the old place, and only if the list was
                // shown. With 40 seen before and 25 now, the line climbs to 25 and 25 is kept; a
                // dropped answer leaves 40 for the next time.
                DataManager.CupWeeklyData.SeenPlace = place;
                GameAnalyze.LogRankClick($"{place}", "", "-1", "1");
            }
        });
    }

    private void ShowLifetime(int question) => Lifetime.GetRankList(answer =>
    {
        if ((answer ?? Lifetime._lifeRanList)?.data is not { } list)
        {
            ShowNoConnection(question);
            return;
        }
        // The 0 means no earlier place, so the board never climbs here.
        if (Show(question, RankRow.Standings(list.rankList.Select(RankRow.Of), Player.Cup.Value, list.myRank), 0))
            GameAnalyze.LogRankClick("-1", "-1", $"{list.myRank}", "2");
    });

    private bool Show(int question, List<RankRow> rows, int placeBefore)
    {
        // If the week was question 5 and a switch made asked 6, the answer to 5 ends here, and the
        // false keeps the caller from logging it.
        if (question != asked || !Live)
            return false;
        ShowOnly(Board.Node);
        Board.Show(rows, placeBefore);
        return true;
    }

    private void ShowNoConnection(int question)
    {
        if (question == asked && !Gone)
            ShowOnly(noInternet);
    }

    private void ShowOnly(Node part)
    {
        // A further part must be added to this array, or it would stay visible beside the others.
        foreach (var one in new[] { Board.Node, loading, noInternet, comingObj })
            one.Active = one == part;
    }
}
