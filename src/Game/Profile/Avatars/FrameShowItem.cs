using static Tovel.Game.ProfileShortcuts;

namespace Tovel.Game;

/// <summary>The small tile of an avatar's frame.</summary>
public sealed class FrameShowItem : DecorationCell
{
    public Picture bgImage = null!;

    public HeadFrameConfig_Data? itemData { get; private set; }

    protected override DecorationType Type => DecorationType.frame;

    protected override string Id => itemData?.ID ?? "";

    public void Init(HeadFrameConfig_Data? row)
    {
        itemData = row;
        bgImage.Art = PictureOf(row?.Resource);
        RefreshStatus();
    }

    public void ClickItem() => OpenShowcase("ShowFrameDialog.prefab", itemData);
}
