namespace Framework;

/// <summary>Tells the features of events about the app's life.</summary>
public static class Main
{
    /// <summary>True when the app comes back to the front, false when it is paused.</summary>
    public static Action<bool>? OnApplicationFocusEvent;
}
