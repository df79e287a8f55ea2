/*
 * Ties EventLevelDialog to ChristmasSystem, and reports the second part open once LevelStatusDic
 * holds at least 20 entries.
 */
namespace Tovel.Game;

/// <summary>The event's crosswords with their track.</summary>
public sealed class CommonLevelDialogWindowUI : EventLevelDialog
{
    private const int LevelsForSecondPart = 20;

    protected override IEventLine Line => SystemManager.ChristmasSystem;

    protected override bool OpensSecondPart => SystemManager.ChristmasSystem.LevelStatusDic.Count >= LevelsForSecondPart;
}
