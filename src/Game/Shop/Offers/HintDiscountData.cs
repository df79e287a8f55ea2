namespace Tovel.Game;

/// <summary>An offer of one hint at a lower price for some seconds.</summary>
public sealed class HintDiscountData
{
    public string? testFlag;
    public int id;
    public int dayOfWeek;
    public int duration;

    /// <summary>The hint, 1 to 5.</summary>
    public int props;
    public int price;

    /// <summary>The price as a percentage of the usual one.</summary>
    public int discount;
    public int startLevel;

    public bool IsEqual(HintDiscountData? other) => other?.id == id && other.dayOfWeek == dayOfWeek;
}

/// <summary>Asks for the offer of a test group.</summary>
public sealed class HintDiscountParam() : CommonRequestParam(ServerCode.HintDiscount)
{
    public string group = "";
}

/// <summary>The server's offer.</summary>
public sealed class HintDiscountResponse : BaseResponse
{
    public string group = "";
    public HintDiscountData? data;
}
