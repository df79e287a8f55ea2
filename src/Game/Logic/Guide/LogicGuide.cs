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
        PointAt(target);
    }

    protected void PointAt(Node target)
    {
        if (finger == null)
            return;
        finger.Active = true;
        var box = target.LayoutBox;
        // At the foot of the screen the hand comes from above, from the side that has room, and leaves a key's letter to be read.
        bool fromAbove = box.Middle.Y <= LowerKeys;
        finger.LayoutPosition = fromAbove ? new(box.Middle.X, box.Top) : box.Middle;
        finger.Turn = !fromAbove ? 0 : box.Middle.X > 0 ? 240 : 180;
    }

    protected void Next()
    {
        UIManager.CloseUIWindow(this);
        GuideMgr.CheckGuide();
    }
}
