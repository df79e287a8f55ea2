namespace Tovel.Services;

/// <summary>A letter of the local server to its players, from assets/remote/letters.json.</summary>
public sealed class Letter
{
    public Email mail = new();

    /// <summary>It comes once the player has had this many daily gifts.</summary>
    public int afterGifts;

    /// <summary>It comes only while "mail" is told to send samples.</summary>
    public bool sample;

    /// <summary>0 keeps it for ever.</summary>
    public double daysKept;

    public static List<Letter> All => Json.Read<List<Letter>>(Catalog.Text("letters.json") ?? "[]") ?? [];

    public bool IsDue(Account account) => sample
        ? Outside.ConductOf("mail").Has("samples")
        : CloudRecord.NumberOf(account, nameof(PlayerSyncData.signDays)) >= afterGifts;

    public Email Send()
    {
        mail.stime = LocalBackend.Stamp;
        mail.etime = daysKept > 0 ? LocalBackend.Stamp + (long)(daysKept * 86400) : 0;
        mail.status = Email.New;
        return mail;
    }
}
