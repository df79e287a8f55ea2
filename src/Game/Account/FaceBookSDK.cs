namespace Tovel.Game;

/// <summary>The login to the social network.</summary>
public static class FaceBookSDK
{
    public static bool CheckFBLoginState() => false;

    public static void ShowLoginPanel(Action? action) => action?.Invoke();
}
