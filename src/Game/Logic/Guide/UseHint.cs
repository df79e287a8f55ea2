namespace Zumbrile.Guide;

/// <summary>Gives the player a first hint for nothing.</summary>
public sealed class UseHint : LogicGuide
{
    private const float ButtonArrives = 0.3f;

    public override void OnOpen()
    {
        var hint = Page.keyBoard.Hint;
        Show(hint.Node, "Stuck on an answer? <b>Try using a hint</b>. It will show you the clue and the solution for the next cell.");
        finger!.Active = false;
        hint.Click.Clear();
        hint.Click.Add(OnHintClick);
        // The row of buttons slides down as the keys go.
        Clock.After(ButtonArrives, () =>
        {
            if (!Gone)
                PointAt(hint.Node);
        });
    }

    private void OnHintClick()
    {
        EventDispatcher.TriggerEvent(GlobalEvents.OnZumbrileHintUsed);
        Page.keyBoard.CheckADs();
        Next();
    }
}
