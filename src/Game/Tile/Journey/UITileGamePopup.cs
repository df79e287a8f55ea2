namespace Tovel.Game;

/// <summary>The bubble over a chest that tells what it holds.</summary>
public sealed class UITileGamePopup : Component
{
    private const float Padding = 60, MapReach = 510, HighestChest = 440;

    public Node layout = null!, popup = null!;
    public Template cell = null!;
    public float cellwidth = 150;

    public void Init(List<InventoryInfo> rewards)
    {
        foreach (var reward in rewards)
            cell.Make<UITileGameRewardItem>(layout).Show(reward);
        popup.Width = cellwidth * rewards.Count + Padding;
        Hide();
    }

    public void Toggle()
    {
        Node.Active = !Node.Active;
        if (!Node.Active)
            return;
        Node.Parent!.ToFront();
        // Near the upper edge it hangs below the chest, upside down but for what it tells.
        float turn = Node.Parent!.LayoutPosition.Y > HighestChest ? 180 : 0;
        Node.LocalPosition = Node.LocalPosition with { Y = MathF.Abs(Node.LocalPosition.Y) * (turn == 0 ? 1 : -1) };
        popup.Turn = layout.Turn = turn;
        // It stays on the map, whose middle is that of the window.
        float half = popup.Width / 2, middle = Node.LayoutPosition.X;
        popup.LocalPosition = popup.LocalPosition with { X = Math.Clamp(middle, half - MapReach, MapReach - half) - middle };
    }

    public void Hide() => Node.Active = false;
}
