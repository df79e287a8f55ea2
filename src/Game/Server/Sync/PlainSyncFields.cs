/*
 * Ties the generic SyncField to the device store for whole numbers, flags, real numbers and dates.
 * Each class hands target, name, key and default to its base and supplies the typed read and
 * write, which go through PrefUtil. The real number also replaces the comparison.
 */
namespace Tovel.Game;

/// <summary>A synced whole number.</summary>
public sealed class IntSyncField(ISyncTarget dataObj, string name, string? key, int defVal) : SyncField<int>(dataObj, name, key, defVal)
{
    protected override int GetRecord(string key, int defVal) => PrefUtil.GetInt(key, defVal);

    protected override void SaveRecord(string key, int val) => PrefUtil.SetInt(key, val);
}

/// <summary>A synced flag.</summary>
public sealed class BoolSyncField(ISyncTarget dataObj, string name, string? key, bool defVal) : SyncField<bool>(dataObj, name, key, defVal)
{
    protected override bool GetRecord(string key, bool defVal) => PrefUtil.GetBool(key, defVal);

    protected override void SaveRecord(string key, bool val) => PrefUtil.SetBool(key, val);
}

/// <summary>A synced real number; a difference in its last digits does not mark it.</summary>
public sealed class FloatSyncField(ISyncTarget dataObj, string name, string? key, float defVal)
    : SyncField<float>(dataObj, name, key, defVal)
{
    /// <summary>
    /// 1.00001 and 1.00005 count as equal, 1.0 and 1.001 do not. A NaN equals nothing here, itself
    /// included, since each comparison with it is false.
    /// </summary>
    protected override bool IsEquals(float one, float other) => Math.Abs(one - other) < 0.0001f;

    protected override float GetRecord(string key, float defVal) => PrefUtil.GetFloat(key, defVal);

    protected override void SaveRecord(string key, float val) => PrefUtil.SetFloat(key, val);
}

/// <summary>A synced date and time.</summary>
public sealed class DateSyncField(ISyncTarget dataObj, string name, string? key, DateTime defVal)
    : SyncField<DateTime>(dataObj, name, key, defVal)
{
    protected override DateTime GetRecord(string key, DateTime defVal) => PrefUtil.GetDate(key, defVal);

    protected override void SaveRecord(string key, DateTime val) => PrefUtil.SetDate(key, val);
}
