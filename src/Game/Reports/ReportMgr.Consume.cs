/*
 * Accepts a spent item and its count, and does nothing.
 */
namespace Framework;

public static partial class ReportMgr
{
    public static void TrackEarlyStageConsume(EItemType itemType, int count) { }
}
