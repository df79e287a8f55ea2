namespace Tovel.Game;

/// <summary>A level in an event's list.</summary>
public abstract class EventLevelItem : Component
{
    public Label[] m_levelTexts = [];
    public Button m_button = null!;
    public Node m_complete = null!;

    /// <summary>Marks a level that was entered before.</summary>
    public Node m_hasProgress = null!;

    /// <summary>Lights the level that comes next.</summary>
    public Node next = null!;

    protected WordLevelMode m_curMode;

    public int LevelID { get; private set; }

    /// <summary>Whether it has been won, also when the track has not counted that yet.</summary>
    public abstract bool IsCompleted { get; }

    /// <summary>Whether the list shows it as won.</summary>
    protected abstract bool ShowsCompleted { get; }

    protected abstract BoolPrefData Begun { get; }

    public void Init(int prefix, int number, WordLevelMode mode)
    {
        (LevelID, m_curMode) = (prefix + number, mode);
        foreach (var text in m_levelTexts)
            text.Text = $"{number}";
        m_button.Click.Add(EnterLevelAsync);
        m_complete.Active = ShowsCompleted;
        m_hasProgress.Active = Begun.Value && !IsCompleted;
    }

    public void SetCompletd() => m_complete.Active = true;

    /// <summary>Enter plays it, too.</summary>
    public void Light() => next.Active = m_button.IsMain = true;

    public void EnterLevelAsync()
    {
        if (Node.Above<EventLevelDialog>() is not { ResponseClick: true })
            return;
        PlaySound("btn_normal.wav");
        if (IsCompleted)
            return;
        Begun.Value = true;
        Enter();
    }

    protected abstract void Enter();
}
