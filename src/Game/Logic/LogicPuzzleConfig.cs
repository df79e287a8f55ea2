namespace Tovel.Game;

/// <summary>The settings of the logic puzzles, as the remote values give them.</summary>
public sealed class LogicPuzzleConfig
{
    public bool IsOpen;
    public int BeginLevel = 106;
    public int CostCoinCount = 50;
    public int IngameRewardCoinCount = 50;
    public int RetryCoinCount = 50;
    public int LogicPuzzleIngameRewardCount = 9999;
    public int LogicPuzzleRetryCount = 9999;
    public int MainLevelsToUnlock = 2;
    public int LogicLevelsUnlocked = 2;
}
