using System.Text.Json.Nodes;

namespace Tovel.Services;

/// <summary>One message as the local backend gets it.</summary>
public sealed class Call(WebRequest request, JsonObject body)
{
    public JsonObject Body => body;

    /// <summary>The caller's account; asking for it refuses the message unless its headers hold a valid login.</summary>
    public Account Account => AccountIfAny ?? throw new Refusal(Refusal.NoLogin);

    public Account? AccountIfAny => field ??= Account.Find(Header("PassportId")) is { } found && found.Admits(Header("Token")) ? found : null;

    /// <summary>The body as one of the game's request records.</summary>
    public T As<T>() => Json.TryRead(request.Text, out T? message) ? message : throw new Refusal(Refusal.BadMessage);

    private string Header(string name) => request.Headers.GetValueOrDefault(name, "");
}
