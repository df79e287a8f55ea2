/*
 * Builds a request from its type, body and headers, sends it once through Web.Send, and gives the
 * answer first to the callback and then to the awaiting caller. PostJson and PostJsonAsync are
 * short ways into Request for JSON text. The type alone decides the verb, the content type and
 * which argument supplies the body.
 */
namespace Tovel.Game;

/// <summary>Posts to the game server and the cloud functions. It neither retries nor tells the player anything.</summary>
public sealed class WebRequestPostUtility
{
    /// <summary>
    /// The order matters: Request sends every value declared before POST_FORM as GET, so a new
    /// value must go on the proper side of it.
    /// </summary>
    public enum RequestType
    {
        TEXT_GET,
        TEXTUREE_GET,
        ASSETBUNDEL,
        POST_FORM,
        POST_URLENCODED,
        POST_JSON,
        POST_XML,
        POST_DIC,
    }

    public static WebRequestPostUtility Instance { get; } = new();

    /// <summary>The action gets whatever came of the request; judge it with <see cref="ServerAnswers.Accepted"/>.</summary>
    public Task<WebAnswer> PostJson(string url, Action<WebAnswer>? action, string json, Dictionary<string, string>? headers = null) =>
        Request(url, action, RequestType.POST_JSON, headers, new PostContent(json));

    /// <summary>
    /// Passes no callback; the answer comes only through the task.
    /// </summary>
    public Task<WebAnswer> PostJsonAsync(string url, string json, Dictionary<string, string>? headers = null) =>
        PostJson(url, null, json, headers);

    public async Task<WebAnswer> Request(string url, Action<WebAnswer>? action, RequestType type,
        Dictionary<string, string>? headers = null, PostContent? postContent = null, Dictionary<string, string>? dic = null)
    {
        var request = new WebRequest(url, type < RequestType.POST_FORM ? "GET" : "POST");
        if (type is RequestType.POST_FORM or RequestType.POST_DIC)
        {
            // POST_DIC reads its form from dic and POST_FORM from postContent; the argument not
            // chosen is ignored, and a missing form becomes an empty one.
            request.SetForm((type == RequestType.POST_DIC ? dic : postContent?.formData) ?? []);
        }
        else if (ContentTypeOf(type) is { } contentType)
        {
            request.ContentType = contentType;
            // Only the URL-encoded, JSON and XML types get here. The text is sent as given, so the
            // caller must already have encoded it; a missing text becomes an empty body.
            request.Text = postContent?.stringContent ?? "";
        }
        foreach (var (name, value) in headers ?? [])
            request.Headers[name] = value;

        var answer = await Web.Send(request);
        Log.Guard(() => action?.Invoke(answer));
        return answer;
    }

    private static string? ContentTypeOf(RequestType type) => type switch
    {
        RequestType.POST_URLENCODED => "application/x-www-form-urlencoded",
        RequestType.POST_JSON => "application/json",
        RequestType.POST_XML => "text/xml",
        _ => null,
    };

    /// <summary>The body of a post: a form or a text.</summary>
    public sealed class PostContent
    {
        /// <summary>
        /// Each constructor fills one of these two and leaves the other null, so the content must
        /// match the request type: a form given to POST_JSON would send an empty text.
        /// </summary>
        public readonly Dictionary<string, string>? formData;
        public readonly string? stringContent;

        public PostContent(Dictionary<string, string> formData) => this.formData = formData;

        public PostContent(string stringContent) => this.stringContent = stringContent;
    }
}
