using System.Text;
using System.Threading;

namespace Tovel.Engine;

/// <summary>One request for <see cref="Web.Send"/>, and its progress.</summary>
public sealed class WebRequest(string url, string method = "GET")
{
    readonly CancellationTokenSource abort = new();

    public string Url { get; } = url;
    public string Method { get; set; } = method;
    public Dictionary<string, string> Headers { get; } = new(StringComparer.OrdinalIgnoreCase);
    public byte[]? Body { get; set; }

    /// <summary>The body as UTF-8 text.</summary>
    public string Text
    {
        get => Encoding.UTF8.GetString(Body ?? []);
        set => Body = Encoding.UTF8.GetBytes(value);
    }

    public string? ContentType
    {
        get => Headers.GetValueOrDefault("Content-Type");
        set
        {
            if (value is null) Headers.Remove("Content-Type");
            else Headers["Content-Type"] = value;
        }
    }

    /// <summary>Seconds for the whole exchange.</summary>
    public float TimeLimit { get; set; } = 30;

    /// <summary>The most bytes that the answer may have.</summary>
    public int SizeLimit { get; set; } = 128 << 20;

    /// <summary>The share of the answer that has arrived, from 0 to 1.</summary>
    public float Progress { get; internal set; }

    internal CancellationToken Aborted => abort.Token;

    /// <summary>Asks for a part of the file only; both ends count.</summary>
    public void SetRange(long from, long? to = null) => Headers["Range"] = $"bytes={from}-{to}";

    public void SetForm(IEnumerable<KeyValuePair<string, string>> fields)
    {
        ContentType = "application/x-www-form-urlencoded";
        Text = string.Join('&', fields.Select(field => $"{Uri.EscapeDataString(field.Key)}={Uri.EscapeDataString(field.Value)}"));
    }

    /// <summary>Ends the request with a connection error.</summary>
    public void Abort() => abort.Cancel();
}
