namespace Scripts_Game.Managers;

/// <summary>Keeps its feature's place in the order of start; the feature is closed.</summary>
public sealed class CupSystem : ISystem
{
    private static IEnumerable<WebBox_Data> Milestones => PreLoadManager.GetPreLoadConfig<WebBox>("WebBox_ProbabilityPool.asset")?.dataList ?? [];

    public int GetCurTarget(int cup) => Milestones.FirstOrDefault(row => cup < row.FanTarget)?.FanTarget ?? 0;

    public string GetCurTargetReward(int cup) => Milestones.FirstOrDefault(row => cup < row.FanTarget)?.RewardId ?? "";
}
