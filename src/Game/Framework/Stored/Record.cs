/*
 * Offers two kinds of storage. Loose values go through three tables, one each for text, integers
 * and floats, which read and write the store through the delegates given to them; switches use the
 * integer table, and doubles, dates and objects use the text table. Whole files lie directly in
 * the store's folder and are read at once or on a pool thread. The same key can stand in more than
 * one table, so HasKey and DeleteKey go through them all.
 */
using System.Globalization;
using System.Text;

namespace VideZozadazor;

/// <summary>Loose values of the device store by key, and whole files in the app's data folder.</summary>
public static class Record
{
    private static readonly RecordTable<string> stringTable = new(key => Store.GetText(key), Store.SetText);
    private static readonly RecordTable<int> intTable = new(key => Store.GetInt(key), Store.SetInt);
    private static readonly RecordTable<float> floatTable = new(key => Store.GetFloat(key), Store.SetFloat);

    public static string savepath => Store.Folder + "/";

    public static void Init()
    {
        stringTable.LoadCache();
        intTable.LoadCache();
        floatTable.LoadCache();
    }

    public static void SaveCacheKey()
    {
        stringTable.SaveCacheKey();
        intTable.SaveCacheKey();
        floatTable.SaveCacheKey();
    }

    public static string GetString(string key, string defaultValue = "") => stringTable.GetValue(key, defaultValue);

    public static void SetString(string key, string? usefulValue) => stringTable.SetValue(key, usefulValue ?? "");

    public static int GetInt(string key, int defaultValue = 0) => intTable.GetValue(key, defaultValue);

    public static void SetInt(string key, int usefulValue) => intTable.SetValue(key, usefulValue);

    /// <summary>
    /// Only 1 is true here, so a stored 2 reads as false, whereas PrefUtil.GetBool reads it as
    /// true.
    /// </summary>
    public static bool GetBool(string key, bool defaultValue = false) => GetInt(key, defaultValue ? 1 : 0) == 1;

    public static void SetBool(string key, bool usefulValue) => SetInt(key, usefulValue ? 1 : 0);

    public static float GetFloat(string key, float defaultValue = 0) => floatTable.GetValue(key, defaultValue);

    public static void SetFloat(string key, float usefulValue) => floatTable.SetValue(key, usefulValue);

    /// <summary>
    /// The default is turned into text and parsed back like a stored value. The invariant culture
    /// makes 1.5 read the same whatever the device's language; text that is no number throws.
    /// </summary>
    public static double GetDouble(string key, double defaultValue = 0) =>
        double.Parse(GetString(key, StoredText.Of(defaultValue)), NumberStyles.Float, CultureInfo.InvariantCulture);

    public static void SetDouble(string key, double usefulValue) => SetString(key, StoredText.Of(usefulValue));

    public static DateTime GetDate(string key, DateTime defVal = default) => StoredText.ToDate(GetString(key), defVal);

    public static void SetDate(string key, DateTime date)
    {
        // An empty or null key is passed over in silence, as in SetObject.
        if (!string.IsNullOrEmpty(key))
            SetString(key, StoredText.Of(date));
    }

    public static T GetObject<T>(string key, T defVal) => StoredText.ToObject(key, GetString(key), defVal);

    public static void SetObject(string key, object? obj)
    {
        // Null is kept as empty text under the key, so it does not delete the key as
        // PrefUtil.SetObject does.
        if (!string.IsNullOrEmpty(key))
            SetString(key, obj == null ? "" : Json.Write(obj));
    }

    /// <summary>
    /// The store is asked last, for keys that none of the tables knows.
    /// </summary>
    public static bool HasKey(string key) => stringTable.HasKey(key) || intTable.HasKey(key) || floatTable.HasKey(key) || Store.Has(key);

    public static void DeleteKey(string key)
    {
        // The key does not tell its type, so it is removed from every table and then from the
        // store itself.
        stringTable.DeleteKey(key);
        intTable.DeleteKey(key);
        floatTable.DeleteKey(key);
        Store.Delete(key);
    }

    public static void SaveStringInFileAnsy(string value, string filename) => SaveStringInFileAnsy(Encoding.UTF8.GetBytes(value), filename);

    public static void SaveStringInFileAnsy(byte[] value, string filename)
    {
        // Worked out before the hand-over, so an exception over the name reaches the caller and
        // not the pool thread.
        var path = SafeFile.PathIn(savepath, filename);
        // Returns before the file is written. The lambda holds the caller's own array, which must
        // not be changed meanwhile.
        Loom.RunAsync(() => SafeFile.Write(path, value));
    }

    /// <summary>
    /// The name is checked first, so one that is not plain answers false without a look at the
    /// disk.
    /// </summary>
    public static bool HasFile(string filename) => SafeFile.IsPlainName(filename) && File.Exists(savepath + filename);

    /// <summary>
    /// A missing file gives empty text, which looks the same as an empty file; ask HasFile to tell
    /// them apart.
    /// </summary>
    public static string LoadFile(string filename) => HasFile(filename) ? File.ReadAllText(savepath + filename) : "";

    /// <summary>
    /// Here null means missing, so an empty file can be told from none.
    /// </summary>
    public static byte[]? LoadFileByBytes(string filename) => HasFile(filename) ? File.ReadAllBytes(savepath + filename) : null;

    /// <summary>Reads on a pool thread and calls back there.</summary>
    public static void LoadFileAnsy(string filename, Action<string> onComplete)
    {
        var path = SafeFile.PathIn(savepath, filename);
        // If the read throws, as for a missing file, onComplete is not called. A callback that
        // touches the game's state has to return to the main thread itself.
        Loom.RunAsync(() => onComplete(File.ReadAllText(path)));
    }
}
