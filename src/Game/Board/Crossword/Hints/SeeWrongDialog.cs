namespace Tovel.Game;

/// <summary>Asks before all letters are checked. Its argument is the price; 0 is free.</summary>
public sealed class SeeWrongDialog : UIWindowBase
{
    public Label priceText = null!;
    public Node priceTag = null!;

    public override void OnOpen()
    {
        base.OnOpen();
        int price = Arg<int>(0);
        priceTag.Active = price > 0;
        priceText.Text = price > 0 ? $"{price}" : "Free";
    }

    public void ClickYes()
    {
        if (!ResponseClick)
            return;
        EventDispatcher.TriggerEvent(GlobalEvents.UseSeeWrong);
        Close();
    }
}
