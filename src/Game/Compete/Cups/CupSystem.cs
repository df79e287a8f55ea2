namespace Scripts_Game.Managers;

/// <summary>The chain of trophy milestones, each of which opens a box.</summary>
public sealed class CupSystem : ISystem
{
    private WebBox? _webBoxConfig;

    public override void InitSystem()
    {
        _webBoxConfig = PreLoadManager.GetPreLoadConfig<WebBox>("WebBox_ProbabilityPool.asset");
        base.InitSystem();
    }

    /// <summary>The first milestone above that many trophies; 0 after the last.</summary>
    public int GetCurTarget(int cup) => Next(cup)?.FanTarget ?? 0;

    public string GetCurTargetReward(int cup) => Next(cup)?.RewardId ?? "";

    private WebBox_Data? Next(int cup) => _webBoxConfig?.dataList.Find(row => cup < row.FanTarget);
}
