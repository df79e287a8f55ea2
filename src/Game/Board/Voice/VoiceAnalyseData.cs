namespace Tovel.Game;

/// <summary>How many words of the latest level were answered by voice, in each of the modes that report it.</summary>
public sealed class VoiceAnalyseData
{
    public int mainLevel, mainNumber, flashLevel, flashNumber, dailyLevel, dailyNumber;

    private int none;

    public int this[GameMode mode] => NumberOf(mode);

    public void Count(GameMode mode) => NumberOf(mode)++;

    /// <summary>Another level counts from 0; false while it is the same.</summary>
    public bool Begin(GameMode mode, int level)
    {
        ref int counted = ref LevelOf(mode);
        if (counted == level)
            return false;
        counted = level;
        NumberOf(mode) = 0;
        return true;
    }

    private ref int NumberOf(GameMode mode)
    {
        none = 0;
        switch (mode)
        {
            case GameMode.Classic: return ref mainNumber;
            case GameMode.DailyCross: return ref dailyNumber;
            case GameMode.OneWord: return ref flashNumber;
            default: return ref none;
        }
    }

    private ref int LevelOf(GameMode mode)
    {
        switch (mode)
        {
            case GameMode.Classic: return ref mainLevel;
            case GameMode.DailyCross: return ref dailyLevel;
            case GameMode.OneWord: return ref flashLevel;
            default: return ref none;
        }
    }
}
