namespace Tovel.Game;

/// <summary>A synced text that holds a date, in one form on every device.</summary>
public sealed class StrDateSyncField(ISyncTarget dataObj, string name, string? key, DateTime defVal)
    : StringSyncField(dataObj, name, key, DateToStr(defVal))
{
    public DateTime Date
    {
        get => StrToDate(Value);
        set => Value = DateToStr(value);
    }

    public static string DateToStr(DateTime date) => StoredText.Of(date);

    /// <summary>The earliest date for a text that is none.</summary>
    public static DateTime StrToDate(string? text) => StoredText.ToDate(text, DateTime.MinValue);
}
