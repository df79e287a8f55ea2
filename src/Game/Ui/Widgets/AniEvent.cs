namespace Scripts_Game.Views;

/// <summary>Hears the moment at which a clock digit's face turns.</summary>
public sealed class AniEvent : Component
{
    public Action? onTimeChange { get; set; }

    public void TimeChange() => onTimeChange?.Invoke();
}
