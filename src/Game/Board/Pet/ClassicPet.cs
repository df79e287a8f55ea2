/*
 * Runs the offer of letters on the classic board. CheckByTime opens it when the player is stuck,
 * ClickADHintBtn opens the dialog and hands it the action, and that calls WatchBack, which gives
 * the letters and closes the offer. isOpenAdHint is false from the showing of an offer to its
 * closing and keeps a second one from starting.
 */
namespace Tovel.Game;

/// <summary>The pet of the plain board: after a long stay or wrong answers it offers a letter each for some open words.</summary>
public class ClassicPet : BasePetWithVideo
{
    private int Letters => LettersAt(Player.ClassicLevel.Value);

    public override void Init()
    {
        base.Init();
        // Init must run once for each pet: a further call would add WatchBack again and pay out
        // twice.
        action += WatchBack;
        hintNumDic = ParseLetterCounts(adConfig?.HintCount_Main);
        isOpenAdHint = true;
    }

    public override void CheckByTime()
    {
        if (!isOpenAdHint && !petActiveState && !IsVideoReady())
            CloseADHintInlet();
        if (!isOpenAdHint || adConfig is not { } config)
            return;
        var report = GameManager.GameTempData;
        // One limit is enough: with limits of 60 s and 3 mistakes, a third mistake after 20 s
        // brings the offer.
        if (report.StayTime < config.WaitTime && report.WrongCount < config.WrongCount)
            return;
        IsShowADHintInlet();
        // Also resets when no offer could be shown, so the next try comes after a full new wait.
        ResetPatience();
    }

    public override void ShowADHintInlet()
    {
        base.ShowADHintInlet();
        isOpenAdHint = false;
        LogChance("1");
    }

    public override void CloseADHintInlet()
    {
        base.CloseADHintInlet();
        isOpenAdHint = true;
    }

    public override void ClickADHintBtn() => UIManager.OpenUIAsync("FreeRandomHintDialog.prefab", OpenType.Stack, null, null, null,
        Letters, action, VideoCallPlace, isAuto, IsInterAdSituation, GameManager.GameProgressData);

    private void WatchBack()
    {
        if (Gone)
            return;
        var words = XUtils.RandomFromList(GameManager.CellManager.GetNotCompleteWord(), Letters);
        // Crossing words can share their first open cell, and Distinct then sends it one letter,
        // so fewer than Letters may fly. OfType drops words without such a cell.
        foreach (var cell in words.Select(word => word.FindFirstCanInputCell()).OfType<BaseCell>().Distinct())
            FlyRewardView.instance?.FlyVideoLetter(cell);
        DataManager.PlayerData.classicGameADCount.Value++;
        // Counts toward LevelMaxCount, at which IsShowADHintInlet stops offering.
        Progress?.hintCount += 1;
        ResetPatience();
        GameManager.CellManager.SaveProgress();
        CloseADHintInlet();
        LogChance("2");
    }

    private void LogChance(string status) => GameAnalyze.LogChanceType("letter", Letters, status, VideoCallPlace.ToString(), "Classic");
}
