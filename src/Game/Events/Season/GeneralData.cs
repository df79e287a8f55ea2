namespace Tovel.Game;

/// <summary>The player's progress in the current seasonal event.</summary>
public sealed class GeneralData
{
    /// <summary>The days of the sign-in, by their date as text.</summary>
    public Dictionary<string, bool> SevenDaysRewardsDatas = [];

    public int LevelMode0CollectedCount;
    public int LevelMode1CollectedCount;

    /// <summary>The event's word levels that are won, by their id.</summary>
    public Dictionary<string, bool> LevelStatusDic = [];

    public int ChristmasCollectedCount;
    public int ChainGiftStep;
    public bool IsPurchasedGift;
    public bool IsPurchasedTileGift;
    public int ChainTileGiftStep;

    public void Clear()
    {
        SevenDaysRewardsDatas = [];
        LevelStatusDic = [];
        LevelMode0CollectedCount = LevelMode1CollectedCount = ChristmasCollectedCount = ChainGiftStep = ChainTileGiftStep = 0;
        IsPurchasedGift = IsPurchasedTileGift = false;
    }
}

/// <summary>The last items that a word level of the event brought.</summary>
public sealed class AddStickInfo
{
    public int LevelId;
    public int BeforeAddPumpkinCount;
    public int AddCount;

    public void Clear() => LevelId = BeforeAddPumpkinCount = AddCount = 0;
}

/// <summary>When the waiting link of a gift chain can be taken.</summary>
public sealed class ChainGiftCountDown
{
    public DateTime NextTime;
    public bool IsPassed;

    public void Clear() => (NextTime, IsPassed) = (DateTime.MinValue, false);
}
