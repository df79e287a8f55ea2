namespace Tovel.Game;

/// <summary>Explains the month at the first visit, with its first step in front of the mask.</summary>
public sealed class DailyViewGuide : Component
{
    public Node firstUI = null!;

    public void ClickOk()
    {
        PlaySound("btn_normal.wav");
        Node.Active = false;
        firstUI.Order = null;
        firstUI.TakesTouches = true;
    }

    protected override void WhenStarted()
    {
        firstUI.Order = new DrawOrder(DrawLayer.UI, (int)UiLayerOrder.Guide);
        firstUI.TakesTouches = false;
    }
}
