namespace Zumbrile;

/// <summary>The ads of the logic puzzles: the two counters that a win clears, and the interstitial after it.</summary>
public static class ZumbrileADMgr
{
    public static readonly IntPrefData LogicPuzzleIngameRewardCount = new("ZumbrileADMgr.LogicPuzzleIngameRewardCount");
    public static readonly IntPrefData LogicPuzzleRetryCount = new("ZumbrileADMgr.LogicPuzzleRetryCount");

    /// <summary>Hints and second chances have a number of videos for each level; lives have not.</summary>
    public static bool CanShowRewardAD(AdManager.RewardVideoCallPlace place)
    {
        bool left = place switch
        {
            AdManager.RewardVideoCallPlace.LogicPuzzleRetry => LogicPuzzleRetryCount.Value < GameMgr.Config.LogicPuzzleRetryCount,
            AdManager.RewardVideoCallPlace.LogicPuzzleIngameRewardVedio =>
                LogicPuzzleIngameRewardCount.Value < GameMgr.Config.LogicPuzzleIngameRewardCount,
            _ => true,
        };
        return left && AdManager.CanShowRewardVideo(place);
    }

    public static void CompleteLevelInterAD(Action callback)
    {
        if (AdManager.CanShowInter(AdManager.InterstitialCallPlace.LogicPuzzle))
            AdManager.ShowInter(AdManager.InterstitialCallPlace.LogicPuzzle, callback);
        else
            callback();
    }
}
