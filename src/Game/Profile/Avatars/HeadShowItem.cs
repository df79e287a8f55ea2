using static Tovel.Game.ProfileShortcuts;

namespace Tovel.Game;

/// <summary>The small tile of an avatar.</summary>
public sealed class HeadShowItem : DecorationCell
{
    public Picture bgImage = null!;

    public HeadConfig_Data? itemData { get; private set; }

    protected override DecorationType Type => DecorationType.head;

    protected override string Id => itemData?.ID ?? "";

    public void Init(HeadConfig_Data? row)
    {
        itemData = row;
        bgImage.Art = PictureOf(row?.Resource);
        RefreshStatus();
    }

    public void ClickItem() => OpenShowcase("ShowHeadDialog.prefab", itemData);
}
