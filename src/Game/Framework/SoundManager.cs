namespace VideZozadazor;

/// <summary>Plays the one looping music and any number of effects by name, as the player's switches allow.</summary>
public sealed class SoundManager : IModule
{
    /// <summary>The music of the place where the player is.</summary>
    public static Func<string?> MusicHere { get; set; } = () => null;

    private const float MusicOutSeconds = 0.3f, MusicBackSeconds = 2;

    private readonly List<(string Name, Voice Voice)> effects = [];
    private Voice? music;
    private bool clickIsSilent;
    private float restLeft;

    /// <summary>The music that is set up, whether or not it sounds.</summary>
    public string? currentBGName { get; private set; }

    public bool BGMPlaying => currentBGName != null;
    public bool BGMEnable => Settings.Music.Value;
    public bool IsPuase { get; private set; }
    public bool SfxEnable { get; set; } = true;

    /// <summary>Keeps the music paused, whoever asks for it meanwhile.</summary>
    public bool BgmHeld
    {
        get;
        set
        {
            field = value;
            if (value)
                BgmPause();
            else
                BgmUnPause();
        }
    }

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
            music?.FadeTo(field, field == 0 ? MusicOutSeconds : MusicBackSeconds);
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
        music?.Stop(MusicOutSeconds);
        BgmEnable(BGMEnable);
    }

    public void BgmEnable(bool flag)
    {
        music?.Stop();
        music = flag && currentBGName != null ? Audio.Play(currentBGName, BgmVolume, loop: true) : null;
    }

    /// <summary>Pauses the music for a while. Whoever pauses it meanwhile (a curtain, a video) takes over, and gives it back later.</summary>
    public void BgmRest(float seconds)
    {
        BgmPause();
        restLeft = seconds;
    }

    public void BgmPause()
    {
        restLeft = 0;
        if (!BGMEnable)
            return;
        BgmVolume = 0;
        IsPuase = true;
        music?.Pause(MusicOutSeconds);
    }

    /// <summary>Also while the music is switched off, or it would be mute when it is switched on again.</summary>
    public void BgmUnPause()
    {
        if (BgmHeld)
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
        if (restLeft > 0 && (restLeft -= deltaTime) <= 0)
            BgmUnPause();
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
