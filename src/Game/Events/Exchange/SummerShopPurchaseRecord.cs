/*
 * Pairs a good's id with its purchase count for the stored JSON text.
 */
using Framework;

namespace TaskSystem;

/// <summary>What is stored of a good that was bought.</summary>
public sealed class SummerShopPurchaseRecord
{
    public int itemId;
    public int purchaseCount;
    /// <summary>
    /// The time of saving when made by SavePurchaseRecords; resets go by the dates under ResetKey.
    /// </summary>
    public DateTime lastResetTime;

    public SummerShopPurchaseRecord()
    {
    }

    public SummerShopPurchaseRecord(int itemId, int purchaseCount) : this(itemId, purchaseCount, DateMgr.Now)
    {
    }

    public SummerShopPurchaseRecord(int itemId, int purchaseCount, DateTime lastResetTime) =>
        (this.itemId, this.purchaseCount, this.lastResetTime) = (itemId, purchaseCount, lastResetTime);
}
