namespace Tovel.Game;

/// <summary>The pet of a crossword. To a player who is stuck it offers letters for a video, one in each of several words.</summary>
public abstract class CrosswordPet : BasePetWithVideo
{
    /// <summary>The offer names no more than this.</summary>
    protected virtual int MostLetters => int.MaxValue;

    /// <summary>Counts the videos of a day.</summary>
    protected abstract void CountVideo();

    public override void Init()
    {
        base.Init();
        action = WatchBack;
        isOpenAdHint = true;
    }

    public override void CheckByTime()
    {
        if (!isOpenAdHint && !petActiveState && !IsVideoReady())
            CloseADHintInlet();
        if (!isOpenAdHint || adConfig is not { } config)
            return;
        var report = GameManager.GameTempData;
        if (report.StayTime < config.WaitTime && report.WrongCount < config.WrongCount)
            return;
        IsShowADHintInlet();
        ResetPatience();
    }

    public override void ShowADHintInlet()
    {
        isOpenAdHint = false;
        base.ShowADHintInlet();
    }

    public override void CloseADHintInlet()
    {
        base.CloseADHintInlet();
        isOpenAdHint = true;
    }

    public override void ClickADHintBtn()
    {
        var open = GameManager.CellManager.GetNotCompleteWord();
        int letters = Math.Min(Math.Min(adConfig?.HintCount_Other ?? 0, MostLetters), open.Count);
        if (open.Count <= 2)
            letters = Math.Min(letters, open.Select(word => word.FindFirstCanInputCell()).Distinct().Count());
        UIManager.OpenUIAsync("FreeRandomHintDialog.prefab", OpenType.Stack, null, null, null,
            letters, action, VideoCallPlace, isAuto, IsInterAdSituation, GameManager.BaseProgressData);
    }

    private void WatchBack()
    {
        if (Gone)
            return;
        var words = XUtils.RandomFromList(GameManager.CellManager.GetNotCompleteWord(), adConfig?.HintCount_Other ?? 0);
        foreach (var cell in words.Select(word => word.FindFirstCanInputCell()).OfType<BaseCell>().Distinct())
            FlyRewardView.instance?.FlyVideoLetter(cell);
        CountVideo();
        Progress?.hintCount += 1;
        ResetPatience();
        GameManager.CellManager.SaveProgress();
        CloseADHintInlet();
    }
}
