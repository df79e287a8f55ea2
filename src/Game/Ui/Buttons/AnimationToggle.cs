namespace Tovel.Game;

/// <summary>An on/off switch, drawn by the <c>Switch</c> of its node or by the clips "OFFtoON" and "ONtoOFF".</summary>
public class AnimationToggle : Component
{
    /// <summary>Whether a change is animated: not between <see cref="SetStatus"/> and the next click.</summary>
    protected bool m_inited { get; set; } = true;

    public Animator? m_ani => Node.Get<Animator>();

    public bool IsOn
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            if (m_inited)
                UpdateUI();
        }
    }

    /// <summary>Jumps to a look.</summary>
    public void SetStatus(bool on)
    {
        Draw(on);
        m_ani?.Finish();
        m_inited = false;
    }

    public void UpdateUI() => Draw(IsOn);

    private void Draw(bool on)
    {
        // A switch that was tapped is already on its way.
        if (Node.Get<Toggle>() is { } toggle && toggle.On != on)
            toggle.SetQuietly(on);
        m_ani?.Play(on ? "OFFtoON" : "ONtoOFF");
    }
}
