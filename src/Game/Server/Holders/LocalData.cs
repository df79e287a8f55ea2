/*
 * Groups small typed preferences, each bound to its own storage key and starting value, behind the
 * one instance that DataMgr.localData builds on first use. The key strings are the link to what is
 * already stored, so changing one cuts its field off from the old value.
 */
namespace Framework;

/// <summary>Values that stay on this device; the features that own their meaning read and write them.</summary>
public sealed class LocalData
{
    public readonly IntPrefData SupplementarySignCount = new("LocalData.SupplementarySignCount", 0);
    /// <summary>
    /// A date starts as DateTime.MinValue, so "never shown" reads as long ago.
    /// </summary>
    public readonly DatePrefData LastActivityLogicDialogShowTime = new("LocalData.LastActivityLogicDialogShowTime", default);
    public readonly DatePrefData LastActivityTileDialogShowTime = new("LocalData.LastActivityTileDialogShowTime", default);
    public readonly BoolPrefData FirstLoadEcpmRecorded = new("LocalData.FirstLoadEcpmRecorded", false);
    public readonly FloatPrefData FirstLoadEcpm = new("LocalData.FirstLoadEcpm", 0);
    public readonly StringPrefData UAAdSource = new("LocalData.UAAdSource", "default");
    public readonly StringPrefData UAChannel = new("LocalData.UAChannel", "default");
    public readonly BoolPrefData UvInterSegmentApplied = new("LocalData.UvInterSegmentApplied", false);
    /// <summary>
    /// Each field gets an empty list of its own.
    /// </summary>
    public readonly ObjectPrefData<List<string>> T1DisplayDates = new("LocalData.T1DisplayDates", []);
    public readonly ObjectPrefData<List<string>> T2DisplayDates = new("LocalData.T2DisplayDates", []);
    public readonly DatePrefData T1IncentiveStartTime = new("LocalData.T1IncentiveStartTime", default);
}
