namespace Tovel.Tests;

/// <summary>Runs the body of a test in a process of its own. README.md in the tests' folder tells how.</summary>
public static class Play
{
    /// <summary>With the development flag on.</summary>
    public static Setup Develop => new() { Development = true };

    /// <summary>Each body is one life of the real game, begun when loading has ended; all lives share one store.</summary>
    public static void Game(params Action<Driver>[] lives) => new Setup().Game(lives);

    public static void Game<T>(T argument, params Action<Driver, T>[] lives) => new Setup().Game(argument, lives);

    /// <summary>With stage, store and catalogue, but no game.</summary>
    public static void Engine(params Action<Driver>[] lives) => new Setup().Engine(lives);

    public static void Engine<T>(T argument, params Action<Driver, T>[] lives) => new Setup().Engine(argument, lives);

    /// <summary>Prepares the store, the services or the clock before the first life begins.</summary>
    public static Setup Before(Action prepare) => new Setup().Before(prepare);

    public static Setup Before<T>(Action<T> prepare) => new Setup().Before(prepare);

    /// <summary>Leaves a value for a later life of the same test.</summary>
    public static void Keep<T>(this Driver _, string name, T value) => PrivateFiles.Write(KeptFile(name), Json.Write(value));

    public static T Kept<T>(this Driver _, string name) => Json.Read<T>(File.ReadAllText(KeptFile(name)))!;

    static string KeptFile(string name) => Path.Combine(Store.Folder, $"kept-{name}.json");
}
