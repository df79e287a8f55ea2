namespace Tovel.Services;

/// <summary>
/// How a stand-in answers, from words that can be joined: <c>offline</c>, <c>slow SECONDS</c>, <c>refuse CODE</c>, <c>twice</c>,
/// <c>never</c>. Any other word is the service's own; ask for it with <see cref="Has"/>.
/// </summary>
public sealed class Conduct
{
    private readonly string[] words;
    private readonly bool reachable;

    private Conduct(string[] words, bool reachable) => (this.words, this.reachable) = (words, reachable);

    public bool Offline => !reachable || Has("offline");
    public bool Twice => Has("twice");
    public bool Never => Has("never");
    public float? Slow => Has("slow") ? NumberAfter("slow") ?? 5 : null;
    public int? Refusal => Has("refuse") ? (int)(NumberAfter("refuse") ?? 500) : null;

    /// <summary>Neither offline nor refusing.</summary>
    public bool Ok => !Offline && Refusal is null;

    public static Conduct Parse(string text, bool reachable) => new(text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries), reachable);

    public bool Has(string word) => words.Contains(word);

    public float? NumberAfter(string word) =>
        float.TryParse(words.SkipWhile(other => other != word).ElementAtOrDefault(1), out float number) ? number : null;
}
