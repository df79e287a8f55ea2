namespace Tovel.Game;

/// <summary>Chance, timing and loading as the boards use them; meant for <c>using static</c>.</summary>
public static class BoardShortcuts
{
    /// <summary>The one generator of chance on the boards.</summary>
    public static readonly Random Chance = new(Device.Seed);

    /// <summary>A step on a timeline: unlike waits in a row, each rounded up to a frame, these keep the player no longer than meant.</summary>
    public static Wait SecondsAfter(float start, float seconds) => Wait.Seconds(seconds - (Clock.Time - start));

    /// <summary>Hands the asset over when it has arrived, or nothing when it cannot be had.</summary>
    public static void Load<T>(string name, Action<T?> arrived) where T : class => ResourceManager.LoadAsync(name, arrived).Forget();
}
