namespace Tovel.Game;

/// <summary>Explains linked clues. The opener's close action, which takes their colour off, runs however the guide ends.</summary>
public sealed class LinkWordGuide : BaseBoardArrowGuide
{
    private Action? closeCallBack;

    public override void OnOpen()
    {
        base.OnOpen();
        closeCallBack = guideParam.onClose;
    }

    public override void OnClose()
    {
        guideParam.onClose = closeCallBack;
        closeCallBack = null;
        base.OnClose();
    }
}
