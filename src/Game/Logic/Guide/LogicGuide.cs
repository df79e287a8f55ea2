using System.Numerics;

namespace Zumbrile.Guide;

/// <summary>A step of the lesson: it lifts a part of the page, points at it, and leads on to the next step.</summary>
public abstract class LogicGuide : BaseBoardGuide
{
    private const float LowerKeys = -600;

    public Node? finger;

    protected static LogicGameUI Page => LogicGameUI.inst!;

    public override void OnClose()
    {
        base.OnClose();
        LogicGameUI.inst?.ShowPet(true);
    }

    protected static Cell Cell(string label) => Page.board.Find(label)!;

    /// <summary>Opens the overlay with its target lifted.</summary>
    protected void Show(Node target, string text, bool takesTaps = true)
    {
        objs = [new GuideParam(new UILayerTarget(target, takesTaps), null, null, null, text)];
        base.OnOpen();
        // It speaks in the guide now.
        Page.ShowPet(false);
        PointAt(target, Vector2.Zero);
    }

    protected void PointAt(Node target, Vector2 aside)
    {
        if (finger == null)
            return;
        finger.Active = true;
        var place = target.LayoutBox.Middle;
        finger.LayoutPosition = place + aside;
        // At the foot of the screen the hand comes from above, and from the side that has room.
        finger.Turn = place.Y > LowerKeys ? 0 : place.X > 0 ? 205 : 150;
    }

    protected void Next()
    {
        UIManager.CloseUIWindow(this);
        GuideMgr.CheckGuide();
    }
}
