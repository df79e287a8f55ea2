using static Tovel.Game.ProfileShortcuts;

namespace Tovel.Game;

/// <summary>One thing that comes with a mail: a pet with its name, or an item with its number.</summary>
public sealed class EmailAttachment : Component
{
    private const float TakenAlpha = 0.45f;

    public Picture rewardImage = null!;
    public Node petContent = null!;
    public Label rewardText = null!;

    /// <summary>Pets in a list keep still, and have no room for their names.</summary>
    public bool still;

    /// <summary>Fills as many of the places as the mail has attachments, and hides the others.</summary>
    public static void Show(EmailAttachment[] places, Email mail)
    {
        foreach (var (i, place) in places.Index())
        {
            place.Node.Active = i < mail.enclosure.Count;
            if (place.Node.Active)
                place.Show(mail.enclosure[i].ToItem(), mail.status >= Email.Claimed);
        }
    }

    private void Show(InventoryInfo item, bool taken)
    {
        bool isPet = item.type == InventoryType.Pet;
        rewardImage.Node.Active = !isPet;
        rewardImage.Grey = taken;
        petContent.Active = isPet;
        petContent.DestroyChildren();
        if (!isPet)
        {
            rewardText.Text = InventoryData.GetInventoryConfig(item.type) == null ? "0" : item.count.ToString("N0");
            rewardImage.ShowItem(item);
            return;
        }
        var pet = PetOf(item.subId);
        rewardText.Text = still ? "" : pet?.name ?? "";
        if (pet != null && ResourceManager.LoadAsset<Template>(pet.prefab + ".prefab")?.Make<Figure>(petContent) is { } figure)
        {
            figure.Frozen = still || taken;
            petContent.Alpha = taken ? TakenAlpha : 1;
        }
    }
}
