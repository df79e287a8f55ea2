namespace Tovel.Game;

/// <summary>A level in the older format, whose rows spell a solution word.</summary>
public class ClassicLevelEntity
{
    public int ID;
    public string SolutionWord = "";
    public int ProbabilityID;
    public List<ClassicQuestionEntity> Questions = [];
    public string SolutionCardID = "";
    public bool IsHardLevel;
}

/// <summary>A row of a level in the older format.</summary>
public class ClassicQuestionEntity : PicturedQuestion
{
    /// <summary>The square, counted from 0, that holds this row's letter of the solution word.</summary>
    public int SolutionWordIndex;

    public int[] PreLetterIndex = [];
}
