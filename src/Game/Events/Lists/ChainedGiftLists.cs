namespace Tovel.Game;

/// <summary>A link of a gift chain, with one reward for each band of past spending.</summary>
[ListFile("android_marketingactivitieschainedgiftpackconfig_default.json", WithEvents = true)]
public class CommonChainedGiftPackConfig
{
    public int ID;
    public string Des = "";
    public int ConfigID;
    public int Step;
    public int RewardGetWay;
    public List<int> PriceSectionReward = [];
    public int CD;
}

/// <summary>A link of the tile game's gift chain.</summary>
[ListFile("android_marketingactivitiestilechainedgiftpackconfig_default.json", WithEvents = true)]
public sealed class CommonTileChainedGiftPackConfig : CommonChainedGiftPackConfig;

/// <summary>What a free link gives.</summary>
[ListFile("anniversarychainedgiftpackrewardconfig.json", WithEvents = true)]
public class CommonChainedGiftPackRewardConfig : EventGiftRow
{
    public int ID;
}

/// <summary>What a free link of the tile game's chain gives.</summary>
[ListFile("anniversarytilechainedgiftpackrewardconfig.json", WithEvents = true)]
public sealed class CommonTileChainedGiftPackRewardConfig : CommonChainedGiftPackRewardConfig;

/// <summary>A link of an anniversary chain.</summary>
public class ThreeYearChainGiftConfig
{
    public int ID;
    public string Des = "";
    public int ConfigID;
    public int Step;
    public int RewardGetWay;
    public List<int> PriceSectionReward = [];
    public List<int> PriceSectionPackReward = [];
    public int CD;
}

/// <summary>A link of the word game's anniversary chain.</summary>
[ListFile("anniversarychainedgiftpackconfig.json", WithEvents = true)]
public sealed class NormalThreeYearChainGiftConfig : ThreeYearChainGiftConfig;

/// <summary>A link of the tile game's anniversary chain.</summary>
[ListFile("anniversarytilechainedgiftpackconfig.json", WithEvents = true)]
public sealed class TileThreeYearChainGiftConfig : ThreeYearChainGiftConfig;

/// <summary>The dearest purchase known of a player.</summary>
[ListFile("android_maxbuyvalueconfig_default.json", WithEvents = true)]
public sealed class MaxBuyValueConfig
{
    public string user_id = "";
    public float maxprice;
}
