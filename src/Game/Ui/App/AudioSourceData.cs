namespace Tovel.Game;

/// <summary>Plays one sound, and goes when it has ended.</summary>
public sealed class AudioSourceData : Component
{
    private Voice? m_Source;

    public void play(string clip) => m_Source = Audio.Play(clip);

    protected override void WhenStepped(float seconds)
    {
        if (m_Source is { Sounding: false })
            Node.Destroy();
    }
}
