namespace Tovel.Game;

/// <summary>Answers the shop's test group, and counts down for the items that are on sale for a time.</summary>
public sealed class ShopSystem : ISystem
{
    public const string NoGroup = "X";
    public const string remainZero = "00:00:00";

    private readonly Dictionary<string, Action<string>> remainObserver = [];
    private StringPrefData? systemAB;

    /// <summary>The server time at which each item's offer ends.</summary>
    public Dictionary<string, DateTime> remainCache { get; } = [];

    /// <summary>Listeners take <see cref="remainZero"/> for the end, so no running countdown reads like it.</summary>
    public static string RemainText(TimeSpan left) =>
        left > TimeSpan.Zero ? XUtils.GetFormatTime(Math.Max(1, (long)left.TotalSeconds)) : remainZero;

    public override void InitSystem()
    {
        systemAB = new(PrefKeys.ShopAB, NoGroup);
        base.InitSystem();
        TimersManager.SetLoopableTimer(1, Looping);
    }

    public override void AfterInit() => SetABConfig();

    /// <summary>Takes over the test group of <see cref="ShopABConfig"/>; false when there is none to take.</summary>
    public bool SetABConfig() => WebConfigMgr.Get<ShopABConfig>()?.data is { } data && SetSystemAB(data.group);

    public bool SetSystemAB(string testAB)
    {
        systemAB?.Value = testAB;
        return systemAB != null;
    }

    /// <summary>Everybody sees the shop of group A, whatever group is stored.</summary>
    public string GetABValue() => nameof(GroupAB.A);

    public void UserEnterGame()
    {
        if (systemAB?.Value == NoGroup)
            systemAB.Value = Dice.Next(0, 1000) > 500 ? nameof(GroupAB.B) : nameof(GroupAB.A);
    }

    public bool RemainConfigContain(string aID) => remainCache.ContainsKey(aID);

    public void AddObserver(string key, Action<string> action) => remainObserver[key] = remainObserver.GetValueOrDefault(key) + action;

    public void RemoveObserver(string key, Action<string> action)
    {
        if (remainObserver.Remove(key, out var all) && all - action is { } rest)
            remainObserver[key] = rest;
    }

    /// <summary>The server names no ends of offers, so there is nothing to ask for.</summary>
    public void RequestRemainTime() { }

    private void Looping()
    {
        foreach (var (key, end) in remainCache)
            remainObserver.GetValueOrDefault(key)?.Invoke(RemainText(end - ServerTime));
    }
}

/// <summary>The test groups of the shop.</summary>
public enum GroupAB
{
    None,
    A,
    B,
    C,
}
