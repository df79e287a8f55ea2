namespace Tovel.Game;

/// <summary>The race's button at home and on the win window: its time, and the player's place, which counts down to a better one.</summary>
public sealed class FastRaceGameButton : BaseEntranceBtn
{
    private const float CountSeconds = 1;

    public enum Enter_Location { Home, Win }

    public Enter_Location enter_Location;
    public Label? timeText, rankText;

    /// <summary>The frame of the place, which is hidden while there is none.</summary>
    public Node? rankSign;

    private int shown = -1;
    private bool listens;

    /// <summary>What a tap does on the win window.</summary>
    public Action? EventOnClick { get; set; }

    private static FastRacePlaySystem Race => AppEngine.GetSystem<FastRacePlaySystem>();

    public override void OnEnter()
    {
        base.OnEnter();
        Refresh();
    }

    public override void Refresh()
    {
        if (!listens)
        {
            listens = true;
            Race.TimeAction += ShowTime;
            EventDispatcher.AddEventListener(GlobalEvents.NewRoomEnter, ShowMyRank);
            EventDispatcher.AddEventListener(GlobalEvents.FRConfigInited, Refresh);
        }
        ShowFor(FastRaceDialog.Window, Race.ActivityImg());
        if (!Node.Active)
            return;
        ShowRank(enter_Location == Enter_Location.Win ? Race.inGameTempRank : shown);
        ShowMyRank();
    }

    /// <summary>Asks for the player's place, and counts down to it if it is better than the one that stands there.</summary>
    public void ShowMyRank()
    {
        if (DataManager.FastRaceData.Score > 0)
            Race.GetPlayerRankIndex(_ => RefreshButton(), _ => HomeTabs.Refresh());
    }

    public void RefreshButton()
    {
        if (Gone)
            return;
        int rank = Race.playerRank;
        if (shown > rank && rank > 0)
        {
            Node.Get<Animator>()?.Play("up");
            Tween.Count(this, shown, rank, CountSeconds, ShowRank);
        }
        else
        {
            ShowRank(rank);
        }
    }

    public void ShowStarEffect()
    {
        PlaySound("home_frstareffect.ogg");
        Node.Get<Animator>()?.Play("up");
    }

    public void ClickButton()
    {
        if (enter_Location == Enter_Location.Win)
            EventOnClick?.Invoke();
        else
            UIManager.OpenUIAsync(Web.Reachable ? FastRaceDialog.WindowNow : "NetConnectFailDialog.prefab");
    }

    protected override void WhenDestroyed()
    {
        Race.TimeAction -= ShowTime;
        EventDispatcher.RemoveEventListener(GlobalEvents.NewRoomEnter, ShowMyRank);
        EventDispatcher.RemoveEventListener(GlobalEvents.FRConfigInited, Refresh);
    }

    private void ShowRank(int rank)
    {
        shown = rank;
        rankSign?.Active = rank > 0;
        rankText?.Text = $"{rank}";
    }

    private void ShowTime(string time, string hours, string minutes, string seconds) => timeText?.Text = time;
}
