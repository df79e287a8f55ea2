/*
 * Holds the server's settings for the chain of gift offers: one period for the whole chain and a
 * detail record per player layer. ChainGiftSystem hooks loadCompleteCallback to start its
 * countdown after a load.
 */
namespace Tovel.Game;

/// <summary>The running chain of gift offers.</summary>
public sealed class ChainGiftConfig() : WebABConfig<ChainGiftConfigData>(ServerCode.ChainGift)
{
    public Action? loadCompleteCallback;

    /// <summary>
    /// Falls back to a new empty object when base.data is null, so callers can read on without a
    /// null check.
    /// </summary>
    public override ChainGiftConfigData data => base.data ?? new ChainGiftConfigData();

    public override void OnLoadComplete() => loadCompleteCallback?.Invoke();
}

/// <summary>The chain's period and its layers.</summary>
public sealed class ChainGiftConfigData : WebConfigLayerData<ChainGiftConfigDetailData>
{
    public ChainGiftTimeData time = new();
}

/// <summary>A period in Unix seconds.</summary>
public sealed class ChainGiftTimeData
{
    public long startTime;
    public long endTime;
}

/// <summary>The chain of one layer.</summary>
public sealed class ChainGiftConfigDetailData : BaseConfigLayerData
{
    public int switchs;
    public string poster = "";
    public int posterAutoPop;
    public string shopItemId = "";

    public DateTime startDateTime => XUtils.TimeStampToUTCDateTime(Period.startTime);

    public DateTime endDateTime => XUtils.TimeStampToUTCDateTime(Period.endTime);

    /// <summary>
    /// The period belongs to the whole chain, so a layer's dates are looked up through the config
    /// at each read.
    /// </summary>
    private static ChainGiftTimeData Period => WebConfigMgr.Get<ChainGiftConfig>().data.time;
}
