/*
 * Lays a list view over a synced text, joining and splitting at commas, so an entry must not hold
 * a comma itself.
 */
namespace Tovel.Game;

/// <summary>A synced text that holds a list, its entries parted by commas.</summary>
public sealed class StrArraySyncField(ISyncTarget dataObj, string name, string? key, string defVal)
    : StringSyncField(dataObj, name, key, defVal)
{
    public string[] StrArray
    {
        get => StrToArr(Value);
        set => Value = ArrToStr(value);
    }

    public int[] IntArray
    {
        get => StrToIntArr(Value);
        set => Value = ArrToStr(value);
    }

    public static string ArrToStr<T>(IEnumerable<T> entries) => string.Join(",", entries);

    /// <summary>
    /// Null gives no entries, but an empty text gives one empty entry, which StrToIntArr turns into
    /// a single 0.
    /// </summary>
    public static string[] StrToArr(string? text) => text?.Split(',') ?? [];

    /// <summary>
    /// A piece that is no number becomes 0 and keeps its place: "1,x,3" gives 1, 0, 3.
    /// </summary>
    public static int[] StrToIntArr(string? text) => Array.ConvertAll(StrToArr(text), piece => int.TryParse(piece, out var n) ? n : 0);

    /// <summary>Adds an entry unless the list has it.</summary>
    public void AppendValue(string? text)
    {
        if (string.IsNullOrEmpty(text) || StrArray.Contains(text))
            return;
        Value = string.IsNullOrEmpty(Value) ? text : $"{Value},{text}";
    }

    public void AppendValue(int number) => AppendValue(number.ToString());
}
