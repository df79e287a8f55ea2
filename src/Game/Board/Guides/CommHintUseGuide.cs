/*
 * Points at a hint button and shows the description that fits the type of the hint; the base
 * classes do the placing and the darkness.
 */
namespace Tovel.Game;

/// <summary>Introduces the hint that is its second argument.</summary>
public sealed class CommHintUseGuide : AdjustBoardArrowGuide
{
    public Node desHint1 = null!;
    public Node desHint2 = null!;
    public Node desHint3 = null!;
    public Node desHint4 = null!;

    protected override bool PlaysCloseClip => false;

    public override void OnOpen()
    {
        base.OnOpen();
        // A missing argument gives null, and then all four descriptions stay off.
        object? hint = objs.ElementAtOrDefault(1);
        desHint1.Active = hint is SpecificCellHint;
        desHint2.Active = hint is KeyboardHint;
        desHint3.Active = hint is MultiCellsHint;
        desHint4.Active = hint is SpecificWordHint;
    }

    public override void Close()
    {
        base.Close();
        // Clears the mask of the game root itself, whichever root was visible at opening.
        MainSceneDirector.Instance?.GetUIRoot(GameUI.Game)?._imageMask.Hide();
    }
}
