namespace Tovel.Game;

/// <summary>Looks like a square of the board, and passes taps on to it.</summary>
public sealed class ClueSquare : Component, ITapped
{
    public Panel Face = null!;
    public Label Letter = null!, Number = null!;
    public Node Cursor = null!;

    private CrosswordSquare original = null!;

    public void Follow(CrosswordSquare cell)
    {
        original = cell;
        cell.Updated += Update;
        Update();
    }

    public void Tapped(Pointer pointer) => original.OnClick();

    protected override void WhenDestroyed() => original.Updated -= Update;

    private void Update()
    {
        Face.Look = original.bgImage.Look;
        Letter.Text = original.Letter;
        Letter.Colour = original.letterText.color;
        Number.Text = original.numText.Text;
        Cursor.Active = original.cursor is { Active: true };
    }
}
