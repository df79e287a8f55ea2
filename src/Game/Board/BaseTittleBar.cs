namespace Tovel.Game;

/// <summary>The top of a board: the settings button and the way out of the level.</summary>
public class BaseTittleBar : GameEntity
{
    protected bool canClick = true;

    public virtual bool onBackPressed()
    {
        if (GameManager?.fsmManager is not { IsInPlayingState: true } machine)
            return false;
        machine.Stop();
        DoBack();
        return true;
    }

    public virtual void DoBack()
    {
    }

    public virtual void ClickSetting()
    {
        if (!canClick)
            return;
        canClick = false;
        After(0.5f, () => canClick = true);
        UIManager.OpenUIAsync("ClassicSettingDialog.prefab");
    }

    protected override void WhenCreated() => KeyEventManager.AddBackPressListener(KeyEventManager.Priority.low, onBackPressed);

    protected override void WhenDestroyed() => KeyEventManager.RemoveBackPressListener(KeyEventManager.Priority.low, onBackPressed);
}
