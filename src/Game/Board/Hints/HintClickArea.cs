/*
 * Turns pointer and keyboard input into a target for the waiting hint. Open sets the hint and
 * board and shows the cover; WhenStepped then passes the current aim to the hint every step, and a
 * release or a confirming key hands the final position to OnChooseTargetClick. The followsFocus
 * flag decides whether the aim comes from the focused square or the pointer.
 */
using System.Numerics;

namespace Tovel.Game;

/// <summary>Covers the screen while a tapped hint waits for its target, from the pointer or from the keys.</summary>
public sealed class HintClickArea : Component, IPressed
{
    private BaseCellManager board = null!;
    private bool followsFocus;
    private Vector2 lastPointer;

    public BaseDragHint? hint { get; private set; }

    public bool IsDuringChoose
    {
        get => Node.Active;
        set => Node.Active = value;
    }

    public void Open(BaseDragHint waiting, BaseCellManager cells)
    {
        hint = waiting;
        board = cells;
        followsFocus = false;
        // Remembered so that the first step doesn't take the pointer's old place for a movement.
        lastPointer = Input.Position;
        IsDuringChoose = true;
    }

    /// <summary>Aims at the focused square until the pointer moves.</summary>
    public void FollowFocus()
    {
        followsFocus = true;
        if (board.CurCell == null)
            board.FocusOneNotFilledWord();
        else
            board.MoveCellCenter(board.CurCell);
    }

    public void Pressed(Pointer pointer)
    {
    }

    public void Released(Pointer pointer)
    {
        if (IsDuringChoose)
            hint?.OnChooseTargetClick(pointer.Position);
    }

    protected override void WhenCreated()
    {
        AppEngine.GetSystem<UiLayerSystem>().HighLightUI(Node, UILayer.Default, (int)UiLayerOrder.High, true);
        Input.ListenForKeys(this, OnRealKey);
    }

    protected override void WhenStepped(float seconds)
    {
        // Any pointer movement takes the aim back from the keys.
        if (Input.Position != lastPointer)
            followsFocus = false;
        lastPointer = Input.Position;
        hint?.AimAt(Aim);
    }

    private Vector2 Aim => followsFocus && board.CurCell != null ? board.CurCell.TouchBox.Middle : Input.Position;

    /// <summary>Arrows and Tab aim; Enter, Space or the hint's own digit uses it.</summary>
    private bool OnRealKey(KeyPress press)
    {
        if (hint == null || press.Key is Key.Escape or Key.F9 or Key.F11)
            return false;
        // The digit is compared as a character: Hint2 answers to '0' + 2, which is '2'.
        bool ownDigit = press.Key == Key.Character && press.Character == '0' + (int)hint.Kind;
        if (ownDigit || press.Key is Key.Enter or Key.Space)
        {
            // Swallowed, so that holding down the digit that began the aiming doesn't also spend
            // the hint.
            if (press.Repeat)
                return true;
            // With the pointer over no valid target, the first press only moves the aim to the
            // focused square, and the next one uses it.
            if (followsFocus || hint.AimAt(Aim))
                hint.OnChooseTargetClick(Aim);
            else
                FollowFocus();
        }
        else if (board.MoveByKey(press))
        {
            FollowFocus();
        }
        // Other keys are swallowed too, so they don't reach the game beneath while a target is
        // awaited.
        return true;
    }
}
