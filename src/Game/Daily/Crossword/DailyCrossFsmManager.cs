namespace Tovel.Game;

/// <summary>The course of a day's crossword: that of every crossword, and an event's items before play.</summary>
public sealed class DailyCrossFsmManager : CrosswordFsmManager
{
    private BaseFSMState state_springPreActiveity = null!;

    public override void OnInit()
    {
        base.OnInit();
        Insert(state_preSkill, state_springPreActiveity, state_playing);
    }

    protected override void InstantiateState()
    {
        base.InstantiateState();
        state_preVideo = CreateState<DailyCrossPreVideoState>();
        state_display = CreateState<DailyCrossDisplayOnlyState>();
        state_springPreActiveity = CreateState<DailyCrossPreActivity>();
        state_win = CreateState<DailyCrossWinState>();
    }
}
