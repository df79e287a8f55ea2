namespace Tovel.Game;

/// <summary>The gallery's window for trying the four ways of opening: each button opens another of its kind.</summary>
public sealed class SampleDialog : UIWindowBase
{
    public Label heading = null!;

    public override bool IsSingle => false;

    /// <summary>Arguments: the number that it shows.</summary>
    public override void OnOpen()
    {
        base.OnOpen();
        int number = Arg(0, 1);
        heading.Text = $"Window {number}";
        // Each stands a little aside, so that one sees what lies below.
        Node.At("Content").Offset = new Vector2(0, 300 - 96 * (number % 6));
    }

    public void OpenAnother(OpenType type) => UIManager.OpenUIAsync(uiName, type, callback: null, Arg(0, 1) + 1);
}
