using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;

namespace Tovel.Game;

/// <summary>A row of a sheet: each public field is the column of the same name.</summary>
public abstract class BaseExcelData
{
    private static readonly ConcurrentDictionary<Type, FieldInfo[]> columnsByType = new();

    public string ID = "";

    /// <summary>The line of its file on which the row begins.</summary>
    internal int Line;

    internal int RowsOfSheet;

    public int GetRowsCount() => RowsOfSheet;

    public int GetColumnsCount() => ColumnsOf(GetType()).Length;

    /// <summary>Fills the row from its cells by column name; a missing column is an error.</summary>
    public void Init(IReadOnlyDictionary<string, object> data)
    {
        foreach (var column in ColumnsOf(GetType()))
            column.SetValue(this, Convert.ChangeType(data[column.Name], column.FieldType, CultureInfo.InvariantCulture));
    }

    public override string ToString() => string.Join(',', ColumnsOf(GetType()).Select(column => $"{column.Name}={column.GetValue(this)}"));

    internal static FieldInfo[] ColumnsOf(Type row) => columnsByType.GetOrAdd(row, type =>
    [
        typeof(BaseExcelData).GetField(nameof(ID))!,
        .. Array.FindAll(
            type.GetFields(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly),
            field => !field.IsDefined(typeof(NotAColumnAttribute))),
    ]);
}

/// <summary>Marks a field of a row that the game sets while it runs.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NotAColumnAttribute : Attribute;
