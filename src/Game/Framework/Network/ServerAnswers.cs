namespace Tovel.Game;

/// <summary>The rule by which every answer of the game server is judged.</summary>
public static class ServerAnswers
{
    /// <summary>The answer if it arrived, can be read and has code 200.</summary>
    public static T? Accepted<T>(this WebAnswer answer) where T : BaseResponse =>
        answer.Read<T>() is { code: BaseResponse.Success } response ? response : null;

    /// <summary>The answer with whatever code; null if none arrived, or something else did, such as a network's sign-on page.</summary>
    public static T? Read<T>(this WebAnswer answer) where T : BaseResponse =>
        answer.Ok && Json.TryRead(answer.Text, out T? response) ? response : null;
}
