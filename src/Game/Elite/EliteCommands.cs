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

    /// <summary>Turns to a volume, and may set its levels (a digit each: 0 locked, 1 open, 2 passed) and its claimed rewards (1).</summary>
    [DevCommand("volume")]
    public static string Turn(int id, string levels = "", string rewards = "000")
    {
        AppEngine.GetSystem<EliteSystem>().currentWordID = id;
        if (levels != "")
            EliteSystem.Progress.AddElitePref(id, new() { levelStatus = levels, rewardStatus = rewards });
        var progress = EliteSystem.Progress.GetElitePref(id);
        return $"{progress.levelStatus} {progress.rewardStatus}";
    }
}
