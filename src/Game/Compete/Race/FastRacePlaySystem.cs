namespace Tovel.Game;

/// <summary>The timed race for stars among the players of a room: joining, scoring, the countdown and the reward at the end.</summary>
public sealed class FastRacePlaySystem : ISystem
{
    public const int OpensAt = 30;

    private const int SecondsBetweenQuestions = 30;

    private readonly StringPrefData todayShowPanel = new("todayShowPanel", "");
    private Routine? timeLoop;
    private bool inMainHome;
    private int secondsToQuestion;

    public FastRacePlaySystemNet net { get; } = new();

    /// <summary>Hears the countdown every second: as one text, then hours, minutes and seconds.</summary>
    public Action<string, string, string, string>? TimeAction { get; set; }

    /// <summary>The last place heard of; -1 for none.</summary>
    public int playerRank { get; set; }

    /// <summary>The place with which the player went into the level.</summary>
    public int inGameTempRank { get; set; }

    /// <summary>Solved words earn stars.</summary>
    public bool activityEnable { get; private set; }

    public bool notReachLevel => Player.ClassicLevel.Value < OpensAt;

    /// <summary>What the race adds to the trophies of a won level.</summary>
    public int ExtraTrophies => GameActivityIng() ? Config!.expCup : 0;

    private static FastRaceData Race => DataManager.FastRaceData;

    private static RepFastRaceConfigPacketData? Config => Race.RepFastRaceConfigPacketData;

    public override void InitSystem()
    {
        base.InitSystem();
        EventDispatcher.AddEventListener(GlobalEvents.FRConfigInited, OnConfigLoad);
        LoadConfig();
    }

    public override void ForgetAccount() => DataManager.FastRaceData.ForgetAccount();

    public override void OnEnterUI(GameUI UiToSwitch)
    {
        inMainHome = UiToSwitch == GameUI.Home;
        if (inMainHome)
            LoadConfig();
        else
            inGameTempRank = playerRank;

        // Between two races the countdown runs too, towards the next one.
        activityEnable = GameActivityIng() && Config!.countdown > 0;
        RefreshFRBtn();
        Race.RefreshFRStar();
    }

    public override void Pause(bool pause, int leaveTime)
    {
        base.Pause(pause, leaveTime);
        if (Config is not { } config)
            return;
        config.countdown = Math.Max(0, config.countdown - leaveTime);
        if (!pause)
            LoadConfig();
    }

    /// <summary>Whether the race is to be seen.</summary>
    public bool ActivityImg() => Config is { status: not RaceStatus.Ended } && !notReachLevel;

    /// <summary>Whether the race is under way for this player.</summary>
    public bool GameActivityIng() => ActivityImg() && Config!.status != RaceStatus.OverForPlayer;

    public void LoadConfig() => net.GetConfig();

    public void AddScore(int number)
    {
        Race.Score += number;
        UpScore(false, null);
    }

    /// <summary>Uploads the whole score, so that one upload makes up for all that failed. Without a room it asks for one instead.</summary>
    public void UpScore(bool getreward, Action<UploadScoreRepData?>? back)
    {
        if (notReachLevel)
            return;
        if (Race.RoomId == 0)
        {
            NewTurnStart();
            return;
        }

        net.UploadScore(Race.Score, PlayerInfoSystem.Current.GetPlayerHeadUrl(), data =>
        {
            if (data != null)
            {
                activityEnable = data.status == RaceStatus.Running;
                if (!activityEnable)
                    Config?.status = RaceStatus.OverForPlayer;
            }
            back?.Invoke(data);
        });
    }

    public void NewTurnStart()
    {
        if (notReachLevel)
            return;
        playerRank = -1;
        net.CreateRoom(room =>
        {
            if (room == null || Race.RoomId == 0)
                return;
            activityEnable = true;
            EventDispatcher.TriggerEvent(GlobalEvents.NewRoomEnter);
        });
    }

    public void GetRankList(Action<RanListInfo?>? actionback) => net.GetRankList(list => actionback?.Invoke(list));

    /// <summary>Asks for the player's place; <paramref name="getReward"/> is called only when a reward waits.</summary>
    public void GetPlayerRankIndex(Action<MyRankInfo?>? actionback, Action<bool>? getReward)
    {
        if (!Race.ConfigInit)
            return;
        net.GetPlayerRank(reply =>
        {
            var mine = reply?.data;
            playerRank = mine?.rink ?? -1;
            if (mine != null)
                NoteReward(mine, getReward);
            actionback?.Invoke(mine);
            if (mine == null)
                Report(0);
            else
                Report(playerRank, mine.status * 10 + mine.type, mine.rewardIdV2 * 10 + mine.rewardNumV2);
        });
    }

    /// <summary>Books the reward as had, and tells the server. The caller grants it in the same frame, whatever the answer.</summary>
    public void GetReward(Action<bool>? callback)
    {
        Race.MarkRewarded();
        Report(-1);
        net.Reward(claimed =>
        {
            activityEnable &= !claimed;
            callback?.Invoke(claimed);
            Report(claimed ? -2 : -3);
        });
    }

    /// <summary>True once a day while the server asks for the introduction.</summary>
    public bool ShowFRWelcomePanel()
    {
        string today = StoredText.Of(Clock.Now.Date);
        if (!ActivityImg() || Config!.showPanel != 1 || todayShowPanel.Value == today)
            return false;
        todayShowPanel.Value = today;
        return true;
    }

    public void RefreshEnterButton() => Stage.Find<FastRaceGameButton>()?.Refresh();

    private static void Report(int getstar, int totalstar = 0, int doublestar = 0) =>
        BQReport.TournamentStar(getstar, totalstar, doublestar, Race.RoomId, GameMode.None);

    private void NoteReward(MyRankInfo mine, Action<bool>? getReward)
    {
        bool offered = mine is { status: RaceStatus.Ended, rewardIdV2: >= 1, rewardNumV2: >= 1, type: 0 };
        Race.CanGetReward = offered && !Race.Rewarded;
        if (!offered)
            return;

        Config?.status = RaceStatus.OverForPlayer;
        if (Race.Rewarded)
        {
            // The claim got lost on its way.
            GetReward(null);
            return;
        }
        (Race.rewardID, Race.rewardNum) = (mine.rewardIdV2, mine.rewardNumV2);
        getReward?.Invoke(true);
    }

    private void OnConfigLoad()
    {
        if (Config is not { countdown: > 0 })
        {
            activityEnable = false;
        }
        else if (Race.RoomId != 0)
        {
            UpScore(false, null);
        }
        else
        {
            NewTurnStart();
            if (inMainHome)
                RefreshEnterButton();
        }
        RefreshFRBtn();

        if (Config?.status == RaceStatus.OverForPlayer && Race.RoomId != 0)
            GetPlayerRankIndex(null, _ => HomeTabs.Refresh());
    }

    private void RefreshFRBtn()
    {
        if (Race.ConfigInit && !notReachLevel)
            timeLoop ??= AppThreadController.instance.StartRoutine(LoopTime());
    }

    private IEnumerator LoopTime()
    {
        while (true)
        {
            Log.Guard(TellTime);
            if (Config is { acId: > 0, status: not RaceStatus.OverForPlayer } config)
                CountDown(config);
            yield return Wait.Seconds(1);
        }
    }

    /// <summary>A race that is over has a result, and the pause after it gives way to the next one.</summary>
    private void CountDown(RepFastRaceConfigPacketData config)
    {
        if (config.countdown > 0)
            config.countdown--;
        if (config.countdown > 0 || secondsToQuestion-- > 0)
            return;
        secondsToQuestion = SecondsBetweenQuestions;
        LoadConfig();
    }

    private void TellTime()
    {
        var left = new CountDownTime(GameActivityIng() ? Config!.countdown : 0);
        if (left.TotalSecond < 1)
        {
            TimeAction?.Invoke("Finished", "00", "00", "00");
            return;
        }
        string time = left.ToHourString();
        TimeAction?.Invoke(time, $"{left.Hour:D2}", $"{left.Minute:D2}", $"{left.Second:D2}");
    }
}
