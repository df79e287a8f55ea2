namespace Tovel.Game;

/// <summary>A level of the card quiz.</summary>
public sealed class CardTriviaLevel
{
    public int id;
    public int levelIndex;

    /// <summary>One item for each question, parted by commas.</summary>
    public string difficultyRule = "";

    /// <summary>Coins for the win, before they are multiplied.</summary>
    public string baseReward = "";

    /// <summary>What the coins may be multiplied by, parted by commas.</summary>
    public string multiplierSet = "";

    /// <summary>How often, in relation to each other, a card only names a topic, or brings a heart as well.</summary>
    public int weightCardQues, weightCardBuff;

    /// <summary>The topics of the cards.</summary>
    public List<CardTriviaLevelOneCardWeight> cardQuesWeightList = [];

    public int GetQuestionCount() => difficultyRule.Split(',').Length;
}

/// <summary>How often a card comes, in relation to the others.</summary>
public sealed class CardTriviaLevelOneCardWeight
{
    public string cardId = "";
    public int weight;
}

/// <summary>Asks for a level.</summary>
public sealed class CardTriviaLevelRequestParam() : CommonRequestParam(ServerCode.CardTriviaLevel)
{
    public int level;
}

/// <summary>Asks for questions of a category. The queue is the level's number, so that each level has others.</summary>
public sealed class CardTriviaQuestionRequestParam() : CommonRequestParam(ServerCode.CardTriviaQuestion)
{
    public int count;
    public string categoryId = "";
    public int difficulty, queue, location;
}

/// <summary>The questions of a round.</summary>
public sealed class CardTriviaQuestionRepData
{
    public List<CardTriviaQuestion> list = [];
}
