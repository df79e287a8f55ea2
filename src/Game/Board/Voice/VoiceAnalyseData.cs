namespace Tovel.Game;

/// <summary>How many words of the latest level were answered by voice, in each of the modes that report it.</summary>
public sealed class VoiceAnalyseData
{
    public int mainLevel, mainNumber, flashLevel, flashNumber, dailyLevel, dailyNumber;

    public int this[GameMode mode] => mode switch
    {
        GameMode.Classic => mainNumber,
        GameMode.DailyCross => dailyNumber,
        GameMode.OneWord => flashNumber,
        _ => 0,
    };

    public void Begin(GameMode mode, int level)
    {
        switch (mode)
        {
            case GameMode.Classic:
                Begin(ref mainLevel, ref mainNumber, level);
                break;
            case GameMode.DailyCross:
                Begin(ref dailyLevel, ref dailyNumber, level);
                break;
            case GameMode.OneWord:
                Begin(ref flashLevel, ref flashNumber, level);
                break;
        }
    }

    public void Count(GameMode mode)
    {
        if (mode == GameMode.Classic)
            mainNumber++;
        else if (mode == GameMode.DailyCross)
            dailyNumber++;
        else if (mode == GameMode.OneWord)
            flashNumber++;
    }

    private static void Begin(ref int counted, ref int number, int level)
    {
        if (counted != level)
            number = 0;
        counted = level;
    }
}
