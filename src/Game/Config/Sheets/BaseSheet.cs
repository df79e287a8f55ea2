using System.Collections;

namespace Tovel.Game;

/// <summary>A table from assets/sheets, whatever its rows.</summary>
public abstract class BaseSheet
{
    internal abstract IList Rows { get; }

    internal abstract Type RowType { get; }
}

/// <summary>A table of typed rows in the order of its file; a lookup takes the first row that fits.</summary>
public abstract class BaseSheet<T> : BaseSheet where T : BaseExcelData
{
    public List<T> dataList = [];

    internal override IList Rows => dataList;

    internal override Type RowType => typeof(T);
}
