namespace Tovel.Game;

/// <summary>Lists every picture that ships, with its name: one in each child of a row.</summary>
public sealed class PictureShelf : RecyclingList
{
    public int perRow = 5;

    protected override void WhenStarted()
    {
        string[][] rows = [.. Art.AllNames.Order(StringComparer.Ordinal).Chunk(perRow)];
        Show(rows.Length, (row, index) => Fill(row, rows[index]));
    }

    private static void Fill(Node row, string[] names)
    {
        foreach (var (place, slot) in row.Children.Index())
        {
            slot.Active = place < names.Length;
            if (!slot.Active)
                continue;
            slot.Below<Picture>()!.Art = Art.Named(names[place]);
            slot.Below<Label>()!.Text = names[place].Insert(names[place].IndexOf('/') + 1, "\n");
        }
    }
}
