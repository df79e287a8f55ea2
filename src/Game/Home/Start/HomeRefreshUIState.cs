/*
 * Sets the number on the Play button at once, or, when HomeThemeRoot.OnShow found the level
 * changed, plays an animation and swaps the number during it.
 */
namespace Tovel.Game;

/// <summary>Turns the number on the Play button over after a won level.</summary>
public sealed class HomeRefreshUIState : HomeState
{
    protected override void Run()
    {
        var button = HomeRoot.GetHomeUi<LevelPlayButton>()!;
        if (!Process.playBtnAni)
        {
            button.RefreshBtnText(Player.ClassicLevel.Value);
            OnCompleted();
            return;
        }

        Process.playBtnAni = false;
        button.HomeLevelBtn.Play("next");
        // Both waits count from here: the number changes after 0.5 seconds, and the state
        // completes one second later.
        After(0.5f, () =>
        {
            button.RefreshBtnText(Player.ClassicLevel.Value);
            PlaySound("level_btn_addNum.wav");
        });
        After(1.5f, OnCompleted);
    }
}
