using System.Diagnostics.CodeAnalysis;

namespace VideZozadazor.Prefs;

/// <summary>A stored integer; a missing key stays missing while it is set to its default.</summary>
public class IntPrefData(string key, int defVal = 0) : PrefData<int>(key, defVal)
{
    protected override int Get(string key, int defVal) => PrefUtil.GetInt(key, defVal);

    // Compared with the store, not with the value in memory: another object may stand for the same key.
    protected override void Set(string key, int val)
    {
        if (val != Get(key, defaultValue))
            PrefUtil.SetInt(key, val);
    }
}

/// <summary>A stored switch; a missing key stays missing while it is set to its default.</summary>
public class BoolPrefData(string key, bool defVal = false) : PrefData<bool>(key, defVal)
{
    protected override bool Get(string key, bool defVal) => PrefUtil.GetBool(key, defVal);

    protected override void Set(string key, bool val)
    {
        if (val != Get(key, defaultValue))
            PrefUtil.SetBool(key, val);
    }
}

/// <summary>A stored float.</summary>
public class FloatPrefData(string key, float defVal = 0) : PrefData<float>(key, defVal)
{
    protected override float Get(string key, float defVal) => PrefUtil.GetFloat(key, defVal);

    protected override void Set(string key, float val) => PrefUtil.SetFloat(key, val);
}

/// <summary>A double, stored as text.</summary>
public class DoublePrefData(string key, double defVal = 0) : PrefData<double>(key, defVal)
{
    protected override double Get(string key, double defVal) => PrefUtil.GetDouble(key, defVal);

    protected override void Set(string key, double val) => PrefUtil.SetDouble(key, val);
}

/// <summary>A date and time, stored as text.</summary>
public class DatePrefData(string key, DateTime defVal = default) : PrefData<DateTime>(key, defVal)
{
    protected override DateTime Get(string key, DateTime defVal) => PrefUtil.GetDate(key, defVal);

    protected override void Set(string key, DateTime val) => PrefUtil.SetDate(key, val);
}

/// <summary>A stored text; null deletes the key.</summary>
public class StringPrefData(string key, string? defVal = "") : PrefData<string>(key, defVal!)
{
    [AllowNull]
    public new string Value
    {
        get => base.Value;
        set => base.Value = value!;
    }

    protected override string Get(string key, string defVal) => PrefUtil.GetString(key, defVal);

    protected override void Set(string key, string? val)
    {
        if (val == null)
            PrefUtil.DeleteKey(key);
        else
            PrefUtil.SetString(key, val);
    }
}
