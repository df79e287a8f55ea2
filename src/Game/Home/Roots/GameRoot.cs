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
        _GamePlay?.CreatGame(built =>
        {
            callback?.Invoke(built);
            if (!built)
                Stage.Post(LeaveEmptyScreen);
        });
    }

    public override void Hidden()
    {
        _GamePlay?.DestroyGame();
        _imageMask.Hide();
        Node.Active = false;
    }

    public override bool IsVisible() => _GamePlay.Exists() && _GamePlay.Node.Children.Any(scene => !scene.Gone);

    /// <summary>Unless the caller has led the player away itself: home, and a word of why once its curtain has lifted.</summary>
    private void LeaveEmptyScreen()
    {
        if (!Node.Active || IsVisible())
            return;
        MainSceneDirector.Instance?.SwitchUi(GameUI.Home);
        Timer.Schedule(AppThreadController.instance, 0.5f, () => UIManager.OpenUIAsync("NetConnectFailDialog.prefab"));
    }
}
