namespace Tovel.Game;

/// <summary>How high on the screen a toast stands.</summary>
public enum ToastPositionEnum { high, middle, low, verylow }

/// <summary>A toast: its text, its place, and the seconds for which it stays fully visible.</summary>
public sealed record ToastInfo(string message, ToastPositionEnum positionEnum, float time);
