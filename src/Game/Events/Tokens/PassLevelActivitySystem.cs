/*
 * Holds the state of the token event and is the place where tokens are counted. OnGotWebConfig
 * takes the server's record and builds the sorted ProgressRewards, on which the totals and claim
 * queries depend. Execute calls UpdateTime about once a second, which resets the counters for a
 * new event and informs the listeners. A won level goes through OnPassLevel, which checks the
 * period and adds tokens to Player. Won and claimed tokens live in Player, not here, and are
 * compared with the nodes' counts.
 */
namespace Scripts_Game.Managers;

/// <summary>The event in which won levels bring tokens, which fill a track of rewards.</summary>
public sealed class PassLevelActivitySystem : ISystem
{
    private const float TickSeconds = 0.99f;

    private PassLevelTokenConfig? tokenSheet;
    private Action<bool, int>? timeListeners;
    private float sinceTick;

    /// <summary>Tells whether the event runs, and for how many seconds tokens can still be won. A new listener hears it at once.</summary>
    public event Action<bool, int> OnTimeUpdate
    {
        add
        {
            // Removing before adding keeps a listener that subscribes twice from being called
            // twice. UpdateTime then informs the whole chain, not just the new listener.
            timeListeners = timeListeners - value + value;
            UpdateTime();
        }
        remove => timeListeners -= value;
    }

    public PassLevelActivityConfigData? ConfigData { get; private set; }

    /// <summary>In rising order of their tokens.</summary>
    public List<PassLevelProgressReward> ProgressRewards { get; private set; } = [];

    /// <summary>An event without rewards counts as switched off.</summary>
    public bool ActivitySwitch => ConfigData is { activitySwitch: >= 1 } config && ProgressRewards.Count > 0
        && Player.ClassicLevel.Value >= config.startLevel && !AppEngine.GetSystem<TriviaSystem>().IsTriviaChannel && PlayModeMgr.IsNormalMode;

    /// <summary>
    /// ActivitySwitch must come first: it is true only with a ConfigData, which the later
    /// conditions read. Both ends of the period count as inside.
    /// </summary>
    public bool IsDuringActivity => ActivitySwitch && AppEngine.STimeHeart.IsTimeReal && ConfigData!.startTime <= Now && Now <= ConfigData.endTime;

    /// <summary>
    /// Winning tokens can end before the event does, as collectEndTime is checked on top of
    /// endTime.
    /// </summary>
    public bool CanCollect => IsDuringActivity && Now <= ConfigData!.collectEndTime;

    /// <summary>
    /// The last node has the highest count because the list is sorted; without nodes the total is
    /// 0.
    /// </summary>
    public int TotalProgress => ProgressRewards.LastOrDefault()?.tokenCount ?? 0;

    private static long Now => AppEngine.STimeHeart.CurTimeStamp;

    public override void InitSystem()
    {
        tokenSheet = PreLoadManager.GetPreLoadConfig<PassLevelTokenConfig>("PassLevelTokenConfig_config.asset");
        base.InitSystem();
    }

    public override void Execute(float deltaTime)
    {
        base.Execute(deltaTime);
        sinceTick += deltaTime;
        if (sinceTick < TickSeconds)
            return;
        sinceTick = 0;
        UpdateTime();
    }

    /// <summary>The event's record has come from the server.</summary>
    public void OnGotWebConfig()
    {
        ConfigData = WebConfigMgr.Get<PassLevelActivityConfig>().data;
        if (ConfigData == null)
            return;
        // The sorting matters: TotalProgress takes the last node and GetNextClaimNode the first
        // that fits.
        ProgressRewards =
        [
            .. ConfigData.rewards.OrderBy(node => node.count)
                .Select(node => new PassLevelProgressReward { tokenCount = node.count, rewards = ReadItems(node.reward) }),
        ];
        UpdateTime();
    }

    /// <summary>
    /// Modes without tokens, and a missing ConfigData, give 0.
    /// </summary>
    public int GetPassLevelToken(GameMode gameMode) => gameMode switch
    {
        GameMode.Classic => ConfigData?.classicToken,
        GameMode.DailyCross => ConfigData?.dailyToken,
        GameMode.OneWord => ConfigData?.flashToken,
        GameMode.Elite => ConfigData?.crossToken,
        _ => null,
    } ?? 0;

    /// <summary>Adds the tokens of the board just won; false when none can be won now.</summary>
    public bool OnPassLevel()
    {
        if (!CanCollect)
            return false;
        // Must run before the addition, or the reset for a new event would wipe the tokens just
        // won.
        CheckNewActivity();
        Player.PassLevelActivityToken.Value += GetPassLevelToken(DataManager.ProcessData._GameMode);
        return true;
    }

    public void CheckNewActivity()
    {
        // The stored id tells whose tokens Player holds; a different id sets won and claimed
        // tokens back to 0.
        if (ConfigData == null || Player.CurPassLevelActivityID.Value == ConfigData.activityId)
            return;
        Player.CurPassLevelActivityID.Value = ConfigData.activityId;
        Player.PassLevelActivityToken.Value = 0;
        Player.PassLevelActivityClaimedToken.Value = 0;
    }

    /// <summary>
    /// With nodes at 10, 30 and 60, 10 claimed and 35 won, this gives the node at 30; with 25 won
    /// it gives null.
    /// </summary>
    public PassLevelProgressReward? GetCanClaimNode() =>
        GetNextClaimNode(Player.PassLevelActivityClaimedToken.Value) is { } node && node.tokenCount <= Player.PassLevelActivityToken.Value
            ? node
            : null;

    public bool IsReachClaimNode() => IsDuringActivity && GetCanClaimNode() != null;

    /// <summary>
    /// A node whose count equals the given tokens is already passed, hence the strict comparison.
    /// </summary>
    public PassLevelProgressReward? GetNextClaimNode(int token) => ProgressRewards.Find(node => node.tokenCount > token);

    public bool IsCompleted() => Player.PassLevelActivityClaimedToken.Value >= TotalProgress;

    public void UpdateTime()
    {
        // While switched off or without real time, listeners hear nothing and keep what they were
        // last told.
        if (!ActivitySwitch || !AppEngine.STimeHeart.IsTimeReal)
            return;
        bool running = ConfigData!.startTime < Now && Now <= ConfigData.endTime;
        if (running)
            CheckNewActivity();
        // The clamp keeps the long difference within int and gives 0 once collecting is over, even
        // if the event still runs.
        timeListeners?.Invoke(running, running ? (int)Math.Clamp(ConfigData.collectEndTime - Now, 0, int.MaxValue) : 0);
    }

    public async Task<Art?> GetTokenIcon() => GetCurTokenConfig() is { } look ? await ResourceManager.LoadAsync<Art>(look.TokenRes) : null;

    /// <summary>
    /// The token's row is found by its id as text; if none matches, the first row stands in.
    /// </summary>
    public PassLevelTokenConfig_Data? GetCurTokenConfig() => ConfigData == null
        ? null
        : tokenSheet?.dataList.Find(row => row.ID == $"{ConfigData.tokenId}") ?? tokenSheet?.dataList.FirstOrDefault();

    /// <summary>"kind,count" or "kind,sub-id,count" between bars; anything else is skipped.</summary>
    private static List<InventoryInfo> ReadItems(string text)
    {
        var items = new List<InventoryInfo>();
        foreach (var fields in text.Split('|').Select(entry => entry.Split(',')))
        {
            // The last field is the count in both forms: "3,50" is kind 3, count 50, and "3,7,1"
            // is kind 3, sub-id "7", count 1.
            if (fields.Length is 2 or 3 && int.TryParse(fields[0], out var kind) && int.TryParse(fields[^1], out var count))
                items.Add(new InventoryInfo((InventoryType)kind, count, fields.Length == 3 ? fields[1] : null));
        }
        return items;
    }
}
