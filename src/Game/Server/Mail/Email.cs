namespace Tovel.Game;

/// <summary>A mail as the server sends it.</summary>
public sealed class Email
{
    public const int New = 1, Read = 2, Claimed = 3, Deleted = 4;

    public string emailId = "";
    public int types;

    /// <summary>When it was sent and when it expires, in Unix seconds or milliseconds.</summary>
    public long stime, etime;
    public int edate;
    public string title = "", bodys = "", sender = "";
    public List<EmailInfo> enclosure = [];
    public int status;
    public int group;

    /// <summary>1 shows the button to the store, or to the fan page.</summary>
    public int showDownLoad, showFanPage;

    public bool HasExpired() => ExpiresWithin(TimeSpan.Zero);

    public bool ExpiresWithin(TimeSpan time) => etime > 0 && XUtils.TimeStampToUTCDateTime(etime) <= ServerTime + time;
}

/// <summary>An attachment: a number of one kind of item, or a pet by its id.</summary>
public sealed class EmailInfo
{
    public int itemId;
    public int number;
}

/// <summary>The mails to everybody, and those to this player.</summary>
public sealed class EmailList
{
    public List<Email> publics = [], my = [];

    /// <summary>The newest first; of two of one moment, the player's own.</summary>
    public List<Email> GetAllEmails() => [.. my.Concat(publics).OrderByDescending(mail => mail.stime)];

    public void RemoveEmails(List<Email> needdelete)
    {
        foreach (var gone in needdelete.ToList())
        {
            foreach (var mails in new[] { publics, my })
            {
                if (mails.Find(mail => mail.emailId == gone.emailId) is { } found)
                    mails.Remove(found);
            }
        }
    }
}
