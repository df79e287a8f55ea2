namespace Tovel.Game;

/// <summary>Answering by voice; it is closed, so the microphone keys stay hidden.</summary>
public sealed class ClassicVoiceKeyboard : GameEntity
{
    public static int VoiceProportion => 0;

    public static string answer => "";

    public void Init()
    {
        foreach (var key in GameManager.GetEntity<BaseKeyBoard>()?.micKey ?? [])
            key.Active = false;
    }

    public void Active() { }

    public void ClickKeyBoard() => PlaySound("0_calcel.wav");
}
