/*
 * Shows the result of a solved level and leads home, with PopupSelectLvDialog set beforehand.
 * OnOpen has two courses: a replay gets only its sound and animation, while a first win is
 * granted, recorded and flushed, and then shown. After a first win the continue button is withheld
 * until OnFirstAniOver; a tap on it then runs Leave, which waits for the interstitial before it
 * calls GoHome.
 */
namespace Tovel.Game;

/// <summary>A solved crossword of a volume: its stars and trophies, then back to the volume. A level solved before brings nothing more.</summary>
public sealed class CrossWinDialog : WinWindow
{
    private static readonly string[] Stars = ["one", "two", "three"];

    public CupCollectProgressBar cupBar = null!;
    public PassLevelActivityCollectBar? passLevelBar;
    public Button continueBtn = null!;
    public Label volume = null!;

    private static EliteSystem Elite => AppEngine.GetSystem<EliteSystem>();

    public override void OnOpen()
    {
        ListenForBackKey();
        // Asked before FinishCurrentLevel below, so the answer describes the level as it stood
        // before this win.
        bool isReplay = Elite.IsReplayCurLevel();
        int stars = Elite.GetCurrentLevelStars();
        volume.Text = $"{Elite.GetCurrentWorld()?.name} · Level {Elite.currentLevelID}";
        // Stars are counted from 1 and the array from 0, so 2 stars pick "two". A count outside 1
        // to 3 would throw here.
        Fanfare.Play($"elite_star_{Stars[stars - 1]}.wav", 3);
        if (isReplay)
        {
            anim?.Play("winagain");
            cupBar.Node.Active = false;
            return;
        }
        SetContinueBtn(false);
        // All that the win brings is stored before any of it is shown.
        WinPrize.GrantCups(cellCount, "4", $"{Elite.currentWordID},{Elite.currentLevelID}", RewardLocation.Elite);
        Elite.FinishCurrentLevel();
        Store.Flush();
        anim?.Play($"win{Stars[stars - 1]}");
        cupBar.Show();
        cupBar.startBar.Show(cellCount);
        passLevelBar?.Show(false);
        WinPrize.CountForEvents(mainLevel: false);
        TaskSystem.SummerCoinSideBar.Show(Node, 1);
    }

    public void SetContinueBtn(bool enable)
    {
        if (enable)
            continueBtn.Node.Offer(0.2f);
        else
            continueBtn.Node.Withhold();
    }

    public void OnFirstAniOver() => SetContinueBtn(true);

    public void OnClickContinue()
    {
        if (AcceptContinue())
            StartRoutine(Leave());
    }

    public void GoHome()
    {
        Elite.PopupSelectLvDialog = true;
        WinExit.ToHome(CloseFromAnyPhase);
    }

    private IEnumerator Leave()
    {
        yield return ShowInterstitial();
        GoHome();
    }
}
