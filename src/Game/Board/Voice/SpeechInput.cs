namespace Tovel.Game;

/// <summary>What is heard while the player speaks. After a pause the bubble begins anew, but an answer is looked for in all of it.</summary>
public sealed class SpeechInput
{
    /// <summary>The pause, in seconds.</summary>
    public const float CROPPED_INTERVAL = 2;

    private const int kInputCapacity = 18, ShownOfMore = 15;

    private string croppedString = "";

    public string originalInput { get; private set; } = "";

    public void Hear(string text) => originalInput = text.ToUpperInvariant();

    public void Crop() => croppedString = originalInput;

    public string DisplayString()
    {
        string text = originalInput.Length > croppedString.Length ? originalInput[croppedString.Length..].Trim() : originalInput;
        return text.Length > kInputCapacity ? $"...{text[^ShownOfMore..]}" : text;
    }
}
