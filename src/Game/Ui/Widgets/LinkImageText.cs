using System.Text.RegularExpressions;

namespace Tovel.Game;

/// <summary>Gives its node's label blue links that can be tapped, and pictures written as quad tags.</summary>
public sealed partial class LinkImageText : Component, ITapped
{
    /// <summary>Hears the target of a tapped link.</summary>
    public Signal<string> onHrefClick { get; } = new();

    public string text
    {
        get;
        set
        {
            field = value;
            string pictured = ImageRegex().Replace(value, "<size=$2><sprite=$1></size>");
            Node.SetText(HrefRegex().Replace(pictured, "<a href=$1><color=sky.deep>$2</color></a>"));
        }
    } = "";

    protected override void WhenCreated()
    {
        if (text == "" && Node.Get<Label>() is { } label)
            text = label.Text;
    }

    public void Tapped(Pointer pointer)
    {
        if (Node.Get<Label>()?.LinkAt(pointer.Position) is { } link)
            onHrefClick.Raise(link);
    }

    [GeneratedRegex(@"<quad name=(.+?) size=(\d*\.?\d+%?) width=(\d*\.?\d+%?) />", RegexOptions.Singleline)]
    private static partial Regex ImageRegex();

    [GeneratedRegex(@"<a href=([^>\n\s]+)>(.*?)(</a>)", RegexOptions.Singleline)]
    private static partial Regex HrefRegex();
}
