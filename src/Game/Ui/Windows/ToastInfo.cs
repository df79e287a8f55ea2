namespace Tovel.Game;

public enum ToastPositionEnum { high, middle, low, verylow }

/// <summary>A toast: its text, its place, and the seconds for which it stays fully visible.</summary>
public sealed record ToastInfo(string message, ToastPositionEnum positionEnum, float time);
