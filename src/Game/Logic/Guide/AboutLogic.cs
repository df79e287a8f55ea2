namespace Zumbrile.Guide;

/// <summary>Tells what a logic page is.</summary>
public sealed class AboutLogic : UIWindowBase
{
    public override void CloseByBackPress() => ClickOk();

    public void ClickOk()
    {
        if (!ResponseClick)
            return;
        Close();
        GuideMgr.CheckGuide();
    }
}
