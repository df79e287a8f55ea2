/*
 * Builds one page for each cell in Decorations.frameItemView, in that order, and takes FirstId
 * from the frame row passed as argument.
 */
using static Tovel.Game.ProfileShortcuts;

namespace Tovel.Game;

/// <summary>Shows the player's avatar in each frame.</summary>
public sealed class ShowFrameDialog : Showcase
{
    protected override string PageTemplate => "FrameDetailsItem.prefab";

    protected override string? FirstId => Arg<HeadFrameConfig_Data>(0)?.ID;

    protected override void MakePages(Template template) =>
        Decorations.frameItemView.ForEach(cell => Add<FrameDetailsItem>(template).SetData(cell.itemData));
}
