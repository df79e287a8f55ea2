/*
 * Tells its ShowItem base the skin type, the icon and the dialog for browsing skins.
 */
namespace Tovel.Game;

/// <summary>The small tile of a skin.</summary>
public sealed class SkinShowItem : ShowItem<GameSkinConfig_Data>
{
    protected override DecorationType Type => DecorationType.skin;

    protected override string Showcase => "ShowSkinDialog.prefab";

    protected override string? IconOf(GameSkinConfig_Data row) => row.IconImg;
}
