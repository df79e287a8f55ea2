namespace Zumbrile;

/// <summary>Runs the logic puzzles; the feature is closed.</summary>
public static class GameMgr
{
    public static LogicGameMode currentGameMode { get; set; }

    /// <summary>The id of the level on the board; null without one.</summary>
    public static int? LoadedLevelId => null;

    public static void CheckUnlock() { }

    public static bool CheckPopup() => false;
}
