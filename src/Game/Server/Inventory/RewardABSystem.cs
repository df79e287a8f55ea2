namespace Tovel.Game;

/// <summary>Holds the tables of rewards and of prices of the player's test group, which is A for everybody.</summary>
public sealed class RewardABSystem : ISystem
{
    private const int RewardTables = 1;

    private static readonly string[] abList = ["A", "B"];

    private RewardAB? _rewardAb;
    private List<string> rewardABLayerIDs = [];

    public PropertyAB? _propertyConfig { get; private set; }

    public string? curRewardABLayer { get; private set; }

    public override void InitSystem()
    {
        var layerMap = PreLoadManager.GetPreLoadConfig<LayerMap>("LayerMap_config.asset");
        if (layerMap == null)
            ReportMissing(nameof(layerMap));

        string group = GetUserRewardAB(false);
        _propertyConfig = PreLoadManager.GetPreLoadConfig<PropertyAB>($"PropertyAB_Android_Prop_{group}.asset");
        if (_propertyConfig == null)
            ReportMissing(nameof(_propertyConfig));

        rewardABLayerIDs = [.. layerMap?.dataList.Where(row => row.System == RewardTables && row.Group == group).Select(row => row.LayerID) ?? []];
        CheckRewardAB(OnCompleted);
    }

    public string GetUserRewardAB(bool logBQ)
    {
        if (Player?.RewardAB is { } synced && synced.Value != abList[0])
            synced.Value = abList[0];
        return abList[0];
    }

    /// <summary>Loads the table of the layer that fits the player now. It calls back also when the load fails.</summary>
    public void CheckRewardAB(Action? callback)
    {
        string? best = rewardABLayerIDs.Count == 0 ? null : UserLayerSystem.GetMostSimilarId(rewardABLayerIDs);
        if (best == null || (best == curRewardABLayer && _rewardAb != null))
        {
            callback?.Invoke();
            return;
        }

        curRewardABLayer = best;
        ResourceManager.LoadAsync<RewardAB>($"RewardAB_Android_IOS_Others_{GetUserRewardAB(false)}.asset", table =>
        {
            _rewardAb = table ?? _rewardAb;
            callback?.Invoke();
        }, persistent: true).Forget();
    }

    /// <summary>The table as it is now; after a change of layer the new one arrives later.</summary>
    public RewardAB? GetRewardInfoTable()
    {
        CheckRewardAB(null);
        return _rewardAb;
    }

    public PropertyAB? GetUserPropConfig() => _propertyConfig;

    public string GetABReportStr() => "V20210110";

    private static void ReportMissing(string what) =>
        CrashReporter.LogException(new InvalidOperationException($"RewardABSystem.InitSystem.{what} is null error!"));
}
