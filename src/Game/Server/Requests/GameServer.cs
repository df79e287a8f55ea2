namespace Tovel.Game;

/// <summary>The short way to post a message to the game server under the current login.</summary>
public static class GameServer
{
    public static void Post(object message, Action<WebAnswer>? answered = null) =>
        WebRequestPostUtility.Instance.PostJson(Const.ServerUrl, answered, Json.Write(message), PlayerLoginSystem.Headers);
}
