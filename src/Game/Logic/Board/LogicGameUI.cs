using Zumbrile.Guide;

namespace Zumbrile;

/// <summary>The screen of a logic page. The keys come when a square is chosen, and the hint rides on them.</summary>
public sealed class LogicGameUI : Component
{
    private const float SlideSeconds = 0.5f;

    public Board board = null!;
    public Keyboard keyBoard = null!;

    /// <summary>The row of buttons above the keys.</summary>
    public Node hint = null!;

    public float hintOffsetY = 76;

    /// <summary>The pet repeats the clue to the chosen square, which may be out of sight.</summary>
    public Node pet = null!, reminder = null!;

    public Label reminderText = null!;

    /// <summary>The screen in use.</summary>
    public static LogicGameUI? inst { get; private set; }

    public void CellChanged(Cell? previous, Cell? current)
    {
        reminderText.Text = current == null ? "" : board.ClueTo(current);
        ShowPet(pet.Active);
        var keys = keyBoard.Node;
        keys.KillTweens();
        hint.KillTweens();
        if (current != null)
            keys.Active = true;
        float y = current != null ? 0 : -keys.Height;
        keys.TweenOffset(new(0, y), SlideSeconds).Ease(Curve.OutCubic).Then(() => keys.Active = board.curCell != null);
        hint.TweenOffset(new(0, y + hintOffsetY), SlideSeconds).Ease(Curve.OutCubic);
    }

    /// <summary>With the clue that it repeats, if there is one.</summary>
    public void ShowPet(bool shown)
    {
        pet.Active = shown;
        reminder.Active = shown && reminderText.Text != "";
    }

    protected override void WhenCreated()
    {
        inst = this;
        keyBoard.Init();
        var keys = keyBoard.Node;
        keys.Offset = new(0, -keys.Height);
        hint.Offset = new(0, hintOffsetY - keys.Height);
        keys.Active = false;
        GameMgr.enterTime = ServerTime;
        BQReport.LogicPuzzleLevelpass(2);
        EventDispatcher.AddEventListener<Cell?, Cell?>(GlobalEvents.OnZumbrileCellChanged, CellChanged);
        Input.ListenForKeys(this, OnRealKey);
    }

    protected override void WhenStarted() => GuideMgr.CheckGuide();

    protected override void WhenDestroyed()
    {
        EventDispatcher.RemoveEventListener<Cell?, Cell?>(GlobalEvents.OnZumbrileCellChanged, CellChanged);
        if (inst == this)
            inst = null;
    }

    /// <summary>A real key does what a finger could do now; under a window or a guide that is little or nothing.</summary>
    private bool OnRealKey(KeyPress press)
    {
        if (press.Control)
            return false;
        bool free = UIManager.isEmpty();
        if (KeyFor(press) is { } key)
        {
            if (free && board.curCell == null && key <= KeyBoard.Z)
                board.SelectNext();
            return board.curCell != null && keyBoard.Strike(key, free);
        }
        return free && press.Key switch
        {
            Key.Tab => board.SelectNext(press.Shift ? -1 : 1),
            Key.Left => board.SelectTowards(-1, 0),
            Key.Right => board.SelectTowards(1, 0),
            Key.Up => board.SelectTowards(0, -1),
            Key.Down => board.SelectTowards(0, 1),
            _ => false,
        };
    }

    private static KeyBoard? KeyFor(KeyPress press) => press.Key switch
    {
        Key.Character when char.IsAsciiLetter(press.Character) => KeyBoard.A + (char.ToUpperInvariant(press.Character) - 'A'),
        Key.Backspace or Key.Delete => KeyBoard.Delete,
        Key.Enter => KeyBoard.Enter,
        Key.Space => KeyBoard.Space,
        _ => null,
    };
}
