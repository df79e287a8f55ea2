/*
 * Lifts B2 and waits for a tap on it; the handler is removed before Next, so one tap leads on only
 * once.
 */
namespace Zumbrile.Guide;

/// <summary>Lets the player choose the first open square.</summary>
public sealed class TapOnTheCell : LogicGuide
{
    private Cell cell = null!;

    public override void OnOpen()
    {
        cell = Cell("B2");
        Show(cell.Node, "<b>Tap on the highlighted cell</b> to select it and enter the answer.");
        cell.selectButton.Click.Add(OnCellBtnClick);
    }

    private void OnCellBtnClick()
    {
        cell.selectButton.Click.Remove(OnCellBtnClick);
        Next();
    }
}
