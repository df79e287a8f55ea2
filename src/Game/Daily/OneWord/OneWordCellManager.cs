/*
 * Runs the one-row board from play to the wait for the next word. The game manager's EndGame calls
 * LevelReward, which records the word and sets IsCompleted, and the win state then calls
 * ShowComplete, which hides the playing parts and subscribes Count to the system's clock. A board
 * that opens already solved gets there straight from Init. IsCompleted is the switch that the
 * overrides share: once it is true, input, checking and recovery pass the base by. When a new word
 * is due, Count enters the game again.
 */
using Scripts_Game.Managers;
using Scripts_Game.Views;

namespace Tovel.Game;

/// <summary>A single row. Solved, it shows how long the next word takes, and makes way for it by itself.</summary>
public sealed class OneWordCellManager : RowCellManager
{
    /// <summary>What a short answer's squares are as wide as.</summary>
    private const int LeastRow = 6;

    public Node rewardTitle = null!, rewardContent = null!, completeTitle = null!;
    public Label rewardTitleText = null!, rewardCountText = null!, lettersText = null!;
    public Picture rewardIconImage = null!;
    public TimeDisplay countDownTime = null!;

    public bool IsCompleted { get; private set; }

    /// <summary>
    /// Built on the first read and kept, so later reads get the same clue object. The question id
    /// must be a whole number, or int.Parse throws.
    /// </summary>
    protected override IReadOnlyList<BaseQuestionEntity> RowClues =>
        field ??= [new() { ID = int.Parse(Level.QuestionId), Question = Level.Question, Answer = Level.Answer, MaxAutoHint = -1 }];

    /// <summary>Moves the whole scene.</summary>
    private Animator ani => GameManager.Node.Get<Animator>()!;

    private OneWordLevel Level => ((OneVuvuRevuManager)GameManager).GetLevel();

    private static DailyOneWordSystem OneWord => AppEngine.GetSystem<DailyOneWordSystem>();

    public override void Init()
    {
        // Set before base.Init, so that overrides reached from there already see whether the word
        // is solved.
        IsCompleted = OneWord.IsAllCompleted;
        base.Init();
        lettersText.Text = $"{Level.Answer.Length} letters";
        if (InventoryData.GetRewards($"{Level.RewardId}").FirstOrDefault() is { } reward)
        {
            rewardIconImage.ShowItem(reward);
            rewardCountText.Text = $"+{reward.count}";
            rewardTitleText.Text = InventoryData.GetInventoryConfig(reward.type)?.Name ?? "";
        }
        else
        {
            rewardTitle.Active = rewardContent.Active = false;
        }
        if (IsCompleted)
            ShowComplete();
    }

    public override string GetCellResName() => AppEngine.GetSystem<GameSkinSystem>().CurSkin.FlashCell;

    /// <summary>
    /// Widens short rows only: a base count of 4 becomes 6, while 9 stays 9.
    /// </summary>
    public override int GetRowCellCount() => Math.Max(LeastRow, base.GetRowCellCount());

    public override void InputLetter(string letter)
    {
        if (!IsCompleted)
            base.InputLetter(letter);
    }

    public override void SetCurWord(BaseWord? word)
    {
        base.SetCurWord(word);
        // The &= can only switch the flag off, so whatever the base has hidden stays hidden.
        focusWordFlag.Node.Active &= !IsCompleted;
    }

    public override void CheckGame()
    {
        if (IsCompleted)
            wordList[0].SetSelect(true);
        else
            base.CheckGame();
    }

    public override void OnWordWrong(BaseWord word, string wrongword)
    {
        base.OnWordWrong(word, wrongword);
        DataManager.businessGiftData.WordWrongOrRight(wrong: true);
    }

    /// <summary>Records the solved word, and tells the id of its reward.</summary>
    public string LevelReward()
    {
        ani.Play("unlock");
        PlaySound("flash_unlock.wav");
        OneWord.CompleteCurLevel(Level.QuestionId);
        IsCompleted = true;
        return $"{Level.RewardId}";
    }

    /// <summary>Keyboard and hints leave, and the clock appears.</summary>
    public void ShowComplete()
    {
        // Init and the win state can both come here; the visible title stops a second pass, which
        // would subscribe Count twice.
        if (completeTitle.Active)
            return;
        ani.Play("complete");
        focusWordFlag.Node.Active = rewardTitle.Active = rewardContent.Active = false;
        completeTitle.Active = countDownTime.Node.Active = true;
        foreach (var hint in GameManager.GetEntity<BaseSkillManager>()!.Hints)
            hint.SetHintEnable(false);
        // Subscribed before UpdateTime, so that a tick raised by that call already reaches Count.
        OneWord.OnTimeUpdate += Count;
        OneWord.UpdateTime();
        GameManager.GetEntity<OneWordRewardVideo>()!.CheckRefresh();
    }

    protected override void OnWordCompleted(List<BaseWord> words)
    {
        base.OnWordCompleted(words);
        DataManager.businessGiftData.WordWrongOrRight(wrong: false);
    }

    protected override void RecoveryLastProgress()
    {
        // A solved word is filled in from its answer instead of stored progress, with one '1' for
        // each letter: five letters give "11111".
        if (IsCompleted)
            wordList[0].StateInfo = new string('1', wordList[0].Answer.Length);
        else
            base.RecoveryLastProgress();
    }

    protected override void WhenDestroyed()
    {
        // Removing a handler that was never added, or is already gone, does nothing, so this holds
        // for unsolved boards too.
        OneWord.OnTimeUpdate -= Count;
        base.WhenDestroyed();
    }

    private void Count(int seconds)
    {
        var left = new CountDownTime(seconds);
        countDownTime.SetTime(left.Hour, left.Minute, left.Second);
        if (!OneWord.IsReady || OneWord.IsCompleted)
            return;
        // Unsubscribes before entering, so that another tick during the loading cannot start it a
        // second time.
        OneWord.OnTimeUpdate -= Count;
        OneVuvuRevuManager.Enter();
    }
}
