namespace Tovel.Game;

/// <summary>A level in the older format.</summary>
public sealed class GameLevel
{
    public int probability;
    public string subject = "";
    public List<AnswerInfo> answers = [];
}

/// <summary>A clue of such a level.</summary>
public sealed class AnswerInfo
{
    public string desciption = "";
    public string answer = "";
    public int beginColumn;
    public int specialColumn = -1;
    public int priority;
    public int hint = -1;
    public int category = -1;
}
