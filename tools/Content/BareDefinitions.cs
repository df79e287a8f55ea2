using System.Text.RegularExpressions;

namespace Tovel.Content;

/// <summary>
/// Finds the clues that could stand in a dictionary as they are: short, with nobody in them, no example, no name and no joke.
/// A person would find a few more, and let a few of these pass.
/// </summary>
public sealed partial class BareDefinitions(Bank bank)
{
    const int MostWords = 5;

    /// <summary>Words that stand in a topic or a link as well, but show nothing.</summary>
    static readonly HashSet<string> General =
    [
        .. """
        act area asleep back bad big bit break busy capital charge clean cold color control copy country cover cure current cut deep direction
        does down drop early empty energy extra fall famous far fast fight final fine five force forward fresh friendly full funny gap gear go
        good group grow half happy hard his hit hold home honest hot hundred inside job keep land large law line little loose lose main man mark
        meet money mood move neat new number open order outside part party past people person place plan play plus power praise price private
        project promise push put quiet raise rest rich rough round rule run safe secret see send set share short show silly single sleep small
        smell smooth soft sound spot steady story strange strong stuff surprise sweet tell ten thick thin think thousand three tight time top
        total trade trip try turn twelve twist up use view wait walk well white win woman work world year
        """.Split([' ', '\n', '\r'], StringSplitOptions.RemoveEmptyEntries).Select(English.Stem),
    ];

    readonly HashSet<string> thingsToSee =
    [
        .. bank.Answers.Where(line => line is { Category: not 4, Difficulty: < 3 }).Select(line => line.Answer)
            .Intersect(bank.PictureWords()).Select(English.Stem).Except(General),
    ];

    public bool Contain(string clue)
    {
        int words = clue.AsSpan().Count(' ') + 1;
        if (words > MostWords || Opening().IsMatch(clue) || Liveliness().IsMatch(clue)) return false;
        // So few words have no room for more than the meaning; one more may show something.
        return words < MostWords || !English.Words(clue).Select(English.Stem).Any(thingsToSee.Contains);
    }

    [GeneratedRegex(@"^(?:Like|It|He|She|They|We|You|I|Where|What|When|Whose|This|That|Its|His|Her|How|A|The|One|Two|Three|Four|Five|Six
        |Nobody|Everybody|Some|Do|Don't|Not)\b", RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex Opening();

    /// <summary>
    /// A blank, a voice, a number, somebody's own, somebody spoken to, an example, a list, or a name other than in "Capital of Peru".
    /// </summary>
    [GeneratedRegex("""
        [_"!?:;{\d] | \.\. | (?<!\w)' | 's\b | s'
        | \b(?:you|your|yours|my|me|I|us|like|it|its|them|him|her|say|example|never|nobody|for\ one)\b
        | ,.*, | ,(?!\ (?:as|or)\ ) | (?<!^Capital\ of.*)\ [A-Z]
        """, RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex Liveliness();
}
