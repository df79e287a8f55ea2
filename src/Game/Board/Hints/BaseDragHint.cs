using System.Numerics;

namespace Tovel.Game;

/// <summary>A hint that is aimed: dragged onto the board, or tapped and then pointed there. Points are in layout units.</summary>
public abstract class BaseDragHint : BaseHint, IDragged
{
    public HintClickArea clickArea = null!;

    /// <summary>The icon that follows the finger.</summary>
    public Node DraggedObj = null!;

    private bool dragStarted;
    private UIWindowBase? topTipWindow;

    public bool IsChooseEnable
    {
        get => clickArea.IsDuringChoose && clickArea.hint == this;
        set
        {
            if (value)
                clickArea.Open(this, CellManager);
            else if (IsChooseEnable)
                clickArea.IsDuringChoose = false;
        }
    }

    /// <summary>Takes what lies at the world position as the target and highlights it; tells whether there is one.</summary>
    protected abstract bool PickTarget(Vector2 worldPos);

    /// <summary>Forgets the target and its highlight.</summary>
    protected abstract void ClearTarget();

    public bool IsPointerInCellsRect(Vector2 point) => CellManager.scrollViewport.LayoutBox.Contains(point);

    public static Vector2 GetWorldPos(Vector2 point) => point / Screen.UnitsPerWorld;

    /// <summary>Highlights what the hint would take at the point, and tells whether there is anything.</summary>
    public bool AimAt(Vector2 point)
    {
        if (IsPointerInCellsRect(point) && PickTarget(GetWorldPos(point)))
            return true;
        ClearTarget();
        return false;
    }

    public virtual void OnChooseTargetClick(Vector2 point) => UseAt(point);

    public override void PressByKey()
    {
        base.PressByKey();
        if (IsChooseEnable)
            clickArea.FollowFocus();
    }

    /// <summary>Gives up a use that has not been paid for.</summary>
    public void StopAiming()
    {
        if (IsPending)
            OnCancelHint();
    }

    void IDragged.DragBegan(Pointer pointer)
    {
        dragStarted = isPointerDown && IsPending;
        if (dragStarted)
            OnHintDragStart(pointer.Position);
    }

    void IDragged.Dragged(Pointer pointer)
    {
        if (dragStarted)
            OnHintDrag(pointer.Position);
    }

    void IDragged.DragEnded(Pointer pointer)
    {
        if (!dragStarted)
            return;
        dragStarted = isPointerDown = false;
        OnHintSelected(false);
        OnHintDragEnd(pointer.Position);
    }

    protected virtual void OnHintDragStart(Vector2 point)
    {
        DraggedObj.Active = true;
        OnHintDrag(point);
    }

    protected virtual void OnHintDrag(Vector2 point)
    {
        DraggedObj.LayoutPosition = point;
        AimAt(point);
    }

    protected virtual void OnHintDragEnd(Vector2 point)
    {
        DraggedObj.Active = false;
        // A finger that only wobbled on the button meant a tap.
        if (Node.LayoutBox.Contains(point))
            OnClick();
        else
            UseAt(point);
    }

    protected override void OnPointerUp(bool overButton)
    {
        if (!dragStarted)
            base.OnPointerUp(overButton);
    }

    protected override void OnClick()
    {
        PlaySound("hintfocuson.wav");
        IsChooseEnable = true;
        ShowTopTip();
    }

    protected override void OnLostFocus()
    {
        dragStarted = false;
        base.OnLostFocus();
    }

    protected override void OnHintStart()
    {
        base.OnHintStart();
        ShowTopTip();
    }

    protected override void OnCancelHint()
    {
        ClearTarget();
        OnHintEnd();
    }

    protected override void OnHintEnd()
    {
        dragStarted = false;
        DraggedObj.Active = false;
        IsChooseEnable = false;
        base.OnHintEnd();
        HideTopTip();
    }

    protected virtual void ShowTopTip()
    {
        if (!topTipWindow.Exists())
            topTipWindow = UIManager.OpenUIWindow(Notice, null, null, null, OpenType.Replace, this);
    }

    protected virtual void HideTopTip()
    {
        if (topTipWindow.Exists())
            topTipWindow.Close();
        topTipWindow = null;
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        HideTopTip();
    }

    private void UseAt(Vector2 point)
    {
        IsChooseEnable = false;
        HideTopTip();
        if (AimAt(point))
            UseHint(Kind);
        else
            OnCancelHint();
    }
}
