namespace Tovel.Game;

/// <summary>A banner that drops in from the top and, unless it is told to stay, rises again after two seconds.</summary>
public abstract class DroppingNotice : BaseSideFloatWindow
{
    protected DroppingNotice() => autoClose = true;

    protected override float StaySeconds => 2;
}
