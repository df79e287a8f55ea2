using System.Text;

namespace Tovel.Engine;

/// <summary>How a request ended.</summary>
public enum WebResult { Success, ConnectionError, HttpError, DataError }

/// <summary>What came of a <see cref="WebRequest"/>.</summary>
public sealed class WebAnswer
{
    public WebResult Result { get; private init; }

    /// <summary>The HTTP status; 0 where no server answered.</summary>
    public int Status { get; private init; }

    /// <summary>After a connection error, what had arrived before it.</summary>
    public byte[] Bytes { get; private init; } = [];
    public string? Error { get; private init; }
    public Dictionary<string, string> Headers { get; } = new(StringComparer.OrdinalIgnoreCase);
    public bool Ok => Result == WebResult.Success;
    public string Text => Encoding.UTF8.GetString(Bytes);

    public static WebAnswer Of(string text, int status = 200) => Of(Encoding.UTF8.GetBytes(text), status);

    public static WebAnswer Of(byte[] bytes, int status = 200) => status is >= 200 and < 300
        ? new() { Status = status, Bytes = bytes }
        : new() { Status = status, Bytes = bytes, Result = WebResult.HttpError, Error = $"HTTP {status}" };

    public static WebAnswer Failed(string error, WebResult result = WebResult.ConnectionError) => new() { Result = result, Error = error };

    /// <summary>A transfer that broke off in the middle.</summary>
    public static WebAnswer Torn(string error, byte[] arrived, int status) =>
        new() { Result = WebResult.ConnectionError, Error = error, Bytes = arrived, Status = status };
}
