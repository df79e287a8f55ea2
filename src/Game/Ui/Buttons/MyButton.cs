namespace Tovel.Game;

/// <summary>Joins the button of its node to a method that subclasses override.</summary>
public class MyButton : Component
{
    public Button? button => Node.Get<Button>();

    protected override void WhenStarted() => button?.Click.Add(OnButtonClick);

    public virtual void OnButtonClick() { }
}
