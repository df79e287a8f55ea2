using static Tovel.Game.ProfileShortcuts;

namespace Tovel.Game;

/// <summary>The small tile of a skin.</summary>
public sealed class SkinShowItem : DecorationCell
{
    public Picture bgImage = null!;

    public GameSkinConfig_Data? itemData { get; private set; }

    protected override DecorationType Type => DecorationType.skin;

    protected override string Id => itemData?.ID ?? "";

    public void Init(GameSkinConfig_Data? row)
    {
        itemData = row;
        bgImage.Art = PictureOf(row?.IconImg);
        RefreshStatus();
    }

    public void ClickItem() => OpenShowcase("ShowSkinDialog.prefab", itemData);
}
