namespace Tovel.Game;

/// <summary>A step that is a box. Until it opens, a tap tells what is in it.</summary>
public sealed class BattlePassBoxItem : BattlePassBaseReward
{
    public BattlePassPropReward propParent = null!;
    public Label numText = null!;

    protected override void Show(List<InventoryInfo> items)
    {
        propParent.Fill(items);
        numText.Text = items.Count == 1 ? "Surprise" : $"{items.Count} gifts";
    }

    protected override void ClickLocked() => propParent.Toggle();
}
