/*
 * Gives the generic ShowItem what is particular to avatars: the type, the showcase window and the
 * picture's name.
 */
namespace Tovel.Game;

/// <summary>The small tile of an avatar.</summary>
public sealed class HeadShowItem : ShowItem<HeadConfig_Data>
{
    protected override DecorationType Type => DecorationType.head;

    protected override string Showcase => "ShowHeadDialog.prefab";

    protected override string? IconOf(HeadConfig_Data row) => row.Resource;
}
