namespace Tovel.Game;

/// <summary>The shelf's crosswords from the console.</summary>
public static class EliteCommands
{
    /// <summary>Plays a level of a volume; both count from 1.</summary>
    [DevCommand("crossword")]
    public static void Play(int volume, int level)
    {
        var shelf = AppEngine.GetSystem<EliteSystem>();
        (shelf.currentWordID, shelf.currentLevelID) = (volume, level);
        shelf.Play();
    }
}
