using static Tovel.Game.ProfileShortcuts;

namespace Tovel.Game;

/// <summary>What the attachments of mails are, and how they reach the player.</summary>
internal static class MailRewards
{
    /// <summary>A pet where the sheet of pets has the id, else a number of one kind of item.</summary>
    public static InventoryInfo ToItem(this EmailInfo attachment)
    {
        string id = attachment.itemId.ToString();
        return PetOf(id) != null
            ? new InventoryInfo(InventoryType.Pet, 1, id)
            : new InventoryInfo((InventoryType)attachment.itemId, attachment.number);
    }

    public static void Append(this CommonRewardData reward, Email mail)
    {
        foreach (var item in mail.enclosure.Select(ToItem))
            reward.AppendReward(item.type, item.count, item.subId);
    }

    /// <summary>Opens the reward window, which grants; from then on the mails count as paid.</summary>
    public static void Pay(this CommonRewardData reward, List<Email> mails) =>
        UIManager.OpenUIAsync(CommonRewardDialog.Template, OpenType.Stack, null,
            _ => AppEngine.GetSystem<EmailSystem>().Paid(mails.Select(mail => mail.emailId)), null, reward);

    /// <summary>None of these could be claimed.</summary>
    public static void TellRefusal(List<Email> mails) =>
        UIManager.ShowMessage(mails.TrueForAll(mail => mail.HasExpired()) ? "This gift has expired" : EmailSliderDialog.NoConnection);
}
