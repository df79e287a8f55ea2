namespace Tovel.Engine;

/// <summary>A button that is on or off. Of the toggles of one group in one window, exactly one stays on.</summary>
public class Toggle : Button
{
    public Node? OnLook, OffLook;

    /// <summary>Slides to the right when on, and as far to the left when off.</summary>
    public Node? Knob;

    bool on;

    public Signal<bool> Changed { get; } = new();
    public string? Group { get; set; }

    public bool On
    {
        get => on;
        set
        {
            if (on == value) return;
            Turn(value, tell: Node.Shown);
        }
    }

    /// <summary>Sets it without telling anybody.</summary>
    public void SetQuietly(bool value) => Turn(value, tell: false);

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        ShowLook(0);
    }

    protected override void Clicked()
    {
        On = !On || Group is not null;
        base.Clicked();
    }

    void Turn(bool value, bool tell)
    {
        on = value;
        ShowLook(tell ? 0.15f : 0);
        if (value) Others().ForEach(other => other.Turn(false, tell));
        if (tell) Changed.Raise(value);
    }

    List<Toggle> Others()
    {
        for (var scope = Node.Parent; scope is not null && Group is not null; scope = scope.Parent)
        {
            var others = scope.AllBelow<Toggle>().FindAll(other => other != this && other.Group == Group && other.on);
            if (others.Count > 0 || scope.Name.EndsWith(".prefab") && scope.AllBelow<Toggle>().Count > 1) return others;
        }
        return [];
    }

    void ShowLook(float seconds)
    {
        OnLook?.Active = on;
        OffLook?.Active = !on;
        if (Knob is null) return;
        var place = Knob.Offset with { X = (Node.Width - Node.Height) / (on ? 2 : -2) };
        Knob.KillTweens();
        if (seconds > 0) Knob.TweenOffset(place, seconds);
        else Knob.Offset = place;
    }
}
