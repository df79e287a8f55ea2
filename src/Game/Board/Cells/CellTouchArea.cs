namespace Tovel.Game;

/// <summary>Takes the taps of its square where that is drawn, which a mode may move away from its place in the grid.</summary>
public sealed class CellTouchArea : Component, ITapped
{
    public void Tapped(Pointer pointer) => Node.Above<BaseCell>()?.OnClick();
}
