/*
 * Fills one cell with an item's picture and count. Both default looks are hidden first, and the
 * icon keeps its earlier art when no picture is found.
 */
using Framework;

namespace Tovel.Game;

/// <summary>A thing in a pack of the event's coin shop.</summary>
public sealed class SummerSalePropItem : Component
{
    public Picture Icon = null!;
    public Label CountText = null!;
    public Node? DefaultFrame, DefaultAvatar;

    public void SetData(ItemData item)
    {
        DefaultFrame?.Active = false;
        DefaultAvatar?.Active = false;
        if (ResMgr.GetImgResourceByItem(item) is { } picture)
            Icon.Art = ResMgr.LoadSprite(picture);
        CountText.Text = $"{item.num:N0}";
    }
}
