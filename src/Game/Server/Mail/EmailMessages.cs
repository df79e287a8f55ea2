namespace Tovel.Game;

/// <summary>Asks for the mailbox.</summary>
public sealed class RequestEmail() : BaseRequestParam(ServerCode.GetEmail)
{
    public string platform = "android";
    public string channel = "";
    public int ver;
}

/// <summary>The answer that holds it.</summary>
public sealed class EmailDataBack : BaseResponseData<EmailList>;

/// <summary>Says that a mail was read, claimed or deleted.</summary>
public sealed class ChangeEmailStatus() : BaseRequestParam(ServerCode.ChangeEmail)
{
    public int group;
    public int status;
    public string emailId = "";
}

/// <summary>Its data is "ok", or "receive" for a mail that was claimed before.</summary>
public sealed class ChangeEmailBack : BaseResponseData<string>
{
    public int group;
    public int status;
    public string emailId = "";
}

/// <summary>Has the server put a notice into the player's own mailbox.</summary>
public sealed class EmailNoticeConfig() : BaseRequestParam(ServerCode.EmailNotice)
{
    public string title = "", bodys = "";
}
