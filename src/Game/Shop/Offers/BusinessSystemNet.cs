/*
 * Posts the requests for the gift offer and the player's layer, and reports spending. GetConfig
 * stores an accepted offer in businessGiftData before it calls back, so the callback already sees
 * the new state. PlayerBuy reads the same data to tell whether a product belongs to the offer.
 */
namespace Tovel.Game;

/// <summary>The messages about offers and spending.</summary>
public sealed class BusinessSystemNet
{
    private static string Group => AppEngine.GetSystem<ShopSystem>().GetABValue();

    /// <summary>Calls back with false when no answer arrived, and not at all for a refusal.</summary>
    public void GetConfig(Action<bool> callback)
    {
        // Any channel but the two named is sent as 2.
        int channel = DataManager.BusinessData.PlayerAFChannel switch
        {
            AFChannel.RETENTION => 3,
            AFChannel.PCH => 1,
            _ => 2,
        };
        GameServer.Post(new ReqData { group = Group, channel = channel }, answer =>
        {
            if (!answer.Ok)
            {
                callback(false);
            }
            else if (answer.Accepted<RepData>() is { } offer)
            {
                DataManager.businessGiftData.SetServerData(offer);
                callback(true);
            }
        });
    }

    public void GetPlayerLayer() => GameServer.Post(new BaseRequestParam(ServerCode.PlayerLayer));

    public void PlayerBuy(IapProductConfig_Data iapdata)
    {
        var offer = DataManager.businessGiftData;
        // A purchase outside the running offer is reported with offer id 0.
        bool ofOffer = offer.inited && offer.shopItem.Any(gift => gift.giftId == iapdata.ItemID);
        // A price that can't be read counts as 0, so the purchase is still reported.
        float cost = float.TryParse(iapdata.ProductDollarPrice, out float price) ? price : 0;
        UserLayerSystem.RequestUserSpent(ofOffer ? offer.id.Value : 0, iapdata.ItemID, cost, Group);
    }
}
