using static Tovel.Game.ProfileShortcuts;

namespace Tovel.Game;

/// <summary>The grids of the Style tab in a window. Its argument is the <see cref="DecorationType"/> to begin with.</summary>
public sealed class DecorationDialog : UIWindowBase
{
    public DecorationPanels Styles = null!;

    public override void OnOpen()
    {
        base.OnOpen();
        Styles.Fill(Arg(0, DecorationType.skin));
    }

    public override void OnClose()
    {
        base.OnClose();
        Decorations.ClearDecorationLoad();
    }
}
