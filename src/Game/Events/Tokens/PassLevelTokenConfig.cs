namespace Tovel.Game;

/// <summary>The looks of the token event.</summary>
public sealed class PassLevelTokenConfig : BaseSheet<PassLevelTokenConfig_Data>;

/// <summary>The token's picture, the event's window and the picture of its entrance.</summary>
public sealed class PassLevelTokenConfig_Data : BaseExcelData
{
    public string TokenRes = "";
    public string BgResource = "";
    public string ActivityIconRes = "";
}
