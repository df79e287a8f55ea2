namespace Tovel.Game;

/// <summary>How far the player has come with the voice keyboard. The numbers are stored.</summary>
public enum VoiceStep
{
    NeverShown = 0,
    Answered = 1,
    Heard = 2,

    /// <summary>For the microphone; the answer is on its way.</summary>
    Asked = 3,
    Refused = 4,
}
