namespace Tovel.Game;

/// <summary>Where an entrance stands once the Events tab is open.</summary>
public enum Belongs
{
    /// <summary>On the home tab.</summary>
    Home,

    /// <summary>On the home tab while it is among the first that are on, else on the Events tab.</summary>
    Live,

    /// <summary>On the Events tab, after its guide has shown it at home.</summary>
    Events,

    /// <summary>On the Events tab, among the parts of the seasonal event.</summary>
    Season,
}

/// <summary>What the list of entrances says about one of them, and how that one looks in its place.</summary>
public sealed class EntrancePlace : Component
{
    public Belongs belongs;
    public int opensAtLevel;

    /// <summary>The part of the seasonal event that it leads to. It is there while the running event has that, and the player the level.</summary>
    public MarketingRelativeSystem? part;

    /// <summary>The window that it leads to, without its ending. While that is still to come, so is the entrance.</summary>
    public string window = "";

    /// <summary>The member of the player's record that says whether its guide was shown.</summary>
    public string guide = "";

    /// <summary>Its caption is the time that is left, which its card shows, too.</summary>
    public bool timed;

    /// <summary>The emblem beside the level, when it is tapped too early.</summary>
    public Scripts_Game.Views.Type emblem;

    public Panel Face = null!;
    public Label Title = null!, About = null!;
    public Node Caption = null!, Lock = null!, Dot = null!, New = null!;

    private string? name, about;

    public bool Locked => Player.ClassicLevel.Value < opensAtLevel;

    public bool IsCard { get; private set; }

    /// <summary>Whether something new waits behind it.</summary>
    public bool IsMarked => Node.Active && !Locked && (Dot.Active || New.Active);

    public bool GuideWaits => guide != "" && Player.Fields.First(member => member.FieldName == guide) is BoolSyncField { Value: false };

    private string TriedKey => "entrance_tried_" + Node.Name;

    private Label CaptionText => Caption.At("Text").Get<Label>()!;

    /// <summary>For a feature that is no more than its window.</summary>
    public void Open() => Node.Above<HomeRoot>()!.OpenFeature(window + ".prefab");

    /// <summary>What its card says below the name. News of something that waits stand out.</summary>
    public void Tell(string words, bool news = false)
    {
        about = words;
        if (!Locked)
            About.Text = words;
        About.Colour = Colour.Parse(news ? "leaf.mark" : "soft");
    }

    public void TellLevel()
    {
        HomeRootFsmManager.SendTrigger(BaseThemeFsmManager.Event_GuideClose);
        LockNotice.Show($"LEVEL  {opensAtLevel}", emblem);
        PlaySound("btn_normal.wav");
    }

    /// <summary>Its feature may hide it, but not because of the level: a locked entrance is something to look forward to.</summary>
    internal void ShowIfDue(bool inAnyCase)
    {
        bool offered = Locked || Node.Active || Node.Get<BaseHomeUI>() == null;
        Node.Active = inAnyCase || (offered && (window == "" || !UIManager.IsLater(window))
            && (part == null || MarketingActivityControl.IsSystemOpenAndLevelReady(part.Value)));
    }

    /// <summary>Puts it at the end of that place, in the look that belongs there.</summary>
    internal void Stand(Node place, bool isCard)
    {
        if (Node.Parent != place)
            Node.MoveTo(place);
        Node.ToFront();
        IsCard = isCard;
        // Only at a change: it would end whatever the entrance is playing.
        string look = isCard ? "card" : "button";
        if (Face.Look != "entrance-" + look)
        {
            Face.Look = "entrance-" + look;
            Node.Get<Animator>()!.Play(look);
        }


        name ??= CaptionText.Text;
        about ??= About.Text;
        if (opensAtLevel > 0)
            Lock.Active = Locked;
        if (!timed)
            CaptionText.Text = Locked ? $"Level {opensAtLevel}" : name;
        About.Text = Locked ? $"Level {opensAtLevel}" : about;
        Title.Node.Active = isCard;
        ShowTime();
        New.Active = isCard && !Lock.Active && !Record.GetBool(TriedKey, false);
    }

    protected override void WhenCreated() => Node.Get<Button>()!.Click.Add(() =>
    {
        Record.SetBool(TriedKey, true);
        New.Active = false;
    });

    protected override void WhenStepped(float seconds)
    {
        if (timed)
            ShowTime();
    }

    private void ShowTime()
    {
        Caption.Active = CaptionText.Text != "" && (!IsCard || (timed && CaptionText.Text != name));
        About.Node.Active = IsCard && !Caption.Active;
    }
}
