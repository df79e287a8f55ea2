namespace Tovel.Game;

/// <summary>A crossword of the elite worlds, as its file describes it.</summary>
public class CrossLevelEntity
{
    public int ID;
    public int SizeRow;
    public int SizeCol;

    /// <summary>The most bees that the level hands out.</summary>
    public int BeeCount;

    public int ProbabilityID;
    public List<CrossQuestionEntity> Questions = [];

    public void LoadOnLineImage(Action<bool> callback) =>
        ClueMedia.FetchAll(Questions.Where(clue => clue.HasPicture).Select(ClueMedia.Picture), callback);
}

/// <summary>A clue of an elite crossword.</summary>
public class CrossQuestionEntity : CrosswordQuestion
{
    public int[] PreLetterIndex = [];
}
