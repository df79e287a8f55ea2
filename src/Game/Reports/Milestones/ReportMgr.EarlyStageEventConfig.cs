namespace Framework;

public static partial class ReportMgr
{
    /// <summary>What a new player must reach, within the first minutes, for one early-stage event to be reported.</summary>
    public sealed class EarlyStageEventConfig
    {
        public int WindowMinutes = 1440;
        public int TargetItemCount = 1;
        public int TargetCoinCount = 200;
        public int TargetLevelCount = 3;
        public int TargetInterstitialCount = 2;
        public int TargetRewardCount = 2;
        public double Value;
    }
}
