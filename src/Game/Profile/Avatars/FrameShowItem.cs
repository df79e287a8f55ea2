namespace Tovel.Game;

/// <summary>The small tile of an avatar's frame.</summary>
public sealed class FrameShowItem : ShowItem<HeadFrameConfig_Data>
{
    protected override DecorationType Type => DecorationType.frame;

    protected override string Showcase => "ShowFrameDialog.prefab";

    protected override string? IconOf(HeadFrameConfig_Data row) => row.Resource;
}
