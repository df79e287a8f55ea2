using Framework;

namespace Tovel.Game;

/// <summary>Runs one level of a letter board: owns its state machine and report, and routes the keys.</summary>
public abstract class BaseGameManager : Component
{
    private const string Shop = "ShopDialog.prefab";

    /// <summary>The parts of the scene; when the template lists none, all that stand below it.</summary>
    public List<GameEntity> m_gameEntity = [];

    public Node BanClickPanel = null!;

    protected GameMode gameMode;
    private float time;

    public GameMode CurGameMode => gameMode;

    /// <summary>What a daily board adds to the rows that report it.</summary>
    public virtual string DailyCategory => "";

    public virtual BaseGameProgressData? BaseProgressData => GameProgressData;
    public BaseGameProgressData? GameProgressData { get; protected set; }

    /// <summary>Where a seasonal event has laid its items, and whether they have been collected.</summary>
    public Dictionary<string, bool>? EventItems => (BaseProgressData as BoardProgressData)?.ChristmasCollectCells;

    public GameCollectData GameTempData { get; protected set; } = new();
    public BaseFSMManager? fsmManager { get; private set; }
    public BaseFSMManager StateMachine => fsmManager!;
    public BaseWord? curWord { get; protected set; }

    /// <summary>Bees won by the video before play, on top of the level's limit.</summary>
    public int ExtraBeeCount { get; set; }

    public int BallHintCount { get; set; }

    // Free for a mode's own use.
    public Dictionary<string, Node> m_movedObjectParents { get; } = [];
    public Action? RightAnswer { get; set; }
    public Action? WrongAnswer { get; set; }
    public Action? ExistAnswer { get; set; }

    public BaseCellManager CellManager => GetEntity<BaseCellManager>()!;

    /// <summary>The machine that the template names, or else the course that every board has.</summary>
    public virtual BaseFSMManager InstantiateFSM()
    {
        var machine = Node.Ensure<BaseFSMManager>();
        machine.Init(this);
        return machine;
    }

    /// <summary>The board has been built: the time for an ad.</summary>
    public virtual void ShowGameADVideo()
    {
    }

    public virtual void BanClick(bool ban) => BanClickPanel.Active = ban;

    public virtual void Init()
    {
        CrashReporter.SetCustomKey("GameMode", gameMode.ToString());
        CrashReporter.SetCustomKey("ClassicLevel", Player.ClassicLevel.Value.ToString());
        CrashReporter.SetCustomKey("DailyDay", DataManager.ProcessData.newDailyData ?? "");
        curWord = null;
        foreach (var entity in Entities)
            entity.GameManager = this;
        fsmManager = InstantiateFSM();
        fsmManager.StartGame();
        GameTempData.Init(this);
        EventDispatcher.AddEventListener<string>("OpenUI", OnOpenUI);
        EventDispatcher.AddEventListener<string>("CloseUI", OnCloseUI);
        GameProgressData = BaseProgressData;
        Timer.Schedule(AppThreadController.instance, 1, ShowBannerUnlessCovered);
    }

    public virtual void GameAnimationStart() => fsmManager?.TriggerEvent(BaseFSMManager.Event_PlayAni);

    public virtual void GameAnimationEnd() => fsmManager?.TriggerEvent(BaseFSMManager.Event_PlayAniEnd);

    public virtual void OnWordChangeFocus(BaseWord word)
    {
        GetEntity<BaseQuestionDisplay>()?.OnWordChanged(word);
        GetEntity<BaseKeyBoard>()?.OnWordChangeFocus(word.Answer, word.IsKeyboardHintUsed);
        if (word == curWord)
            return;
        curWord = word;
        GameTempData.WordStayTimeForTip = 0;
        GameTempData.StayTime = 0;
        if (!LevelOptConfig.Config.OpenNewLevel)
            GameTempData.WrongCount = 0;
    }

    /// <summary>Takes the text of a key: a letter, nothing for delete, or the name of a function key.</summary>
    public virtual void PlayerInput(string key)
    {
        if (key == nameof(KeyBoard.Speech))
            GetEntity<ClassicVoiceKeyboard>()?.Active();
        else
            CellManager.InputLetter(key);
    }

    public virtual void CacheLevelProgress()
    {
    }

    public virtual void ClearLevelProgress()
    {
    }

    public virtual void SaveLocal()
    {
    }

    public virtual void HintUse() => GetEntity<BasePet>()?.HintUse();

    public virtual void HintEnd() => GetEntity<BasePet>()?.HintEnd();

    public virtual void EndGame()
    {
        // No failing report may keep the level from ending.
        if (GameProgressData is { preBeeCoinCount: > 0 } progress)
            Log.Guard(() => BQReport.GetReward(null, RewardLocation.BeeCoin, getBeeCoin: progress.preBeeCoinCount));
        CellManager.OnGameCompleted();
        GetEntity<BaseSkillManager>()?.OnGameCompleted();
        GetEntity<BaseQuestionDisplay>()?.OnGameCompleted();
        GameTempData.GameWin();
    }

    public virtual string? GetLevelSeq() => null;

    public virtual string GetLevelID() => "";

    public virtual int GetLevelVersion() => 0;

    /// <summary>Called once a second while the player can play.</summary>
    public virtual void CheckAnswerTip()
    {
    }

    public virtual int MaxBeeCount() => 1;

    public virtual int BeeUsedCount() => 0;

    public virtual void BeeUsed(int count)
    {
        BQItemConsum.data.SetGameConsumeData(CellManager);
        BQReport.ItemConsume(() =>
        {
            Player.Bee.Value -= count;
            ReportMgr.TrackEarlyStageConsume(EItemType.Bee, count);
        }, "hint5");
        GameTempData.LogItemConsume(GetLevelSeq(), "0", "0", "hint", "hint5", 0, count, "", "");
        CellManager.SaveProgress();
        Store.Flush();
    }

    /// <summary>Whether the level is fresh, so that a video may be offered before it.</summary>
    public virtual bool IsStartPlay() => true;

    public virtual void SetPlayStarted()
    {
    }

    public T? GetEntity<T>() where T : class
    {
        foreach (var entity in Entities)
            if (entity is T wanted)
                return wanted;
        return null;
    }

    public void WinGame(bool forceTo = false) => fsmManager?.EndGame(forceTo);

    public BaseWord? GetCurrentFocusAnswer() => curWord;

    public AdManager.BannerCallPlace GetBannerCallPlace() => gameMode switch
    {
        GameMode.Classic => AdManager.BannerCallPlace.Classic,
        GameMode.DailyCross => AdManager.BannerCallPlace.DailyCross,
        GameMode.OneWord => AdManager.BannerCallPlace.OneWord,
        GameMode.Elite => AdManager.BannerCallPlace.Elite,
        GameMode.DailyTheme => AdManager.BannerCallPlace.DailyTheme,
        _ => AdManager.BannerCallPlace.None,
    };

    /// <summary>A developer's aid: types the current word.</summary>
    public void AutoInputRightAnswer() => StartRoutine(TypeCurrentWord());

    private List<GameEntity> Entities => m_gameEntity.Count > 0 ? m_gameEntity : m_gameEntity = Node.AllBelow<GameEntity>();

    private IEnumerator TypeCurrentWord()
    {
        yield return Wait.Seconds(0.3f);
        foreach (var cell in CellManager.CurWord?.GetUsedCells() ?? [])
        {
            if (cell.State == CellState.filled && Settings.SkipFilledSquares.Value)
                continue;
            PlayerInput(cell.Answer);
            yield return Wait.Seconds(0.4f);
        }
    }

    private void OnOpenUI(string name)
    {
        if (name == Shop)
            fsmManager?.TriggerEvent(BaseFSMManager.Event_Popup);
    }

    private void OnCloseUI(string name)
    {
        ShowBannerUnlessCovered();
        if (name == Shop)
            fsmManager?.TriggerEvent(BaseFSMManager.Event_PopupClose);
    }

    private void ShowBannerUnlessCovered()
    {
        if (gameMode != GameMode.None && UIManager.isEmpty())
            AppEngine.SAdManager.ShowBanner(GetBannerCallPlace());
    }

    protected override void WhenStepped(float seconds)
    {
        time += seconds;
        if (time <= 1 || fsmManager == null)
            return;
        time = 0;
        if (fsmManager.IsInPlayingState)
        {
            GameTempData.WordStayTimeForTip++;
            GameTempData.StayTime++;
            CheckAnswerTip();
        }
        IngameCellAdHintSys.TryCreateAdHint(CellManager, checkTime: true, forceCreate: false);
    }

    protected override void WhenAppPaused(bool paused) => SaveIfStarted();

    protected override void WhenAppClosing() => SaveIfStarted();

    protected override void WhenAppFocused(bool focused) => GameTempData.GameOnApplicationFocus(focused);

    protected override void WhenDestroyed()
    {
        EventDispatcher.RemoveEventListener<string>("OpenUI", OnOpenUI);
        EventDispatcher.RemoveEventListener<string>("CloseUI", OnCloseUI);
        SaveIfStarted();
        gameMode = GameMode.None;
    }

    /// <summary>Before its start a mode has not read its progress yet: saving would wipe it.</summary>
    private void SaveIfStarted()
    {
        if (fsmManager != null)
            SaveLocal();
    }
}
