namespace Tovel.Game;

/// <summary>A step that gives a title.</summary>
public sealed class BattlePassTitleReward : BattlePassBaseReward
{
    public TitleItem title = null!;

    protected override void Show(List<InventoryInfo> items) => title.Show(items[0].IntSubID, -1);
}
