namespace Tovel.Game;

/// <summary>The screen on which the scene of the current game mode is built.</summary>
public sealed class GameRoot : BaseRoot
{
    public GamePlay? _GamePlay { get; private set; }

    public override GameUI _UiType => GameUI.Game;

    public override void Init() => _GamePlay = Node.At("GameRoot").Get<GamePlay>();

    public override void Show(Action<bool>? callback)
    {
        Node.Active = true;
        _GamePlay?.CreatGame(callback);
    }

    public override void Hidden()
    {
        _GamePlay?.DestroyGame();
        _imageMask.Hide();
        Node.Active = false;
    }

    public override bool IsVisible() => _GamePlay.Exists() && _GamePlay.Node.Children.Any(scene => !scene.Gone);
}
