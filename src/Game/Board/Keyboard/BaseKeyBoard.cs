using static Tovel.Game.BoardShortcuts;

namespace Tovel.Game;

/// <summary>The on-screen keyboard, whose keys the real keyboard presses too.</summary>
public class BaseKeyBoard : GameEntity
{
    private const int HighestTone = 8;

    /// <summary>When the template lists none, all keys below the keyboard.</summary>
    public KeyboardOneKey[] _KeyboardOneKeys = [];

    public Node[] micKey = [];

    protected readonly List<KeyboardOneKey> allKeys = [];
    private bool showHintAnim;
    private float dealtime = 1;
    private bool quiet;
    private bool struck;
    private HeldKeys? heldKeys;

    public event Action<string>? keyboardAction;

    /// <summary>The step of the scale that quick typing climbs.</summary>
    public int SoundIndex { get; private set; }

    /// <summary>Nothing lies over the keys.</summary>
    public bool IsInReach => GetOneKey(nameof(KeyBoard.Delete)) is { } anyKey && CanReach(anyKey);

    public virtual void LoadKeyBoard()
    {
        foreach (var key in _KeyboardOneKeys.Length > 0 ? [.. _KeyboardOneKeys] : Node.AllBelow<KeyboardOneKey>())
        {
            allKeys.Add(key);
            key.keyAction += OneKey_KeyAction;
        }
    }

    public virtual void Init()
    {
        LoadKeyBoard();
        Node.Find("Bg/Img_Bg_1")?.Blocks = true;
        Input.ListenForKeys(this, OnRealKey);
        heldKeys = GameManager.BanClickPanel.Ensure<HeldKeys>();
        heldKeys.Keys = this;
    }

    public virtual void Appear()
    {
    }

    public virtual void DisAppear()
    {
    }

    /// <summary>After the keyboard hint only the letters of the answer stay.</summary>
    public virtual void OnWordChangeFocus(string word, bool usedHint2)
    {
        foreach (var key in allKeys)
        {
            bool banned = usedHint2 && !word.Contains(key.key.ToString(), StringComparison.OrdinalIgnoreCase);
            if (banned && showHintAnim)
                key.SetBanDelay(Chance.Next(3, 12));
            key.SetStatus(banned ? KeyStatus.Ban : KeyStatus.Normal);
        }
        if (usedHint2)
            showHintAnim = false;
    }

    public virtual void PlayHint2Ani(BaseWord word, Action? overCallback)
    {
        showHintAnim = true;
        GameManager.GameAnimationStart();
        var cells = CExtension.GetRandomList(word.GetNotFillCells(), 2);
        BaseCell.Promise(cells);
        Load<Template>("FX_Hint_2.prefab", effect =>
        {
            if (Live)
                StartRoutine(FlyLetters(effect, cells, overCallback));
        });
        After(3, GameManager.GameAnimationEnd);
    }

    public KeyboardOneKey? GetOneKey(string name) => allKeys.Find(key => key.key.ToString() == name);

    /// <summary>A key that has to wait dips and sounds at once.</summary>
    public void Answer(KeyboardOneKey key)
    {
        key.Dip();
        PlayKeySound(key.Text);
    }

    /// <summary>The click of a key that has been answered before.</summary>
    public void PressQuietly(KeyboardOneKey key)
    {
        quiet = true;
        Click(key);
        quiet = false;
    }

    /// <summary>A real key does only what a finger could do now: blockers, masks and guides hold for both.</summary>
    public bool OnRealKey(KeyPress press)
    {
        if (press.Control)
            return false;
        if (press.Key is Key.Backspace or Key.Delete)
            return Strike(nameof(KeyBoard.Delete));
        if (press.Key == Key.Character)
            return char.IsAsciiLetter(press.Character) && (press.Repeat || Strike(char.ToUpperInvariant(press.Character).ToString()));
        if (IsBoardInReach() || heldKeys!.LetsThrough)
            return GameManager.CellManager.MoveByKey(press);
        if (heldKeys.Hold(press))
            return true;

        // While the board is busy, a key meant for it must not wander off among the buttons.
        return press.Key is Key.Tab or Key.Enter or Key.Space && UIManager.isEmpty();
    }

    protected override void WhenSteppedLate() => heldKeys?.Release();

    protected override void WhenStepped(float seconds)
    {
        if (SoundIndex > 0 && !DataManager.ProcessData.inFirstGuide && (dealtime -= seconds) <= 0)
            SoundIndex = 0;
    }

    private IEnumerator FlyLetters(Template? effect, List<BaseCell> cells, Action? overCallback)
    {
        if (effect?.Make(Node) is { } eraser)
            After(3, eraser.Destroy);
        yield return Wait.Seconds(2.5f);
        foreach (var cell in cells)
            cell.Hint2Filed();
        yield return Wait.Seconds(2);
        GameManager.CellManager.CheckTriggerBall(cells, null);
        overCallback?.Invoke();
    }

    private void OneKey_KeyAction(string text)
    {
        if (!quiet)
            PlayKeySound(text);
        keyboardAction?.Invoke(text);
        var board = GameManager.CellManager;
        if (struck && board.CurCell == null)
            board.FocusOneNotFilledWord();
        heldKeys?.NoteStroke();
        if (board.CurWord is not { IsComplete: false } word || text.Length > 1)
            GameManager.PlayerInput(text);
        else if (struck)
            word.Strike(text);
        else
            word.Tap(text, GameManager.PlayerInput);
    }

    /// <summary>A click that comes from the real keyboard.</summary>
    private void Click(KeyboardOneKey key)
    {
        struck = true;
        key.Click();
        struck = false;
    }

    private void PlayKeySound(string text)
    {
        SoundIndex = Math.Min(SoundIndex + 1, HighestTone);
        dealtime = 1;
        PlaySound(text is "" or nameof(KeyBoard.Speech) ? "0_calcel.wav" : $"0_calcel_{SoundIndex}.wav");
    }

    /// <summary>A mode may cover the keys with a panel, or the squares with a picture; the focus can move while either is free.</summary>
    private bool IsBoardInReach()
    {
        if (IsInReach)
            return true;
        return GameManager.StateMachine.IsInPlayingState
            && GameManager.GetEntity<BaseSkillManager>() is not { IsDuringUse: true }
            && Input.CanReach(GameManager.CellManager.scrollRect.Node);
    }

    /// <summary>The speech panel covers the keys for fingers, not for those who type.</summary>
    private bool CanReach(KeyboardOneKey key) =>
        Input.CanReach(GameManager.GetEntity<ClassicVoiceKeyboard>() is { Live: true } speech ? speech.Node : key.Node);

    private bool Strike(string name)
    {
        if (GetOneKey(name) is not { } key)
            return false;
        if (heldKeys!.IsLeftover(key))
        {
            key.Dip();
            return true;
        }
        if (!CanReach(key) && !heldKeys.LetsThrough)
            return heldKeys.Hold(key);
        Input.Focused = null;
        key.Dip();
        Click(key);
        return true;
    }
}
