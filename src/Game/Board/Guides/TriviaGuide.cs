namespace Tovel.Game;

/// <summary>An arrow guide without its picture.</summary>
public sealed class TriviaGuide : BaseBoardArrowGuide
{
    public override void OnOpen()
    {
        base.OnOpen();
        Node.Find("Content/Image")?.Active = false;
    }
}
