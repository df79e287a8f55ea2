/*
 * Fills one reward bubble from an item, with SetData enlarging a title and then leaving the
 * picture to SetIcon and the number to SetCount.
 */
using Framework;

namespace Tovel.Game;

/// <summary>One item in a reward bubble: its picture and how many there are.</summary>
public sealed class ThemePackRewardItem : Component
{
    private const InventoryType Card = (InventoryType)501;
    private const InventoryType Uncounted = (InventoryType)110;

    public Picture icon_rect = null!, icon_card = null!;
    public Label count = null!;

    public Picture IconRect => icon_rect;
    public Picture IconCard => icon_card;
    public Label Count => count;

    public void SetData(ItemData info)
    {
        if (info.itemType == InventoryType.Title)
            Node.Scale *= 2;
        SetIcon(info);
        SetCount(info);
    }

    public void SetIcon(ItemData info)
    {
        bool isCard = info.itemType == Card;
        icon_card.Node.Active = isCard;
        icon_rect.Node.Active = !isCard;
        // A card keeps the art it has in icon_card, and an item without a picture name leaves the
        // art of icon_rect unchanged.
        if (!isCard && SystemManager.ShopSystem.GetImgResourceByItem(info) is { Length: > 0 } picture)
            icon_rect.Art = Art.Named(picture);
    }

    public void SetCount(ItemData info)
    {
        count.Node.Active = info.itemType != Uncounted;
        // Longer numbers get smaller digits to fit: 99 is written at 40, 100 at 30.
        count.Text = $"<size=20>x</size><size={(info.num > 99 ? 30 : 40)}>{info.num}</size>";
    }
}
