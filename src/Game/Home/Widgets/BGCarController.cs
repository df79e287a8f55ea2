namespace Tovel.Game;

/// <summary>A decoration of the backdrop that moves only while the home screen is shown.</summary>
public sealed class BGCarController : BaseHomeUI
{
    public override void OnShow()
    {
        base.OnShow();
        Node.Active = true;
    }

    public override void OnHidden()
    {
        base.OnHidden();
        Node.Active = false;
    }
}
