namespace GameBase;

/// <summary>
/// Runs a scene that is no letter board: knows its parts, owns its state machine and the times of its round, and holds touches back
/// while something moves.
/// </summary>
public abstract class BaseGameManager : Component
{
    private const string Shop = "ShopDialog.prefab";
    private const float UpdateInterval = 0.2f;

    public Node BanClickPanel = null!;

    private float time;

    /// <summary>Raised five times a second.</summary>
    public event Action? OnTimeUpdate;

    public BaseFSM FSM { get; private set; } = null!;

    protected abstract PlayTime RoundData { get; }

    public void BanClick(bool ban) => BanClickPanel.Active = ban;

    public T GetEntity<T>() where T : GameEntity => Node.Below<T>()!;

    protected virtual void InitGame()
    {
        FSM = Node.Get<BaseFSM>()!;
        FSM.Init(this);
        FSM.StartRun();
    }

    /// <summary>The shop opens over the round, or leaves it.</summary>
    protected abstract void GamePause(bool pause);

    protected override void WhenStarted()
    {
        foreach (var part in Node.AllBelow<GameEntity>())
            part.Game = this;
        EventDispatcher.AddEventListener<string>("OpenUI", OnOpenUI);
        EventDispatcher.AddEventListener(GlobalEvents.ShopOver, OnShopOver);
        InitGame();
    }

    protected override void WhenDestroyed()
    {
        EventDispatcher.RemoveEventListener<string>("OpenUI", OnOpenUI);
        EventDispatcher.RemoveEventListener(GlobalEvents.ShopOver, OnShopOver);
    }

    protected override void WhenStepped(float seconds)
    {
        time += seconds;
        if (time < UpdateInterval)
            return;
        time = 0;
        OnTimeUpdate?.Invoke();
    }

    protected override void WhenAppFocused(bool focused) => RoundData.GameOnApplicationFocus(focused);

    private void OnOpenUI(string name)
    {
        if (name != Shop)
            return;
        FSM.TriggerEvent(BaseFSM.Event_Popup);
        GamePause(true);
    }

    private void OnShopOver()
    {
        FSM.TriggerEvent(BaseFSM.Event_PopupClose);
        GamePause(false);
    }
}
