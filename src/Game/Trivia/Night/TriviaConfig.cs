namespace Tovel.Game;

/// <summary>The rules of the trivia night.</summary>
public sealed class TriviaConfig() : WebABConfig<TriviaConfigData>(ServerCode.TriviaConfig)
{
    // What each group plays by while no server has sent anything.
    public TriviaConfigData? localA;
    public TriviaConfigData? localB;

    public override TriviaConfigData? data
    {
        get
        {
            if (versionData == null)
                return null;

            ConfirmGroup("");
            if (Group == "C")
                return versionData.data ??= new TriviaConfigData();
            if (!constGroup)
                return versionData.data;
            return localA == null || localB == null ? null : versionData.data = Group == "A" ? localA : localB;
        }
    }

    public override void MakeDefaultData()
    {
        base.MakeDefaultData();
        localA = localB = versionData!.data;
    }
}

/// <summary>The rules by channel.</summary>
public sealed class TriviaConfigData
{
    public List<TriviaConfigChannelData>? lists;

    public TriviaConfigDetailData? GetData(string channel) =>
        lists == null ? new TriviaConfigDetailData() : lists.Find(row => row.channel == channel)?.GetLayerData();
}

/// <summary>The layers of one channel.</summary>
public sealed class TriviaConfigChannelData : WebConfigLayerData<TriviaConfigDetailData>
{
    public string channel = "";
}

/// <summary>The rules of one layer, for each of the three rows of questions.</summary>
public sealed class TriviaConfigDetailData : BaseConfigLayerData
{
    public int triviaSwitch;
    public int guideSwitch;
    public int blogToTriviaSwitch;
    public int startLevel;
    public int coinEnterStartLevel;
    public int enterCoin;
    public int coinEnterDayMax;
    public string ticketRewardRule = "";
    public int ticketRewardCount;

    public int row1reward;
    public int row1questionCount;
    public int row1doubleReward;
    public int row1doubleProbability;
    public int row2unlockLevel;
    public int row2reward;
    public int row2questionCount;
    public int row2doubleReward;
    public int row2doubleProbability;
    public int row3unlockLevel;
    public int row3reward;
    public int row3questionCount;
    public int row3doubleReward;
    public int row3doubleProbability;

    public int hintPrice;
    public int resurgencePrice;
    public int questionSeconds;
    public int row1ResurgenceMax;
    public int row2ResurgenceMax;
    public int row3ResurgenceMax;
    public int row1AdResurgenceMax;
    public int row2AdResurgenceMax;
    public int row3AdResurgenceMax;

    /// <summary>The rules of a row of the board, from the top; nothing beyond the last.</summary>
    public TriviaRow? Row(int row) => row switch
    {
        0 => new(row1reward, row1doubleReward, row1doubleProbability, row1questionCount, 0, row1ResurgenceMax, row1AdResurgenceMax),
        1 => new(row2reward, row2doubleReward, row2doubleProbability, row2questionCount, row2unlockLevel, row2ResurgenceMax, row2AdResurgenceMax),
        2 => new(row3reward, row3doubleReward, row3doubleProbability, row3questionCount, row3unlockLevel, row3ResurgenceMax, row3AdResurgenceMax),
        _ => null,
    };
}

/// <summary>What a block of a row pays and asks.</summary>
public sealed record TriviaRow(
    int Reward, int DoubleReward, int DoubleProbability, int QuestionCount, int UnlockLevel, int ResurgenceMax, int AdResurgenceMax);
