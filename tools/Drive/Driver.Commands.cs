/*
 * Turns one line of text into a call on the driver, the store, the clock or the outside services.
 * Do cuts the line into words, and a switch on them picks the arm, which answers JSON or an empty
 * string. Words that fit no arm, bad numbers and bad dates end in a DriveException. Arms are tried
 * from the top, so an exact form such as "film off" has to stand above the general one.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Tovel.Drive;

// The command language; README.md beside this file tells it.
public sealed partial class Driver
{
    /// <summary>Carries out one line, and answers its value as JSON, or "" if it has none. Throws a <see cref="DriveException"/> if it fails.</summary>
    public string Do(string line)
    {
        string[] words = [.. Word().Matches(line).Select(word => word.Groups["text"].Value)];

        // The rest of the line after so many words, for texts with blanks or quotes in them.
        string Rest(int skipped) => words.Length == skipped + 1 ? words[skipped] : line[Word().Matches(line)[skipped].Index..].Trim();

        if (words.Length == 0 || words[0].StartsWith('#')) return "";
        switch (words)
        {
            // Rest(1) drops the quotes only if a single word follows; with more words it answers
            // the line as written from the second word on, so tap New Game works without quotes.
            case ["tap", _, ..]: Tap(Rest(1)); return "";
            // The target is one word here, so one with blanks needs quotes: hold New Game would
            // read Game as the seconds and fail.
            case ["hold", var target, .. var more]: Hold(target, Number(more, 1)); return "";
            case ["drag", var from, var to, .. var more]: Drag(from, to, Number(more, 0.3)); return "";
            case ["wheel", var target, var notches]: Wheel(target, (float)Number(notches)); return "";
            case ["type", _, ..]: Type(Rest(1)); return "";
            case ["key", var key]: Key(key); return "";
            case ["wait", var target, .. var more]: Wait(target, Number(more, 10)); return "";
            case ["gone", var target, .. var more]: WaitGone(target, Number(more, 10)); return "";
            case ["idle", .. var more]: return Json.Write(Idle(Number(more, 20)));
            case ["see"]: return See();
            case ["see", ..]: return See(Rest(1));
            case ["expect", _, ..]: Expect(Rest(1)); return "";
            case ["shot", _, ..]: Shot(Rest(1)); return "";
            case ["film", "off"]: Film(null); return "";
            case ["film", var folder, .. var more]: Film(folder, (int)Number(more, 4)); return "";
            case ["measure", "on"]: StartMeasuring(atPace: true); return "";
            case ["measure", .. var more]: return Json.Write(Measure(Number(more, 2)));
            case ["load"]: Load(); return "";
            case ["run", var seconds]: Run(Number(seconds)); return "";
            case ["size", var size]: Resize(size); return "";
            case ["get", var key]: return Json.Write(Store.Get(key));
            // Only a value that is a single word ending in a quote counts as quoted: set lives "5"
            // stores a text, set lives 5 leaves the type to Set.
            case ["set", var key, _, ..]: Set(key, Rest(2), quoted: words.Length == 3 && line.TrimEnd().EndsWith('"')); return Json.Write(Store.Get(key));
            case ["field", var name]: return Json.Write(Call("field", name));
            case ["field", var name, ..]: return Json.Write(Call("field", name, Rest(2)));
            case ["call"]: return Json.Write(DevCommands.Names.Select(DevCommands.Usage));
            case ["call", var name, .. var arguments]: return Call(name, arguments) is { } answer ? Json.Write(answer) : "";
            case ["clock"]: return Json.Write(Clock.UtcNow);
            case ["clock", ..]: TurnClock(Rest(1)); return Json.Write(Clock.UtcNow);
            case ["pause"]: Pause(); return "";
            case ["resume"]: Resume(); return "";
            case ["service", var name]: return Json.Write(Outside.Get(name));
            case ["service", var name, ..]: Outside.Set(name, Rest(2) == "normal" ? null : Rest(2)); return "";
            case ["hear"]: return Json.Write(Hear());
            // Asking empties both lists, even of the reports that lack the text.
            case ["log", ..]: return Json.Write(new { errors = Errors(), reports = Reports(words.Length > 1 ? Rest(1) : "").Select(report => $"{report}") });
            default: throw new DriveException($"Not a command: {line}");
        }
    }

    /// <summary>Runs the method that is marked with this <see cref="DevCommandAttribute"/>, to its end if it is a task.</summary>
    public object? Call(string name, params string[] arguments)
    {
        try
        {
            // Await moves the frames until the task ends and rethrows its exception unwrapped, so
            // a DevCommandException from inside the task reaches the catch too.
            return Await(DevCommands.Run(name, arguments));
        }
        catch (DevCommandException e)
        {
            throw new DriveException($"{e.Message} (\"call\" alone lists the commands.)");
        }
    }

    /// <summary>A key keeps its type; a new one gets the type that the value looks like.</summary>
    static void Set(string key, string text, bool quoted)
    {
        // The old value steers the type: a float key given 2 skips the int branch and stays a
        // float, while a new key given 2 becomes an int, given 2.5 a float and given abc a text.
        object? old = Store.Get(key);
        if (quoted || old is string) Store.SetText(key, text);
        else if (old is not float && int.TryParse(text, out int whole)) Store.SetInt(key, whole);
        else if (float.TryParse(text, NumberStyles.Float, null, out float real)) Store.SetFloat(key, real);
        else Store.SetText(key, text);
    }

    static void TurnClock(string text)
    {
        if (text is ['+' or '-', ..]) Clock.Shift(TimeSpan.FromSeconds(Number(text)));
        else Clock.SetDate(DateOf(text));
    }

    /// <summary>
    /// A text without a zone is taken as UTC and one with an offset is converted:
    /// 2026-03-11T12:00+02:00 means 10:00 UTC.
    /// </summary>
    internal static DateTime DateOf(string text) =>
        text == "now" ? DateTime.UtcNow
        : DateTime.TryParse(text, null, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out var date) ? date
        : throw new DriveException($"{text} is no date.");

    internal static void Resize(string size, double scale = 1)
    {
        if (size.Split('x') is not [var wide, var high]) throw new DriveException($"Write a size as 1080x1920, not as {size}.");
        Screen.Resize((int)(Number(wide) * scale), (int)(Number(high) * scale));
    }

    internal static double Number(string text) => double.TryParse(text, out double number) ? number : throw new DriveException($"{text} is no number.");

    static double Number(string[] words, double otherwise) => words is [] ? otherwise : Number(string.Join(' ', words));

    /// <summary>
    /// A quoted word loses its quotes, but only if a blank or the end follows the closing one;
    /// otherwise the second branch keeps them as plain characters, as in "a"b.
    /// </summary>
    [GeneratedRegex("""
        "(?<text>[^"]*)"(?=\s|$)|(?<text>\S+)
        """)]
    private static partial Regex Word();
}
