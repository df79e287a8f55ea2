namespace Tovel.Game;

/// <summary>A button that tells when it goes down and when it rests again.</summary>
public sealed class LongPressButton : Component, IPressed
{
    public event Action? press;
    public event Action? idle;

    public void Pressed(Pointer pointer) => press?.Invoke();

    public void Released(Pointer pointer) => idle?.Invoke();
}
