namespace Tovel.Game;

/// <summary>Hands out the race's reward in a window of its own. Nothing opens it while the common reward window does so.</summary>
public class FastRaceGiftDialog : UIWindowBase
{
    public Label reward = null!;
    public Node btn = null!;

    private static FastRaceData Race => DataManager.FastRaceData;

    public override void OnOpen()
    {
        base.OnOpen();
        reward.Text = $"x {Race.rewardNum}";
    }

    public void OK()
    {
        if (!ResponseClick || !btn.Active)
            return;
        btn.Active = false;
        if (Race.CanGetReward)
        {
            DataManager.Inventory.RewardInventory("", (InventoryType)Race.rewardID, Race.rewardNum, RewardLocation.FastRace, InventoryTrigger.none);
            AppEngine.GetSystem<FastRacePlaySystem>().GetReward(null);
        }
        After(1, Close);
    }
}
