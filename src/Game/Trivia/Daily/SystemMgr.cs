namespace Framework;

/// <summary>Starts the services that live beside the game's systems.</summary>
public static class SystemMgr
{
    /// <summary>The daily quiz.</summary>
    public static Trivia.TriviaSystem TriviaSystem { get; private set; } = null!;

    public static void Init() => TriviaSystem = new();
}
