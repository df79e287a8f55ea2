namespace Tovel.Game;

/// <summary>The entrance to one of the event's lines of levels. It tells how many are won, and is marked while the track has something to play.</summary>
public abstract class EventLineEntrance : BaseEntranceBtn
{
    public Node Lock = null!, Dot = null!;

    protected abstract MarketingRelativeSystem Feature { get; }

    protected abstract int Won { get; }

    protected abstract bool HasNews { get; }

    /// <summary>What the card of a locked line says.</summary>
    protected abstract string Condition { get; }

    protected EntrancePlace Place => Node.Get<EntrancePlace>()!;

    public override void OnEnter()
    {
        base.OnEnter();
        Refresh();
    }

    public override void Refresh()
    {
        m_curSatte = CheckCurState();
        Node.Active = m_curSatte != EntryState.NotOpen;
        Lock.Active = m_curSatte == EntryState.Lock;
        Dot.Active = HasNews;
        Place.Tell(Lock.Active ? Condition : $"{Won} of {EventTrack.Levels}");
    }

    public EntryState CheckCurState() =>
        !MarketingActivityControl.IsSystemOpen(Feature) ? EntryState.NotOpen :
        MarketingActivityControl.IsSystemLevelReady(Feature) ? EntryState.Opening : EntryState.Lock;

    public void OnClick()
    {
        PlaySound("panel_close.wav");
        if (m_curSatte == EntryState.Lock)
            TellCondition();
        else
            EventWindow.Show(Place.window + ".prefab");
    }

    protected abstract void TellCondition();

    protected override void WhenCreated() => MarketingActivityControl.OnConfigChangeEvent += ConfigChanged;

    protected override void WhenDestroyed() => MarketingActivityControl.OnConfigChangeEvent -= ConfigChanged;

    // The event may end while its tab is in front.
    protected override void WhenStepped(float seconds)
    {
        if (!MarketingActivityControl.IsOpen())
            Node.Active = false;
    }

    private void ConfigChanged(MarketingActivityConfig config) => Refresh();
}
