namespace Tovel.Game;

/// <summary>The last step of the guide to titles.</summary>
public sealed class TitleGui4 : BaseBoardGuide
{
    public override void OnGotClick()
    {
        base.OnGotClick();
        DataManager.ProcessData.showTitleGuide = false;
    }
}
