/*
 * Asks for a fun or boring verdict on the clue of a solved row, keeps the verdicts of the running
 * level in the record, and pays the coins that one word may carry. Init comes first: it loads the
 * ratings, sets the level under which they are saved and hides the panel. OnWordChanged then shows
 * the panel for a completed row and makes that row curWord, on which the other methods work. A
 * click goes through ChangeRateState, which stores the rating and moves on to RewardUser while
 * coins are left. OnLevelCompleted reports the ratings and empties the record.
 */
using System.Numerics;

namespace Tovel.Game;

/// <summary>Lies over the keys while a solved word is selected, and asks whether its clue was fun. One word of a level pays for that.</summary>
public sealed class ClassicUpgradeQuestionRate : GameEntity
{
    /// <summary>The ratings of one level, by the ids of its clues.</summary>
    public sealed class CacheData
    {
        public int Level;
        public Dictionary<int, int> Result = [];
    }

    private const string key = "RateQuestionRecord";
    private const int Fun = 1;
    private const int Boring = 0;
    /// <summary>
    /// Lies below both real ratings, so one comparison in OnLevelCompleted skips it. A rating that
    /// was taken back stays in the dictionary with this value.
    /// </summary>
    private const int Unrated = -1;

    public ToggleButton funBtn = null!;
    public ToggleButton boringBtn = null!;
    public Label noRewardTitle = null!;
    public Label rewardCountText = null!;
    public Node answerContent = null!;
    public Template AnswerCellPrefab = null!;

    private ClassicUpgradeNormalWord? curWord;
    private Dictionary<int, int> rateResult = [];
    private int levelIndex;

    private ClassicUpgradeGameManager Game => (ClassicUpgradeGameManager)GameManager;

    public void Init(int levelIndex)
    {
        this.levelIndex = levelIndex;
        var stored = Record.GetObject<CacheData?>(key, null);
        // Clue ratings count only for the level they were given on. With no record, or one of
        // another level, the dictionary starts empty and the key is deleted.
        rateResult = stored?.Level == levelIndex ? stored.Result : [];
        if (stored?.Level != levelIndex)
            Record.DeleteKey(key);
        curWord = null;
        Node.Active = false;
        Input.ListenForKeys(this, BackToPlay);
    }

    public void OnWordChanged(BaseWord word)
    {
        // A word of another type becomes null here, which hides the panel just as an unfinished
        // row does.
        curWord = word as ClassicUpgradeNormalWord;
        Node.Active = curWord is { IsComplete: true };
        if (!Node.Active)
            return;
        // A clue without a rating reads as -1, which lights neither button.
        UpdateRateState(rateResult.GetValueOrDefault(word.BaseQuestion!.ID, Unrated));
        RefreshReward();
        FillAnswerCells();
    }

    public void OnClickFun() => Click(funBtn, Fun);

    public void OnClickBoring() => Click(boringBtn, Boring);

    public void ChangeRateState(int rate)
    {
        if (curWord == null)
            return;
        // Lets the guide state end its rating tutorial. EndsWith there accepts this event only
        // during the two rating steps, so it can be sent on every click.
        GameManager.StateMachine.TriggerEvent(BaseFSMManager.Event_GuideClose_RateReward);
        UpdateRateState(rate);
        rateResult[curWord.BaseQuestion!.ID] = rate;
        Record.SetObject(key, new CacheData { Level = levelIndex, Result = rateResult });
        if (rate != Unrated && HasRateReward())
            RewardUser();
    }

    public void UpdateRateState(int rate)
    {
        funBtn.IsOn = rate == Fun;
        boringBtn.IsOn = rate == Boring;
    }

    public bool HasRateReward() => curWord?.RateRewardCoin > 0;

    /// <summary>The coins and the mark that they were paid are stored together, before any of them flies.</summary>
    public void RewardUser()
    {
        if (curWord is not { RateRewardCoin: > 0 and var coins } word)
            return;
        // Cleared before the payment, so a second call stops at the check above; the amount lives
        // on in coins.
        word.RateRewardCoin = 0;
        Game.ProgressData?.RateRewardWordIndex = ClassicUpgradeLevelProgressData.RateRewardClaimed;
        DataManager.Inventory.RewardInventory("", InventoryType.Coin, coins, RewardLocation.queFeedback, InventoryTrigger.refresh, true);
        Game.SaveLocal();
        Store.Flush();

        // Paired with GameAnimationEnd in the callback below, which has to run before the
        // animation counts as over.
        Game.GameAnimationStart();
        FlyRewardView.instance?.RateFlyCoin(word.GetAllCoinPos(), RefreshReward);
        Game.StartRoutine(word.HideRateRewardCoin(() =>
        {
            RefreshReward();
            Game.GameAnimationEnd();
        }));
    }

    public void RefreshReward()
    {
        noRewardTitle.Node.Active = !HasRateReward();
        rewardCountText.Node.Parent!.Active = HasRateReward();
        rewardCountText.Text = $"{curWord?.RateRewardCoin} coins";
    }

    public void FillAnswerCells()
    {
        answerContent.DestroyChildren();
        string answer = curWord?.Answer ?? "";
        // Short answers are laid out as if they had 7 letters, or 9 on a pad, which limits the
        // cell size and avoids a division by zero. At a width of 700 off a pad, 5 letters get
        // cells of 100 and 10 letters get cells of 70.
        float size = answerContent.Width / Math.Max(answer.Length, CommUtil.IsPad() ? 9 : 7);
        foreach (var (index, letter) in answer.Index())
        {
            var cell = AnswerCellPrefab.Make<ClassicQuestionRateCell>(answerContent);
            cell.Init(size, $"{letter}");
            // Centres the row on the parent's origin: five cells of 100 lie at -200, -100, 0, 100
            // and 200.
            cell.Node.Offset = new Vector2((index - (answer.Length - 1) / 2f) * size, 0);
        }
    }

    /// <summary>Reports the ratings and forgets them; that of a clue which the level no longer has is dropped.</summary>
    public void OnLevelCompleted()
    {
        foreach (var (id, rating) in rateResult)
            if (rating >= Boring && Game._levelEntity?.Questions.Find(clue => clue.ID == id) is { } clue)
                Log.Guard(() => GameAnalyze.LogqueFeedback($"{levelIndex}", $"{id}", $"{rating}", clue.Question, clue.Answer,
                    AppEngine.GetSystem<TestABWordLibSystem>().GetUserTestLib(), Levels.GetAbTestSpecialId()));
        rateResult.Clear();
        Record.DeleteKey(key);
    }

    public void PlayGuideAni(bool play)
    {
        foreach (var button in new[] { funBtn, boringBtn })
            button.Node.Find("AniPack/Img_Bg")?.Get<Animator>()?.Play(play ? "guide" : "idle");
    }

    private void Click(ToggleButton button, int rate)
    {
        // A click on the lit button takes the rating back. With fun lit, fun passes -1, while
        // boring passes 0 and switches over.
        ChangeRateState(button.IsOn ? Unrated : rate);
        PlaySound("btn_normal.wav");
    }

    /// <summary>The keys below are covered, so a real key that moves leads back to an open word from here, and a letter is written there.</summary>
    private bool BackToPlay(KeyPress press)
    {
        bool forBoard = press.Key is Key.Tab or Key.Enter or Key.Up or Key.Down || (!press.Control && char.IsAsciiLetter(press.Character));
        if (!forBoard || Input.Focused != null || !GameManager.StateMachine.IsInPlayingState || !Input.CanReach(funBtn.Node))
            return false;
        // The focus moves first, so that a letter lands in the open word. Tab, Enter and the
        // arrows are used up by the move; only a character goes on to the keyboard.
        GameManager.CellManager.FocusOneNotFilledWord();
        return press.Key != Key.Character || GameManager.GetEntity<BaseKeyBoard>()!.OnRealKey(press);
    }
}
