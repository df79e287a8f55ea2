namespace Tovel.Game;

/// <summary>Fills its node's label from the language table; a value, if set, takes the place of {0}.</summary>
public sealed class LocalizeText : Component
{
    private const int invalidateValue = -1000;

    public string languageKey = "";
    public int Value = invalidateValue;

    protected override void WhenStarted()
    {
        if (languageKey == "")
            return;
        string text = LanguageManager.Get(languageKey).Replace("\\n", "\n");
        Node.SetText(Value == invalidateValue ? text : string.Format(text, Value));
    }
}
