namespace Tovel.Game;

/// <summary>A row of the pass: a free step, and the paid one beside it.</summary>
public sealed class BattlePassRewardItem : Component
{
    public Node freeParent = null!, payParent = null!;
    public Label indexText = null!;

    /// <summary>The road from the step before, filled from its top.</summary>
    public Node progress = null!;

    /// <summary>The number's ground, once the step is reached.</summary>
    public Node mask1 = null!;

    public int index { get; private set; }

    /// <summary><paramref name="curStage"/> is the step, from 1, on the way to which the player is.</summary>
    public void Init(int index, int curStage)
    {
        this.index = index;
        indexText.Text = $"{index + 1}";
        if (Pass.freeReward.ElementAtOrDefault(index) is not { } step)
            return;
        ShowProgress(step, curStage);
        Show(step, "FreeBattlePassReward", freeParent);
        if (Pass.payReward.ElementAtOrDefault(index) is { } paid)
            Show(paid, "PayBattlePassReward", payParent);
    }

    public void RefreshAllState() => Node.AllBelow<BattlePassBaseReward>().ForEach(cell => cell.RefreshState());

    private static void Show(BPConfigData step, string goodsCell, Node place)
    {
        var items = BattlePassSystem.GetRewards(step.rewardId);
        if (items.Count == 0)
            return;
        string cell = step.rewardLevel switch
        {
            1 => goodsCell,
            2 => "BattlePassBox1",
            3 => "BattlePassBox2",
            4 => "PayBattlePassTitle",
            _ => "PayBattlePassPet",
        };
        var template = ResourceManager.LoadAsset<Template>(cell + ".prefab")!;
        if (step.rewardLevel != 1)
        {
            template.Make<BattlePassBaseReward>(place).Init(items, step.id);
            return;
        }
        foreach (var item in items)
        {
            var goods = template.Make<BattlePassBaseReward>(place);
            goods.Node.Width = place.Width / items.Count;
            goods.Init([item], step.id);
        }
    }

    private void ShowProgress(BPConfigData step, int curStage)
    {
        int trophies = Player.BattlePass.Value, from = Math.Max(0, Pass.GetLastTarget(trophies));
        bool reached = trophies >= step.trophy;
        mask1.Active = reached;
        float share = reached ? 1 : index + 1 == curStage ? (float)(trophies - from) / (step.trophy - from) : 0;
        progress.Height = share * progress.Parent!.Height;
    }
}
