namespace Tovel.Game;

/// <summary>What can rest while nobody looks at it.</summary>
public interface IEffectable
{
    void PauseEffect();

    void ResumeEffect();
}

/// <summary>A product with sparks about it, which rest behind other windows.</summary>
public class EffectableShopBaseItem : ShopBaseItem, IEffectable
{
    /// <summary>Holds the sparks.</summary>
    public Node? par;

    public void PauseEffect() => par?.Active = false;

    public void ResumeEffect() => par?.Active = true;

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        EventDispatcher.AddEventListener<string>(GlobalEvents.OpenUI, WindowOpened);
        EventDispatcher.AddEventListener<string>(GlobalEvents.CloseUI, WindowClosed);
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        EventDispatcher.RemoveEventListener<string>(GlobalEvents.OpenUI, WindowOpened);
        EventDispatcher.RemoveEventListener<string>(GlobalEvents.CloseUI, WindowClosed);
    }

    private void WindowOpened(string window)
    {
        if (!window.StartsWith("Store"))
            PauseEffect();
    }

    private void WindowClosed(string window) => ResumeEffect();
}
