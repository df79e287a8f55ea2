namespace Tovel.Game;

/// <summary>The goods of a pack, each with its number. It is there for packs of some sizes only.</summary>
public sealed class BreakIceLayout : Component
{
    /// <summary>There are more kinds of goods than the first, and at most the second; tickets don't count.</summary>
    public int[] ItemCount = [0, 99];

    private Label[] Texts => field ??= [.. Enumerable.Range(1, 7).Select(i => Node.At($"Goods{i}/Img_Coin_Bg/Text_Coin_Num").Get<Label>()!)];

    public void SetData(IapProductConfig_Data row)
    {
        int kinds = row.ItemCount();
        Node.Active = ItemCount[0] < kinds && kinds <= ItemCount[1];
        Show([row.ProductCoins, row.ProductHint1, row.ProductHint2, row.ProductHint3, row.ProductHint4, row.ProductHint5, row.ProductTicket]);
    }

    /// <summary>Coins, the four hints, bees and tickets.</summary>
    public void Show(int[] counts)
    {
        foreach (var (text, count) in Texts.Zip(counts))
        {
            text.Text = $"{count:N0}";
            text.Node.Parent!.Parent!.Active = count >= 1;
        }
    }
}
