/*
 * Keeps the rules of the card quiz as one row per channel, which GetData looks up by name.
 */
namespace Tovel.Game;

/// <summary>The rules of the card quiz.</summary>
public sealed class CardTriviaConfig() : WebABConfig<CardTriviaConfigData>(ServerCode.CardTriviaConfig)
{
    /// <summary>
    /// Without shipped data the list is empty, so GetData finds no row and returns null.
    /// </summary>
    public override void MakeDefaultData() => versionData = new ABVersionData { data = ShippedData ?? new() };
}

/// <summary>The rules by channel.</summary>
public sealed class CardTriviaConfigData
{
    public List<CardTriviaConfigChannelData> lists = [];

    /// <summary>
    /// The match is exact, case included, and the first of two equal channels wins.
    /// </summary>
    public CardTriviaConfigChannelData? GetData(string channel) => lists.Find(row => row.channel == channel);
}

/// <summary>The rules of one channel.</summary>
public sealed class CardTriviaConfigChannelData
{
    public string channel = "";
    public int triviaSwitch;
    public int blogToTriviaSwitch;
    public int startLevel;
    public int enterCost;
    public string ticketRewardRule = "";
    public int ticketRewardCount;
    public int buffMax;
    public int rollCardPrice;
    public int hint1Price;
    public int hint2Price;
    public int hint3Price;
    public int questionSeconds;
    public int resurgencePrice;
    /// <summary>
    /// Also sets how many spare questions a round fetches, one for each return.
    /// </summary>
    public int resurgenceMax;
    public int adResurgenceMax;
}
