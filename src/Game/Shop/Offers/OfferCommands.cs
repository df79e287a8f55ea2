using Scripts_Game.Managers;

namespace Tovel.Game;

/// <summary>Stands in for the server that makes offers.</summary>
public static class OfferCommands
{
    /// <summary>The next home visit offers this hint, 1 to 4, at half its price.</summary>
    [DevCommand("hint-offer")]
    public static void OfferHint(int hint = 1, int seconds = 3600)
    {
        var row = AppEngine.GetSystem<RewardABSystem>()._propertyConfig?.dataList.Find(row => row.ID == $"Hint{hint}")
            ?? throw new ArgumentException($"There is no hint {hint}.");
        AppEngine.GetSystem<HintDiscountSystem>().OnResponse(WebAnswer.Of(Json.Write(new HintDiscountResponse
        {
            code = BaseResponse.Success,
            data = new() { id = Clock.Frame, props = hint, price = row.Coast / 2, discount = 50, duration = seconds },
        })));
    }
}
