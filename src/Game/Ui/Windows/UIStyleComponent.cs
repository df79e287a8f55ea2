namespace Tovel.Game;

/// <summary>Marks an element of a window with a style and a language key.</summary>
public sealed class UIStyleComponent : Component
{
    public string m_styleID = "";
    public string m_languageID = "";
}
