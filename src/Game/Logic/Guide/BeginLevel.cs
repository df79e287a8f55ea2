/*
 * Walks the player through two texts on cell A1: opening shows the first, the first accepted
 * Continue swaps the text in place, and the second hands over to the next step.
 */
namespace Zumbrile.Guide;

/// <summary>Shows the square to begin with, then what stands in it.</summary>
public sealed class BeginLevel : LogicGuide
{
    private bool toldClue;

    public override void OnOpen()
    {
        toldClue = false;
        Show(Cell("A1").Node, "The highlighted cell is the starting cell for this level.", takesTaps: false);
    }

    public void Continue()
    {
        if (!ResponseClick)
            return;
        if (toldClue)
        {
            Next();
            return;
        }
        toldClue = true;
        desText!.Text = "The <b>BOLD WORD</b> in the cell is the solution, while the text below offers a clue for the next cell.";
    }
}
