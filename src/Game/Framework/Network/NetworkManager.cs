namespace Tovel.Game;

/// <summary>How a request to the network ended.</summary>
public enum ResponseStatus { Default, Success, Timeout, Error, Unauthorized, Invalid, Failed, NotConnected, NotHandled }

public delegate void ResponseCallback(ResponseStatus status, IncommingMessage message);

/// <summary>The answer to a message, under the message's operation code.</summary>
public sealed record IncommingMessage(short OpCode, string Text, ResponseStatus Status)
{
    public T? Deserialize<T>() => Json.TryRead(Text, out T? packet) ? packet : default;
}

/// <summary>Exchanges JSON messages with one address; an answer reaches the handler of its operation code and the sender.</summary>
public sealed class NetworkManager : IModule
{
    private readonly Dictionary<short, Action<IncommingMessage>> m_Handlers = [];
    private string? m_Url;

    public void SetUrl(string url) => m_Url = url;

    public void SetHandler(short opCode, Action<IncommingMessage> handlerMethod) => m_Handlers[opCode] = handlerMethod;

    public void SendMessage(short opCode, object packet, ResponseCallback? responseCallback = null, int timeoutSecs = 30) =>
        Exchange(opCode, packet as string ?? Json.Write(packet), responseCallback, timeoutSecs).Forget();

    private async Task Exchange(short opCode, string text, ResponseCallback? responseCallback, int timeoutSecs)
    {
        var request = new WebRequest(m_Url ?? URLSetting.SERVER_SYNC_URL, "PUT")
        {
            Text = text,
            ContentType = "application/json",
            TimeLimit = timeoutSecs,
        };
        var answer = await Web.Send(request);
        if (!Enable)
            return;
        var message = answer switch
        {
            { Ok: true } => new IncommingMessage(opCode, answer.Text, ResponseStatus.Success),
            { Error: "Request timeout" } => new IncommingMessage(opCode, """{"code":501}""", ResponseStatus.Timeout),
            _ => new IncommingMessage(opCode, """{"code":500}""", ResponseStatus.Error),
        };
        Log.Guard(() => m_Handlers.GetValueOrDefault(opCode)?.Invoke(message));
        responseCallback?.Invoke(message.Status, message);
    }
}
