namespace Tovel.Game;

// Where a count of trophies stands on the free track. A count right on a step has passed it for the targets,
// but still belongs to it for the region, the stage and the reward.
public sealed partial class BattlePassSystem
{
    /// <summary>The next threshold; 0 behind the last, -1 without a season.</summary>
    public int GetCurTarget(int cup) => isInit ? freeReward.Find(step => step.trophy > cup)?.trophy ?? 0 : -1;

    /// <summary>The threshold before the next; -1 behind the last, and without a season.</summary>
    public int GetLastTarget(int cup) => freeReward.FindIndex(step => step.trophy > cup) is >= 0 and var next ? ThresholdBefore(next) : -1;

    /// <summary>The width of the bracket; 0 behind the last.</summary>
    public int GetCurrentTargetRegion(int cup) => StepOf(cup) is >= 0 and var step ? freeReward[step].trophy - ThresholdBefore(step) : 0;

    public int GetMaxTarget() => freeReward.Count >= 2 ? freeReward[^1].trophy : 0;

    /// <summary>The step's position from 1; -1 without steps.</summary>
    public int GetCurrentStage(int trophy) => freeReward.Count == 0 ? -1 : StepOf(trophy) is >= 0 and var step ? step + 1 : freeReward.Count;

    public int GetCurrentStage() => GetCurrentStage(Player.BattlePass.Value);

    public string GetCurReward(int cup) => StepOf(cup) is >= 0 and var step ? freeReward[step].rewardId : "";

    public int GetHadGotFreeRewardCount() => Progress.ownedList.Concat(Progress.rewardList).Count(id => !PlayerIsPay(id));

    /// <summary>The stage as the reports name it.</summary>
    public string GetCurrentStageInBQ()
    {
        CrashReporter.Log($"freeReward = {freeReward}, config = {config}, config.data = {config?.data}, config.data.init = {Season}");
        if (!isInit)
            return "";
        int stage = GetCurrentStage();
        return stage >= freeReward.Count && GetHadGotFreeRewardCount() == freeReward.Count
            ? $"BP_{Season?.id}_loop_{Progress.GetBoxCount}"
            : $"BP_{Season?.id}_{stage}";
    }

    public BPConfigData? GetBpData(string id) => data?.list.Find(step => step.id == id);

    public BPConfigData? GetBoxConfig() => infiniteBox;

    /// <summary>True for every id but those of the free track.</summary>
    public bool PlayerIsPay(string id) => !freeReward.Exists(step => step.id == id);

    private int StepOf(int cup) => freeReward.FindIndex(step => step.trophy >= cup);

    private int ThresholdBefore(int step) => step == 0 ? 0 : freeReward[step - 1].trophy;
}
