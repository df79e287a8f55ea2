namespace Tovel.Game;

/// <summary>A level on the map.</summary>
public class UIMapItem : Component
{
    private const string Cleared = "You've already cleared this level.", NotReached = "Adventure not reached.";

    public Label levelName = null!;

    /// <summary>Takes the colour of the level's state.</summary>
    public Panel face = null!;
    public string lockHue = "plain";

    public int LevelId { get; private set; }

    public TileLevelConfig_Data LevelConfig { get; private set; } = null!;

    /// <summary>The level has been reached.</summary>
    public bool isUnlock { get; private set; }

    /// <summary>Its clips are "locked", "reached" and "now"; "unlock" shows how it opens.</summary>
    private Animator unlockAnimator => field ??= Node.Get<Animator>()!;

    protected bool IsCurrent => LevelId == TileGameManager.CurLevel && !TileGameManager.AllLevelFinished;

    public virtual void Init(int levelId)
    {
        LevelId = levelId;
        LevelConfig = TileGameManager.GetLevelConfig(levelId);
        Node.Name = levelName.Text = $"{levelId}";
    }

    public virtual void RefreshItemState()
    {
        isUnlock = TileGameManager.MaxReachLevel >= LevelId;
        Look(IsCurrent ? "now" : isUnlock ? "reached" : "locked");
    }

    /// <summary>The airplane has brought the player here.</summary>
    public void Unlock()
    {
        isUnlock = true;
        Look("now");
        unlockAnimator.Play("unlock");
    }

    public virtual void Click()
    {
        if (IsCurrent)
            TileGameManager.EnterLevel();
        else
            UIManager.ShowMessage(LevelId > TileGameManager.CurLevel ? NotReached : Cleared);
    }

    private void Look(string state)
    {
        face.Hue = state switch { "now" => "leaf", "reached" => "sun", _ => lockHue };
        unlockAnimator.Play(state);
        unlockAnimator.Finish();
    }
}
