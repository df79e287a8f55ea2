namespace Tovel.Game;

/// <summary>The frames of avatars.</summary>
public sealed class HeadFrameConfig : BaseSheet<HeadFrameConfig_Data>;

/// <summary>A frame; EffectRes names a template, without ".prefab", if it contains "Frame".</summary>
public sealed class HeadFrameConfig_Data : BaseExcelData
{
    public string DisplayName = "";
    public string Resource = "";
    public string EffectRes = "";
}
