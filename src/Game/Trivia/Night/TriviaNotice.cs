namespace Tovel.Game;

/// <summary>Says which level opens a row of the board.</summary>
public sealed class TriviaNotice : BaseSideFloatWindow
{
    public Label text = null!;

    public TriviaNotice() => autoClose = true;

    public override void Init() => text.Text = $"LEVEL {Arg<int>(0)}";

    public override void OnClose() => AnnounceClose();
}
