namespace Tovel.Game;

/// <summary>Asks for the device's account.</summary>
public sealed class LoginDataRequest() : BaseRequestParam(ServerCode.CreatAccount)
{
    public string? userName, deviceId;
    public string platform = "android";
    public int handIndex;
}

/// <summary>Ties the account to one of the social network.</summary>
public sealed class LoginFBRequest() : BaseRequestParam(ServerCode.CreatFBAccount)
{
    public string? userName, url, fbId, deviceId;
}

/// <summary>Ties the account to the device's advertising id.</summary>
public sealed class AFLoginRequest() : BaseRequestParam(ServerCode.LoginByAFID)
{
    public string? simId, afId;
}

/// <summary>Signs out of the social account, or asks after it.</summary>
public sealed class LoginFBOutRequest : BaseRequestParam
{
    public string? fbId, deviceId;
    public string platform = "android";
}

/// <summary>Tells the server the player's name and picture.</summary>
public sealed class ChangeInfoData() : BaseRequestParam(ServerCode.ChangePlayerInfo)
{
    public string? userName, url;
    public int handIndex;
}

/// <summary>What the server says of a new account.</summary>
public sealed class RegisterBack
{
    public string? passportId, token, userName;
}

/// <summary>Whether the account was bound; if not, the other account that the id belongs to.</summary>
public sealed class LoginBack
{
    public bool binding;
    public LoginBackInfo? playerInfo;
}

/// <summary>What the server says after a logout.</summary>
public sealed class LoginOutBack
{
    public LoginBackInfo? playerInfo;
}

public sealed class LoginBackInfo
{
    public string? token, passportId, abGroup, handIndex, handUrl, userName;
}

public sealed class RegisterDataBack : BaseResponseData<RegisterBack>;

public sealed class LoginDataBack : BaseResponseData<LoginBack>;

public sealed class LoginOutDataBack : BaseResponseData<LoginOutBack>;

public sealed class ChangeInfoBack : BaseResponseData<string>;
