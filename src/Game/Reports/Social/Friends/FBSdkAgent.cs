namespace Tovel.Game;

/// <summary>The phone's side of the social network's friends. Any member may throw.</summary>
public interface IFriendsHost
{
    /// <summary>Each answers by a message to the node "FacebookEvents".</summary>
    void CheckLogin();

    void GetFriends();

    void InviteFriends();

    bool IsLogin();
}

/// <summary>Asks the phone about friends; without such a host nothing happens.</summary>
public static class FBSdkAgent
{
    public static IFriendsHost? Host { get; set; }

    public static void Login() => Try(host => host.CheckLogin());

    public static void GetFriends() => Try(host => host.GetFriends());

    /// <summary>The host chooses text and friends itself.</summary>
    public static void InviteFriends(string message, string uids) => Try(host => host.InviteFriends());

    public static bool IsLogin()
    {
        bool login = false;
        Try(host => login = host.IsLogin());
        return login;
    }

    private static void Try(Action<IFriendsHost> call)
    {
        try
        {
            if (Host != null)
                call(Host);
        }
        catch (Exception e)
        {
            Log.Info($"The phone knows of no friends: {e.Message}");
        }
    }
}
