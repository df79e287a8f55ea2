namespace VideZozadazor;

/// <summary>Plays the one looping music and any number of effects by name, as the player's switches allow.</summary>
public sealed class SoundManager : IModule
{
    private readonly List<(string Name, Voice Voice)> effects = [];
    private Voice? music;
    private bool clickIsSilent;

    /// <summary>The music that is set up, whether or not it sounds.</summary>
    public string? currentBGName { get; private set; }

    public bool BGMPlaying => currentBGName != null;
    public bool BGMEnable => Settings.Music.Value;
    public bool IsPuase { get; private set; }
    public bool SfxEnable { get; set; } = true;

    public float SfxVolume
    {
        get;
        set => field = Math.Clamp(value, 0, 1);
    } = 1;

    public float BgmVolume
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, 1);
            music?.Volume = field;
        }
    } = 1;

    /// <summary>Reads a sound ahead of its first use, and tells whether there is one of that name.</summary>
    public async Task<bool> LoadAudioClip(string audioType) => await ResourceManager.LoadAsync<SoundClip>(audioType) != null;

    public override void Init() => Button.AnyClicked += AwaitSound;

    public void PlaySFX(string? audioType)
    {
        clickIsSilent = false;
        if (!string.IsNullOrEmpty(audioType) && SfxEnable && Settings.Sound.Value)
            effects.Add((audioType, Audio.Play(audioType, SfxVolume)));
    }

    public void StopSFX(string? audioType)
    {
        foreach (var (name, voice) in effects)
        {
            if (name == audioType)
                voice.Stop();
        }
    }

    /// <summary>The music that is already set up is never restarted.</summary>
    public void PlayBGM(string? audioType)
    {
        if (string.IsNullOrEmpty(audioType) || audioType == currentBGName || !Catalog.Exists(audioType))
            return;
        currentBGName = audioType;
        BgmEnable(BGMEnable);
    }

    public void BgmEnable(bool flag)
    {
        music?.Stop();
        music = flag && currentBGName != null ? Audio.Play(currentBGName, BgmVolume, loop: true) : null;
    }

    public void BgmPause()
    {
        if (!BGMEnable)
            return;
        BgmVolume = 0;
        IsPuase = true;
        music?.Pause();
    }

    public void BgmUnPause()
    {
        if (!BGMEnable)
            return;
        IsPuase = false;
        BgmVolume = 1;
        music?.Resume();
    }

    /// <summary>A button that has played no sound of its own gets the common one.</summary>
    public override void Execute(float deltaTime)
    {
        if (clickIsSilent)
            PlaySFX("btn_normal.wav");
        effects.RemoveAll(static effect => !effect.Voice.Sounding);
    }

    public override void Shut()
    {
        effects.ForEach(effect => effect.Voice.Stop());
        effects.Clear();
        currentBGName = null;
        BgmEnable(false);
        Button.AnyClicked -= AwaitSound;
    }

    private void AwaitSound(Button button) => clickIsSilent = !button.Still;
}
