using static Tovel.Game.ProfileShortcuts;

namespace Tovel.Game;

/// <summary>The small tile of one row of a table of looks.</summary>
public abstract class ShowItem<TRow> : DecorationCell
    where TRow : BaseExcelData
{
    public Picture bgImage = null!;

    public TRow? itemData { get; private set; }

    protected override string Id => itemData?.ID ?? "";

    /// <summary>The window that a tap opens.</summary>
    protected abstract string Showcase { get; }

    public void Init(TRow? row)
    {
        itemData = row;
        bgImage.Art = PictureOf(row == null ? null : IconOf(row));
        RefreshStatus();
    }

    public void ClickItem() => OpenShowcase(Showcase, itemData);

    protected abstract string? IconOf(TRow row);
}
