/*
 * Makes one page for each skin cell that Decorations holds, and names the skin passed as argument
 * as the first id.
 */
using static Tovel.Game.ProfileShortcuts;

namespace Tovel.Game;

/// <summary>Shows a board in each skin.</summary>
public sealed class ShowSkinDialog : Showcase
{
    protected override string PageTemplate => "SkinDetailsItem.prefab";

    protected override string? FirstId => Arg<GameSkinConfig_Data>(0)?.ID;

    protected override void MakePages(Template template) =>
        Decorations.skinItemView.ForEach(cell => Add<SkinDetailsItem>(template).SetData(cell.itemData));
}
