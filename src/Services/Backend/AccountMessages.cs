/*
 * Answers messages about the server's time and about accounts, which are found by scanning all of
 * them for a device, advertising or social id. A Refusal ends a message whose needed id or login
 * is missing. Changes are made on the account object and last only once Save or LogIn writes it,
 * so they must come before that call.
 */
namespace Tovel.Services;

/// <summary>The server's time, and the making, binding and leaving of accounts.</summary>
internal static class AccountMessages
{
    [Answers(ServerCode.ServerTime)]
    private static object Time(Call call) => new Dictionary<string, long> { ["time"] = LocalBackend.Stamp };

    // An installation that asks again gets the same account: its first answer may have been lost.
    [Answers(ServerCode.CreatAccount)]
    private static RegisterBack Register(Call call)
    {
        var message = call.As<LoginDataRequest>();
        var account = AccountOfDevice(Required(message.deviceId));
        // LogIn saves the account, so this name and a newly created account reach the disk with
        // it.
        account.userName = message.userName;
        var login = account.LogIn();
        return new() { passportId = login.passportId, token = login.token, userName = login.userName };
    }

    [Answers(ServerCode.LoginByAFID)]
    private static LoginBack BindAdvertisingId(Call call)
    {
        var afId = Required(call.As<AFLoginRequest>().afId);
        return Bind(call.Account, other => other.afId == afId, account => account.afId = afId);
    }

    /// <summary>
    /// For a caller that already holds the id, binding again just refreshes userName and handUrl.
    /// </summary>
    [Answers(ServerCode.CreatFBAccount)]
    private static LoginBack BindSocialAccount(Call call)
    {
        var message = call.As<LoginFBRequest>();
        var fbId = Required(message.fbId);
        return Bind(call.Account, other => other.fbId == fbId,
            account => (account.fbId, account.userName, account.handUrl) = (fbId, message.userName, message.url));
    }

    // The social account keeps its record. If it grew out of this device's account, the device gets a new one.
    [Answers(ServerCode.FBLoginOut)]
    private static LoginOutBack LeaveSocialAccount(Call call)
    {
        var deviceId = Required(call.As<LoginFBOutRequest>().deviceId);
        if (call.Account.deviceId == deviceId && call.Account.fbId != null)
        {
            // Cleared and saved first, so that AccountOfDevice below no longer finds this account
            // and creates another.
            call.Account.deviceId = null;
            call.Account.Save();
        }
        return new() { playerInfo = AccountOfDevice(deviceId).LogIn() };
    }

    [Answers(ServerCode.GetPlayerOnlineData)]
    private static LoginOutBack LookAtSocialAccount(Call call) => call.Account.fbId == Required(call.As<LoginFBOutRequest>().fbId)
        ? new() { playerInfo = new() { passportId = call.Account.passportId, userName = call.Account.userName } }
        : throw new Refusal(Refusal.Unknown);

    [Answers(ServerCode.ChangePlayerInfo)]
    private static string ChangeProfile(Call call)
    {
        var message = call.As<ChangeInfoData>();
        (call.Account.userName, call.Account.handIndex, call.Account.handUrl) = (message.userName, message.handIndex, message.url);
        call.Account.Save();
        return "";
    }

    /// <summary>
    /// If another account with a cloud record holds the id, the caller gets a login to that one and
    /// stays unchanged. A holder without a record does not count, and the caller is given the id.
    /// </summary>
    private static LoginBack Bind(Account caller, Func<Account, bool> holdsTheId, Action<Account> give)
    {
        if (!holdsTheId(caller) && Account.All.FirstOrDefault(other => holdsTheId(other) && CloudRecord.Of(other) != null) is { } owner)
            return new() { binding = false, playerInfo = owner.LogIn() };
        give(caller);
        caller.Save();
        return new() { binding = true };
    }

    private static Account AccountOfDevice(string deviceId) =>
        Account.All.FirstOrDefault(account => account.deviceId == deviceId) ?? Account.Create(deviceId);

    /// <summary>
    /// A null id must stop here: it would equal the null ids of accounts that have none, and pick
    /// one of them.
    /// </summary>
    private static string Required(string? id) => string.IsNullOrEmpty(id) ? throw new Refusal(Refusal.BadMessage) : id;
}
