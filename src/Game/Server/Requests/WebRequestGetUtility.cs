/*
 * Sends requests through Web.Send and hands the answer to a callback, to the awaiting caller, or
 * to both. The public methods all lead to Request, which treats two types specially: POST gets a
 * multipart body, and FILE has its bytes saved before anyone sees the answer. The other types are
 * sent alike, as plain requests for the address.
 */
namespace Tovel.Game;

/// <summary>Fetches texts, pictures, bundles and files. A picture comes as bytes, for <see cref="Art.FromEncoded"/>.</summary>
public sealed class WebRequestGetUtility
{
    public enum RequestType
    {
        TEXT_GET,
        TEXTUREE_GET,
        FILE,
        ASSETBUNDEL,
        POST,
    }

    public static WebRequestGetUtility Instance { get; } = new();

    public void Get(string url, Action<WebAnswer>? action, RequestType requestType = RequestType.TEXT_GET, string? filePath = null) =>
        Request(url, action, requestType, filePath: filePath).Forget();

    public void GetTexture(string url, Action<WebAnswer> action) => Get(url, action, RequestType.TEXTUREE_GET);

    public void GetCacheAssetBundle(string url, Action<WebAnswer> action) => Get(url, action, RequestType.ASSETBUNDEL);

    public Task<WebAnswer> GetBundle(string url, RequestType requestType = RequestType.TEXT_GET, string? filePath = null) =>
        Request(url, null, requestType, filePath: filePath);

    /// <summary>
    /// The callback runs before the task completes, so an awaiting caller resumes after it. For
    /// FILE, the answer passed on is the one from Save, so a failed write reaches both as a failed
    /// answer.
    /// </summary>
    public async Task<WebAnswer> Request(string url, Action<WebAnswer>? action, RequestType type,
        Dictionary<string, string>? formData = null, string? filePath = null)
    {
        var answer = await Web.Send(type == RequestType.POST ? Multipart(url, formData ?? []) : new WebRequest(url));
        if (type == RequestType.FILE && answer.Ok)
            answer = await Work.Run(() => Save(answer, filePath));
        Log.Guard(() => action?.Invoke(answer));
        return answer;
    }

    private static WebRequest Multipart(string url, Dictionary<string, string> sections)
    {
        // The boundary must not occur in any value, since values go in unescaped; a fresh GUID of
        // 32 hex digits makes that practically certain.
        var boundary = Guid.NewGuid().ToString("N");
        var text = string.Concat(sections.Select(section =>
            $"--{boundary}\r\nContent-Disposition: form-data; name=\"{Uri.EscapeDataString(section.Key)}\"\r\n\r\n{section.Value}\r\n"));
        // Each part opens with two dashes and the boundary; the last line adds two more dashes to
        // close the body. With no sections, only that closing line is sent.
        return new WebRequest(url, "POST") { ContentType = "multipart/form-data; boundary=" + boundary, Text = $"{text}--{boundary}--\r\n" };
    }

    private static WebAnswer Save(WebAnswer answer, string? filePath)
    {
        try
        {
            PrivateFiles.Write(filePath ?? "", answer.Bytes);
            return answer;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or ArgumentException)
        {
            // Turns these write errors into an answer, so callers judge a failed save just as they
            // judge a failed download. Other exceptions pass through to the task.
            return WebAnswer.Failed(e.Message, WebResult.DataError);
        }
    }
}
