namespace Tovel.Game;

/// <summary>The offer before a day's crossword.</summary>
public sealed class DailyCrossPreVideoState : DailyPreVideoState
{
    protected override GameMode GameMode => GameMode.DailyCross;
}
