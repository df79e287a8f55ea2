namespace Tovel.Game;

/// <summary>A row of the shelf, with one book or two.</summary>
public sealed class MagazingBookItem : Component
{
    public Node bookContent = null!;

    public Template Book = null!;

    public void SetData(MagazineDialog magazineDialog, IEnumerable<EliteWorld_Data> items)
    {
        foreach (var volume in items)
            Book.Make<MagazingBook>(bookContent).SetEliteData(magazineDialog, volume);
    }
}
