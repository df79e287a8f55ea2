using System.Text.Json.Serialization;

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

    /// <summary>Only with it the solution word can be played.</summary>
    [JsonIgnore] public KnowledgeCardEntity? SolutionCard;

    /// <summary>The same rows as a level of the newer format.</summary>
    public ClassicUpgradeLevel ToRows() => new() { ID = ID, Mode = UpgradeLevelMode.classical, Questions = [.. Questions] };
}

/// <summary>A row of a level in the older format.</summary>
public class ClassicQuestionEntity : ClassicUpgradeQuestion
{
    /// <summary>The square, counted from 0, that holds this row's letter of the solution word.</summary>
    public int SolutionWordIndex;

    public int[] PreLetterIndex = [];
}
