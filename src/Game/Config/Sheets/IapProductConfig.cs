namespace Tovel.Game;

/// <summary>Everything that is sold for money.</summary>
public sealed class IapProductConfig : BaseSheet<IapProductConfig_Data>;

/// <summary>A product with its contents; the purchase flow keeps its state in the same object.</summary>
public sealed class IapProductConfig_Data : BaseExcelData
{
    public int ItemID;
    public string Group = "";
    public string ProductID = "";

    /// <summary>0 can be bought again and again, 1 once.</summary>
    public int ProductType;

    public string ProductDollarPrice = "";
    public string RewardAbId = "";
    public int ProductCoins;
    public int ProductHint1;
    public int ProductHint2;
    public int ProductHint3;
    public int ProductHint4;

    /// <summary>Bees.</summary>
    public int ProductHint5;

    public int ProductTicket;
    public int ProductTitle;
    public int ProductPet;
    public int ProductTileLeft;
    public int ProductTileHint1;
    public int ProductTileHint2;
    public int ProductTileHint3;
    public int ShellCount;
    public int TreasureChestID;
    public int IapType;
    public int ImageType;
    public string PercentMore = "";
    public string TitleName = "";
    public string LocalizedTitle = "";
    public string IsoCurrencyCode = "";
    public string TransactionID = "";
    public string Receipt = "";
    public bool IsPurchaserSucceed;
    public string ProductLocalizedPrice = "";
    public string PayType = "";
    public int GiftId;
    public int RemainTime;
    public int RewardBox;
    public int RemoveAd;
    public int Subscript;

    /// <summary>What is reported of its purchase.</summary>
    [NotAColumn] public ReportUserBuyData? _customData;

    [NotAColumn] public decimal ProductLocalizedPriceValue;

    /// <summary>A shop has shown what was bought; others that sell it leave it at that. A new purchase clears it.</summary>
    [NotAColumn] public bool hasReward;
    [NotAColumn] public PurchaseItemState State;
    [NotAColumn] public bool ShowRemoveAd;
    [NotAColumn] public bool IsRestore;
}
