namespace Tovel.Game;

/// <summary>
/// A second voice keyboard, made of links that a mode can replace. No board carries it: one that does calls <see cref="Init"/>,
/// and sets the word that is to be said.
/// </summary>
public sealed class ClassicVoiceKeyboardRefactor : BaseVoiceKeyboard
{
    private const int releaseReceiveSecods = 3;
    private const float SwitchPause = 0.2f;

    private ClassicVoiceComponent? voiceComponent;
    private Routine? release;
    private double activeFrom;

    public BaseWord? baseWord { get; set; }

    protected override bool IsListening => isOn;

    public void Init(int levelIndex)
    {
        voiceComponent = new ClassicVoiceData(this, new ClassicVoiceUserGuide(this, new ClassicVoiceCore(this, new ClassicVoiceDataReport(this))));
        voiceComponent.Init();
    }

    /// <summary>Shows or hides the panel, and remembers it.</summary>
    public void Active()
    {
        if (Clock.RealTime < activeFrom)
            return;
        activeFrom = Clock.RealTime + SwitchPause;
        Node.Active = !Node.Active;
        enableVoice.Value = Node.Active;
    }

    public override void ClickKeyBoard()
    {
        PlaySound("0_calcel.wav");
        Active();
    }

    public override void PressMic()
    {
        PlaySound("voicewakeup.wav");
        release?.Stop();
        if (isOn)
        {
            isOn = false;
            Panel.Rest();
            countDown?.Stop();
            voiceComponent?.BeforeFinish();
            // What was said last may still be on its way.
            release = After(releaseReceiveSecods, ReleaseReceiveFinished);
        }
        else if (!disableInput && Step != VoiceStep.Asked)
        {
            isOn = true;
            Panel.Listen();
            countDown = StartRoutine(CountDown());
            voiceComponent?.BeforeInput();
        }
    }

    public override void ReceiveMsg(string str)
    {
        Panel.Hear(str.ToUpperInvariant());
        voiceComponent?.Input(str);
    }

    /// <summary>It listens until the player ends it.</summary>
    public override void HandleFinish() { }

    internal void Answered(BaseWord word)
    {
        release?.Stop();
        countDown?.Stop();
        isOn = false;
        voiceComponent!.Right();
        voiceComponent.Finish();
        PlaySound("voiceright.wav");
        Solve(word);
    }

    protected override void AfterRefusal() => Active();

    protected override void Finish()
    {
        Stop();
        Panel.Clear();
    }

    protected override void WhenDisabled() => Stop();

    private void ReleaseReceiveFinished() => voiceComponent?.Finish();

    private IEnumerator CountDown()
    {
        for (seconds = kWaitSeconds; seconds > 0; seconds--)
        {
            Panel.ShowSeconds(seconds, true);
            yield return Wait.Seconds(1);
        }
        voiceComponent?.TimeEnd();
        Finish();
    }
}
