/*
 * Explains a clue's keyword in a notice: Show passes the keyword along as the window's argument,
 * and OnOpen looks up the sentence for it.
 */
namespace Tovel.Game;

/// <summary>Drops in for two seconds to explain the keyword with which it is opened.</summary>
public sealed class ThemeNotice : DroppingNotice
{
    private const string TemplateName = "ThemeNotice.prefab";

    public Label text = null!;

    public static void Show(string keyword)
    {
        // While a notice is up, another call does nothing, so the explanation on show is not
        // replaced.
        if (UIManager.GetUI(TemplateName) == null)
            UIManager.OpenUIAsync(TemplateName, OpenType.Replace, null, keyword);
    }

    public override void OnOpen()
    {
        base.OnOpen();
        // The match is exact, capitals included. A word that is not listed leaves the text empty.
        text.Text = Arg<string>(0) switch
        {
            "Amend" => "Add/Remove/Change a letter from the above answer to get the answer.",
            "Anagram" => "The answer is made up of the letters from the above answer.",
            "Morph" => "Add/Remove/Change a word or part from the above answer to get the answer.",
            "Relational" => "The answer is related to another answer in the puzzle.",
            "Rainbow" => "Solve the top answer to complete the puzzle. The other answers give clues to the top answer!",
            "ThemeTitle" => "All the answers relate to the theme at the top.",
            _ => "",
        };
    }
}
