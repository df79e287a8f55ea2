namespace Tovel.Game;

/// <summary>What every mode saves about a level in progress; stored as JSON by member name.</summary>
public class BaseGameProgressData
{
    public int LevelID = -1;
    public bool SeeWrongUsed;
    public bool SeeWrong;
    public int SeeWrongFree = -1;

    /// <summary>Coins collected from bee-coin cells in this level.</summary>
    public int preBeeCoinCount;

    public int watchMoreAdCount;
}
