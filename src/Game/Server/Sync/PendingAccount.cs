namespace Tovel.Game;

/// <summary>Another account for which the player chose to keep this device's record; remembered until that upload is through.</summary>
public static class PendingAccount
{
    private const string IdKey = "FB_PassportId";
    private const string TokenKey = "FB_Token";

    // A token that was lost with its key would be refused for ever, and the tries would hold up every other sync.
    public static bool Exists => Record.HasKey(IdKey) && Token != "";

    public static Dictionary<string, string> Headers => PlayerLoginSystem.HeadersOf(Id, Token);

    private static string Id => Record.GetString(IdKey, "");

    private static string Token => Secret.Reveal(Record.GetString(TokenKey, ""));

    public static void Remember(string passportId, string token)
    {
        Record.SetString(IdKey, passportId);
        Record.SetString(TokenKey, Secret.Protect(token));
    }

    public static void BecomeLogin()
    {
        PlayerLoginSystem.Current.UseAccount(Id, Token);
        Record.DeleteKey(IdKey);
        Record.DeleteKey(TokenKey);
        // Its mailbox, above all.
        PlayerLoginSystem.Current.FireLoginState();
    }
}
