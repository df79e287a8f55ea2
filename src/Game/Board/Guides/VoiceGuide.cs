/*
 * Closes itself once the player starts to use the voice input, be it by the microphone button, the
 * voice key or a press noted in ProcessData.
 */
namespace Tovel.Game;

/// <summary>Teaches answering by voice. Its second argument may be the voice key or the microphone button.</summary>
public sealed class VoiceGuide : BaseBoardGuide
{
    private LongPressButton? microphone;

    public override void OnOpen()
    {
        base.OnOpen();
        microphone = objs.ElementAtOrDefault(1) as LongPressButton;
        // With the voice key as argument the cast gives null, and the usual text stays.
        if (microphone == null)
            return;
        microphone.press += Close;
        desText?.Text = $"Just tap here to say\n{ClassicVoiceKeyboard.answer} to this\nquestion!";
    }

    public void VoiceGotIt()
    {
        Stage.Find<ClassicVoiceKeyboard>(hiddenToo: true)?.ClickKeyBoard();
        Close();
    }

    public void Click() => Close();

    protected override void WhenStepped(float seconds)
    {
        base.WhenStepped(seconds);
        if (DataManager.ProcessData.voiceMicPressDown)
            Close();
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        // The button may outlive the guide and would otherwise go on calling Close on it.
        microphone?.press -= Close;
    }
}
