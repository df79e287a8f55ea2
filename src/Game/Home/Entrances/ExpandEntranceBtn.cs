namespace Tovel.Game;

/// <summary>An entrance that holds other entrances, and is there only while one of them is.</summary>
public sealed class ExpandEntranceBtn : BaseEntranceBtn
{
    public Animator? ani;

    public override void OnEnter()
    {
        base.OnEnter();
        Node.Active = childHomeUIs.OfType<BaseEntranceBtn>().Any(button => button.IsValid() && button.IsVisible());
    }

    public override void SetParentCtrl(BaseEntranceCtrl ctrl)
    {
        base.SetParentCtrl(ctrl);
        foreach (var button in childHomeUIs.OfType<BaseEntranceBtn>())
            button.SetParentCtrl(ctrl);
    }

    public void OnClickExpand()
    {
    }

    public void OnClickCollect()
    {
    }
}
