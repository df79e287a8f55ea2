/*
 * Writes the server's date into the title when the bar is created, and passes clicks on to the way
 * back and the help dialog.
 */
namespace Tovel.Game;

/// <summary>Names the day, explains the puzzle, and leads home.</summary>
public sealed class OneWordTitleBar : BaseTittleBar
{
    public Label DayText = null!;

    protected override AdManager.InterstitialCallPlace BackPlace => AdManager.InterstitialCallPlace.FlashBack;

    public void OnClickBack() => ClickBack();

    public void OnClickHelp() => UIManager.OpenUIAsync("QuestionRestDialog.prefab");

    protected override void WhenCreated()
    {
        base.WhenCreated();
        DayText.Text = $"{ServerTime:MMMM d}";
    }
}
