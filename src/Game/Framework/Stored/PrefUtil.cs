/*
 * Maps each type onto what the store can hold: integers, floats and text go straight through, a
 * switch becomes an integer, and doubles, dates and objects become text. Each setter must write
 * the form that its getter reads.
 */
namespace VideZozadazor.Prefs;

/// <summary>Typed reads and writes of the device store; nothing is cached.</summary>
public static class PrefUtil
{
    public static bool HasKey(string key) => Store.Has(key);

    public static void DeleteKey(string key) => Store.Delete(key);

    public static void DeleteAll() => Store.DeleteAll();

    public static void Save() => Store.Flush();

    public static int GetInt(string key, int defVal = 0) => Store.GetInt(key, defVal);

    public static void SetInt(string key, int val) => Store.SetInt(key, val);

    public static float GetFloat(string key, float defVal = 0) => Store.GetFloat(key, defVal);

    public static void SetFloat(string key, float val) => Store.SetFloat(key, val);

    public static double GetDouble(string key, double defVal = 0) => StoredText.ToDouble(GetString(key), defVal);

    public static void SetDouble(string key, double val) => SetString(key, StoredText.Of(val));

    /// <summary>
    /// Any stored number above zero counts as true, so 2 is true while 0 and -1 are false. The
    /// default takes the same path as 1 or 0.
    /// </summary>
    public static bool GetBool(string key, bool defVal = false) => GetInt(key, defVal ? 1 : 0) > 0;

    public static void SetBool(string key, bool val) => SetInt(key, val ? 1 : 0);

    public static string GetString(string key, string defVal = "") => Store.GetText(key, defVal);

    /// <summary>
    /// Null is stored as empty text and does not delete the key, unlike null in SetObject.
    /// </summary>
    public static void SetString(string key, string? val) => Store.SetText(key, val ?? "");

    /// <summary>
    /// No default, or null, means DateTime.MinValue.
    /// </summary>
    public static DateTime GetDate(string key, DateTime? defVal = null) => StoredText.ToDate(GetString(key), defVal ?? DateTime.MinValue);

    public static void SetDate(string key, DateTime val) => SetString(key, StoredText.Of(val));

    public static T GetObject<T>(string key, T defVal) => StoredText.ToObject(key, GetString(key), defVal);

    public static void SetObject<T>(string key, T val)
    {
        // The key is removed, so no JSON null is written for it.
        if (val is null)
            DeleteKey(key);
        else
            SetString(key, Json.Write(val));
    }
}
