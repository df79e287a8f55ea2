namespace Tovel.Game;

/// <summary>Asks for the limited gift offer.</summary>
public sealed class ReqData() : BaseRequestParam(ServerCode.BusinessGift)
{
    public string group = "";
    public string platform = "android";
    public int channel;
}

/// <summary>The answer with the limited gift offer.</summary>
public sealed class RepData : BaseResponseData<BusData>;

/// <summary>A limited gift offer, and when it may show itself.</summary>
public sealed class BusData
{
    /// <summary>0 for no offer.</summary>
    public int id;

    public int level;

    /// <summary>Seconds left below which the timer flashes.</summary>
    public int flashing;

    public int countdown;

    /// <summary>1 to show it on the home screen; 1 to show it in place of the shop.</summary>
    public int panel, panelShop;

    /// <summary>"wrong answers,most coins" and "levels between,shows a day".</summary>
    public string? panelWord, panelFre;

    public BusShopItem[]? giftList;
}

/// <summary>One gift of a limited offer.</summary>
public sealed class BusShopItem
{
    /// <summary>The ItemID of its product.</summary>
    public int giftId;

    public string buyId = "";
}

/// <summary>The answer with the player's layer.</summary>
public sealed class RepTagData : BaseResponseData<TagData>;

/// <summary>The player's layer as the server sees it.</summary>
public sealed class TagData
{
    public int layered;
}
