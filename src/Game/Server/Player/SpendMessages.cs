namespace Tovel.Game;

/// <summary>Tells what the player has spent.</summary>
public sealed class ReqBuyData() : BaseRequestParam(ServerCode.UserSpent)
{
    public int id;
    public int giftId;
    public float cost;
    public string group = "";
}

/// <summary>The answer with the player's spend id.</summary>
public sealed class RepBuyData : BaseResponseData<string>;
