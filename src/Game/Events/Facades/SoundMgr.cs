namespace Framework;

/// <summary>Sound for the features of events.</summary>
public static class SoundMgr
{
    /// <summary>The music asked for last, so that a screen need not start its own again.</summary>
    public static string CurrentMusicName = "";

    public static void PlaySFX(string name) => PlaySound(name);

    public static void PlayMusic(string name)
    {
        CurrentMusicName = name;
        AppEngine.SSoundManager.PlayBGM(name);
    }

    /// <summary>Effects are short, and always play to their end.</summary>
    public static void StopSFX()
    {
    }
}
