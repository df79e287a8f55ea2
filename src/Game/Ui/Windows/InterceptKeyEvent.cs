namespace Tovel.Game;

/// <summary>Swallows the back key for as long as it exists; only windows opened after it still hear the key.</summary>
public sealed class InterceptKeyEvent : Component
{
    protected override void WhenStarted() => KeyEventManager.AddBackPressListener(KeyEventManager.Priority.hppp, Swallow);

    protected override void WhenDestroyed() => KeyEventManager.RemoveBackPressListener(KeyEventManager.Priority.hppp, Swallow);

    private bool Swallow() => true;
}
