namespace Tovel.Game;

/// <summary>The avatars.</summary>
public sealed class HeadConfig : BaseSheet<HeadConfig_Data>;

/// <summary>An avatar and its picture.</summary>
public sealed class HeadConfig_Data : BaseExcelData
{
    public string DisplayName = "";
    public string Resource = "";
}
