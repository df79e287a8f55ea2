namespace Tovel.Game;

/// <summary>Gives a screen's back button its cool-down; what it does is bound by its template.</summary>
public sealed class BackButton : Component
{
    /// <summary>The first child, unless the template names another.</summary>
    public Button? btn;

    protected override void WhenStarted()
    {
        btn ??= Node.Children[0].Ensure<Button>();
        btn.Click.Add(OnClick);
        btn.Node.Ensure<ButtonCD>().cdTime = 1.5f;
    }

    public void OnClick() { }
}
