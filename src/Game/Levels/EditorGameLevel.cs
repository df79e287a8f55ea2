namespace Tovel.Game;

/// <summary>The head of a set of levels from the level editor.</summary>
public sealed class EditorGameInfo
{
    public string levelName = "";
    public string levelCount = "";
    public string worldName = "";
}

/// <summary>A level from the level editor.</summary>
public sealed class EditorGameLevel
{
    public string word = "";
    public string answers = "";
    public string validWords = "";
    public string answerLayout = "";
    public int StarTag;
}
