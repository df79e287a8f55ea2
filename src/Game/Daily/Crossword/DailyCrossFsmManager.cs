namespace Tovel.Game;

/// <summary>The course of a day's crossword.</summary>
public sealed class DailyCrossFsmManager : CrosswordFsmManager
{
    protected override void InstantiateState()
    {
        base.InstantiateState();
        state_preVideo = CreateState<DailyCrossPreVideoState>();
        state_display = CreateState<DailyCrossDisplayOnlyState>();
        state_win = CreateState<DailyCrossWinState>();
    }
}
