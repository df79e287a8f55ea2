namespace Zumbrile;

/// <summary>The ads of the logic puzzles: the two counters that a win clears, and the interstitial after it.</summary>
public static class ZumbrileADMgr
{
    public static readonly IntPrefData LogicPuzzleIngameRewardCount = new("ZumbrileADMgr.LogicPuzzleIngameRewardCount");
    public static readonly IntPrefData LogicPuzzleRetryCount = new("ZumbrileADMgr.LogicPuzzleRetryCount");

    public static void CompleteLevelInterAD(Action callback)
    {
        if (AdManager.CanShowInter(AdManager.InterstitialCallPlace.LogicPuzzle))
            AdManager.ShowInter(AdManager.InterstitialCallPlace.LogicPuzzle, callback);
        else
            callback();
    }
}
