/*
 * Reads the wrong count and the board's scale once on creation. After that the crosses follow
 * OnZumbrileWrongRefreshed, and the zoom buttons follow each ChangeScale. The listeners added in
 * WhenCreated go again in WhenDestroyed, with the same method and priority.
 */
namespace Zumbrile;

/// <summary>The top of the logic page: its title, a cross for each wrong answer, and the way back.</summary>
public sealed class TopView : Component
{
    public Label topic = null!;
    public Node redcross1 = null!, redcross2 = null!, redcross3 = null!;
    public Node ObjZoomIn = null!, ObjZoomOut = null!;
    public Board board = null!;

    /// <summary>
    /// Set by the first Back and not reset here, so a second tap or back key can't finish the hint
    /// or start the way home twice.
    /// </summary>
    private bool leaving;

    public void Back()
    {
        if (leaving)
            return;
        leaving = true;
        PlaySound("panel_close.wav");
        board.FinishHint();
        GameMgr.QuitGame();
    }

    public void ChangeScale()
    {
        PlaySound("panel_close.wav");
        board.ChangeScale();
        UpdateScale();
    }

    public void UpdateScale()
    {
        ObjZoomIn.Active = !Board.IsLarge;
        ObjZoomOut.Active = Board.IsLarge;
    }

    public void UpdateWrongCount()
    {
        // With a wrongCount of 2 the first two crosses show; the third comes at 3, the count at
        // which GameFailedCheck opens its popup.
        redcross1.Active = GameMgr.wrongCount > 0;
        redcross2.Active = GameMgr.wrongCount > 1;
        redcross3.Active = GameMgr.wrongCount > 2;
    }

    protected override void WhenCreated()
    {
        topic.Text = GameMgr.currentLevelWrapper?.level?.name;
        UpdateWrongCount();
        UpdateScale();
        EventDispatcher.AddEventListener(GlobalEvents.OnZumbrileWrongRefreshed, UpdateWrongCount);
        KeyEventManager.AddBackPressListener(KeyEventManager.Priority.low, OnBackPressed);
    }

    protected override void WhenDestroyed()
    {
        EventDispatcher.RemoveEventListener(GlobalEvents.OnZumbrileWrongRefreshed, UpdateWrongCount);
        KeyEventManager.RemoveBackPressListener(KeyEventManager.Priority.low, OnBackPressed);
    }

    private bool OnBackPressed()
    {
        Back();
        return true;
    }
}
