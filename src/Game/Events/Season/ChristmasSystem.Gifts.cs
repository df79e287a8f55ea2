using Framework;
using static Tovel.Game.MarketingRelativeSystem;

namespace Tovel.Game;

// The event's gift chains.
public sealed partial class ChristmasSystem
{
    private const float NotFixed = -1;
    private const int ExtraDaysForBuyers = 7;

    public ObjectPrefData<ChainGiftCountDown> NextGiftData { get; } = new("CommonActivity.NextGiftData", new());

    /// <summary>The price by which this event's offers are picked; see <see cref="PriceTier"/>.</summary>
    public FloatPrefData ChainGiftMaxBuyValue { get; } = new("CommonActivity.ChainGiftMaxBuyValue", NotFixed);

    public IntPrefData NormalIndexPrefData { get; } = new("LocalData.SnakeChainGift_Normal_Index");

    public IntPrefData TileIndexPrefData { get; } = new("LocalData.SnakeChainGift_Tile_Index");

    public IntPrefData Brix3dIndexPrefData { get; } = new("LocalData.SnakeChainGift_Brix3d_Index");

    public List<CommonChainedGiftPackConfig> CommonChainedGiftPackConfigs =>
        ConfigMgr.GetAll<CommonChainedGiftPackConfig>()?.FindAll(row => row.ConfigID == ConfigMgr.CurUserGroupConfig?.ChainedGiftPackConfigID) ?? [];

    public List<CommonTileChainedGiftPackConfig> CommonTileChainedGiftPackConfigs => ConfigMgr.GetAll<CommonTileChainedGiftPackConfig>() ?? [];

    public int ChainGiftStep
    {
        get => GeneralData.Value.ChainGiftStep;
        set
        {
            GeneralData.Value.ChainGiftStep = value;
            GeneralData.Save();
        }
    }

    public int ChainTileGiftStep
    {
        get => GeneralData.Value.ChainTileGiftStep;
        set
        {
            GeneralData.Value.ChainTileGiftStep = value;
            GeneralData.Save();
        }
    }

    public bool CheckNotCompleteGiftStep(MarketingRelativeSystem sys) => sys switch
    {
        TileGift => ChainTileGiftStep < CommonTileChainedGiftPackConfigs.Count,
        ChainGift => ChainGiftStep < CommonChainedGiftPackConfigs.Count,
        _ => false,
    };

    /// <summary>Who has bought a link keeps that chain for a week after the event.</summary>
    public bool CheckInCountDownTime(MarketingRelativeSystem sys, out DateTime end)
    {
        bool bought = (sys == TileGift && GeneralData.Value.IsPurchasedTileGift) || (sys == ChainGift && GeneralData.Value.IsPurchasedGift);
        end = bought ? DaysAfter(EndDate, ExtraDaysForBuyers) : EndDate;
        return RunsUntil(end);
    }

    public bool CanShowGift(MarketingRelativeSystem sys)
    {
        if (sys is ChainGift or TileGift)
            return ReachOpenLevel(sys) && CheckNotCompleteGiftStep(sys) && CheckInCountDownTime(sys, out _);
        Log.Error($"CanShowGift mode error!! mode:{sys}");
        return false;
    }

    /// <summary>The dearest purchase before the first look at a chain holds for the whole event.</summary>
    public float FixPurchasePower()
    {
        if (ChainGiftMaxBuyValue.Value == NotFixed)
        {
            var purchases = Player.CommonUserSyncData.Value;
            ChainGiftMaxBuyValue.Value = purchases.CountBuySeq() < 1 ? 0 : purchases.MaxBuySeq();
        }
        return ChainGiftMaxBuyValue.Value;
    }

    /// <summary>The next look at a chain takes the price anew.</summary>
    public void ForgetPurchasePower() => ChainGiftMaxBuyValue.Value = NotFixed;

    /// <summary>Called as a chain's dialog opens. Nothing is left to do: see <see cref="FixPurchasePower"/>.</summary>
    public void CalculateMaxBuyValue() { }

    /// <summary>Clears the whole record, the signed days and won levels with it.</summary>
    public void ResetChainGiftData()
    {
        NextGiftData.Value.Clear();
        NextGiftData.Save();
        ForgetPurchasePower();
        GeneralData.Value.Clear();
        GeneralData.Save();
    }
}
