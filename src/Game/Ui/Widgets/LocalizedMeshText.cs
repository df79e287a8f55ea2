namespace Tovel.Game;

/// <summary>Fills its node's label with a text of the language table, just as it stands there.</summary>
public sealed class LocalizedMeshText : Component
{
    public string keyValue = "";

    protected override void WhenCreated()
    {
        if (keyValue != "")
            Node.SetText(LanguageManager.Get(keyValue));
    }
}
