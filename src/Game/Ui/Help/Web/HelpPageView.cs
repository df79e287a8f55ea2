using System.Net;
using System.Text.RegularExpressions;

namespace Tovel.Game;

/// <summary>
/// Shows the help pages of this device as text, in the place of a browser. A link to "message:x" sends x to the game, one to another page
/// opens that, and one to the web goes to the desktop's browser.
/// </summary>
public sealed partial class HelpPageView : Component
{
    private const string Local = "file://", Message = "message:";

    public LinkImageText Content = null!;
    public ScrollView Page = null!;

    private readonly Stack<string> history = [];
    private bool offline;

    /// <summary>Hears what a page tells the game.</summary>
    public Action<string>? Said { get; set; }

    /// <summary>Runs when a page is there.</summary>
    public Action? Loaded { get; set; }

    public bool CanGoBack => history.Count > 1;

    public void Load(string url)
    {
        if (!url.StartsWith(Local))
        {
            PlatformUtil.OpenUrl(url);
            return;
        }
        history.Push(url);
        Show();
        Loaded?.Invoke();
    }

    /// <summary>The functions that every page has: "setNetworkStatus", "userClickGoBack" and "setting".</summary>
    public void Run(string script)
    {
        if (script == "userClickGoBack()" && CanGoBack)
        {
            history.Pop();
            Show();
        }
        else if (script.StartsWith("setNetworkStatus("))
        {
            offline = script.Contains("\"0\"");
            Show();
        }
    }

    protected override void WhenCreated() => Content.onHrefClick.Add(link =>
    {
        if (link.StartsWith(Message))
            Said?.Invoke(Uri.UnescapeDataString(link[Message.Length..]));
        else
            Load(link.Contains("://") ? link : history.Peek()[..(history.Peek().LastIndexOf('/') + 1)] + link);
    });

    private void Show()
    {
        if (history.Count == 0)
            return;
        string path = Uri.UnescapeDataString(history.Peek()[Local.Length..]);
        string text = File.Exists(path) ? TextOf(File.ReadAllText(path)) : "This page is missing.";
        Content.text = (offline ? "<b>You are offline.</b>\n\n" : "") + text;
        Page.Position = 0;
    }

    // What no tag of ours stands for is left out.
    private static string TextOf(string html)
    {
        string body = HeadRegex().Replace(html, "");
        body = LinkRegex().Replace(SpaceRegex().Replace(body, " "), "<a href=$1>$2</a>");
        body = body.Replace("<h1>", "<size=54><b>").Replace("</h1>", "</b></size>\n\n").Replace("</p>", "\n\n").Replace("<br>", "\n");
        return WebUtility.HtmlDecode(OtherTagRegex().Replace(body, "")).Replace("\n ", "\n").Trim();
    }

    [GeneratedRegex("<head>.*?</head>|<script.*?</script>|<!--.*?-->", RegexOptions.Singleline)]
    private static partial Regex HeadRegex();

    [GeneratedRegex(@"\s+")]
    private static partial Regex SpaceRegex();

    [GeneratedRegex("<a href=\"([^\" >]+)\">(.*?)</a>")]
    private static partial Regex LinkRegex();

    [GeneratedRegex("<(?!/?(b|u|size|a)[ =>])[^>]*>")]
    private static partial Regex OtherTagRegex();
}
