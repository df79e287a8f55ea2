using System.Buffers.Binary;
using System.Text;

namespace Tovel.Game;

/// <summary>How a request to the network ended.</summary>
public enum ResponseStatus { Default, Success, Timeout, Error, Unauthorized, Invalid, Failed, NotConnected, NotHandled }

public delegate void ResponseCallback(ResponseStatus status, IncommingMessage message);

/// <summary>The answer to a message, under the message's operation code.</summary>
public sealed record IncommingMessage(short OpCode, string Text, ResponseStatus Status)
{
    /// <summary>A number as <see cref="NetworkManager"/> sends it: four bytes, the highest first.</summary>
    public int AsInt() => BinaryPrimitives.ReadInt32BigEndian(Encoding.UTF8.GetBytes(Text));

    public T? Deserialize<T>() => Json.TryRead(Text, out T? packet) ? packet : default;
}

/// <summary>Exchanges JSON messages with one address; an answer reaches the handler of its operation code and the sender.</summary>
public sealed class NetworkManager : IModule
{
    private readonly Dictionary<short, Action<IncommingMessage>> m_Handlers = [];
    private string? m_Url;

    public void SetUrl(string url) => m_Url = url;

    public void SetHandler(short opCode, Action<IncommingMessage> handlerMethod) => m_Handlers[opCode] = handlerMethod;

    /// <summary>Takes the handler away, unless another one has taken its place.</summary>
    public void RemoveHandler(short opCode, Action<IncommingMessage> handlerMethod)
    {
        if (m_Handlers.GetValueOrDefault(opCode) == handlerMethod)
            m_Handlers.Remove(opCode);
    }

    /// <summary>A text, bytes or a number go as they are, and a packet as JSON.</summary>
    public void SendMessage(short opCode, object? packet = null, ResponseCallback? responseCallback = null, int timeoutSecs = 30) =>
        Exchange(opCode, TextOf(packet), responseCallback, timeoutSecs).Forget();

    private static string TextOf(object? packet)
    {
        switch (packet)
        {
            case null:
                return "";
            case string text:
                return text;
            case byte[] bytes:
                return Encoding.UTF8.GetString(bytes);
            case int number:
                byte[] four = new byte[sizeof(int)];
                BinaryPrimitives.WriteInt32BigEndian(four, number);
                return Encoding.UTF8.GetString(four);
            default:
                return Json.Write(packet);
        }
    }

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
