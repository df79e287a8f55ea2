namespace Zumbrile;

/// <summary>Counts the videos watched in a logic level, and shows the interstitial after it.</summary>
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
