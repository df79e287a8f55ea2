namespace Tovel.Game;

/// <summary>The title of each world; the build makes it from the list of worlds.</summary>
public sealed class BigWorldReward : BaseSheet<BigWorldReward_Data>;

/// <summary>Keyed by the world; a TitleID of 0 or less means none.</summary>
public sealed class BigWorldReward_Data : BaseExcelData
{
    public int TitleID;
}
