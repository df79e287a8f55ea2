/*
 * Keeps a comma-joined value split into texts and integers, rebuilt at construction and in
 * OnValueChanged, so that reading needs no parsing.
 */
using System.Diagnostics.CodeAnalysis;

namespace VideZozadazor.Prefs;

/// <summary>A list of texts or integers, stored joined by commas.</summary>
public class StringArrayPrefData : StringPrefData
{
    private string[] strArray = [];
    private int[] intArray = [];

    public StringArrayPrefData(string key, string? defVal = "") : base(key, defVal) => Split();

    public StringArrayPrefData(string key, string[] defVal) : this(key, Join(defVal)) { }

    public StringArrayPrefData(string key, int[] defVal) : this(key, Join(defVal)) { }

    [AllowNull]
    public string[] StrArray
    {
        get => strArray;
        set => Value = Join(value);
    }

    [AllowNull]
    public int[] IntArray
    {
        get => intArray;
        set => Value = Join(value);
    }

    public override void OnValueChanged()
    {
        // Splits first, so that whatever the base does on a change already finds the new arrays.
        Split();
        base.OnValueChanged();
    }

    private static string? Join<T>(T[]? items) => items == null ? null : string.Join(',', items);

    private void Split()
    {
        strArray = string.IsNullOrEmpty(data) ? [] : data.Split(',');
        // Both arrays keep the same length and positions: "3,x,5" gives 3, 0, 5. A text that
        // itself holds a comma comes back as two items.
        intArray = Array.ConvertAll(strArray, piece => int.TryParse(piece, out var number) ? number : 0);
    }
}
