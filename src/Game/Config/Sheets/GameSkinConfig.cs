namespace Tovel.Game;

/// <summary>The skins of the boards.</summary>
public sealed class GameSkinConfig : BaseSheet<GameSkinConfig_Data>;

/// <summary>A skin's pictures, and its scene and cell template for each kind of board.</summary>
public sealed class GameSkinConfig_Data : BaseExcelData
{
    public string DisplayName = "";
    public string IconImg = "";
    public string PreviewImg = "";
    public string ClassicGame = "";
    public string ClassicCell = "";
    public string TournamentGame = "";
    public string DailyGame = "";
    public string DailyCell = "";
    public string FlashGame = "";
    public string FlashCell = "";
    public string CrossGame = "";
    public string CrossCell = "";
    public string ClassicCrossGame = "";
    public string ClassicCrossCell = "";
    public string DailyCrossGame = "";
    public string DailyCrossCell = "";
    public string ClassicUpgradeGame = "";
    public string ClassicUpgradeCell = "";
}
