namespace Tovel.Game;

/// <summary>The button of the dictionary, which is switched off.</summary>
public sealed class DictionaryButtonScript : Component
{
    public static readonly List<string> m_curDicWords = [];

    public static void InitDictionaryDilog() => m_curDicWords.Clear();

    public static bool DictionaryBtnNeedShow() => false;

    public void Click()
    {
    }
}
