/*
 * Shows the comeback gift and grants it at the claim. OnOpen picks the reward text by the kind of
 * gift, parses it with GetReward and fills the cells; a gift without items closes at once.
 * OnClickClaim puts the whole list into the inventory first, and only then plays the opening, the
 * coin flight and the closing on timers.
 */
namespace Tovel.Game;

/// <summary>The gift for a player who comes back after a long time. Its argument is the kind of gift, 1 or 2.</summary>
public sealed class BackGiftDialog : UIWindowBase
{
    public BackGiftRewardItem[] giftItems = [];

    private int giftType, rewardCoin;
    private List<InventoryInfo> rewardList = [];
    private BackGiftRewardItem? rewardCoinItem;
    private bool claimed;

    /// <summary>Reads "type,count|type,sub-id,count|…", and skips what is neither or gives nothing.</summary>
    public static List<InventoryInfo> GetReward(string reward)
    {
        List<InventoryInfo> items = [];
        foreach (string[] fields in reward.Split('|').Select(entry => entry.Split(',', StringSplitOptions.TrimEntries)))
        {
            // The count is the last field and the sub-id the middle one of three.
            // "3,5|4,7,2|x,1|3,0" gives two items, type 3 five times and type 4 with sub-id "7"
            // twice; the others fail on the letter and on the zero.
            if (fields.Length is 2 or 3 && fields.All(field => int.TryParse(field, out _)) && int.Parse(fields[^1]) > 0)
                items.Add(new InventoryInfo((InventoryType)int.Parse(fields[0]), int.Parse(fields[^1]), fields.Length == 3 ? fields[1] : null));
        }
        return items;
    }

    public override bool onBackPressed() => true;

    public override void OnOpen()
    {
        base.OnOpen();
        giftType = Arg<int>(0);
        var gifts = WebConfigMgr.Get<NotifyWebConfig>()?.data;
        rewardList = GetReward(giftType switch { 1 => gifts?.backGift1Reward, 2 => gifts?.backGift2Reward, _ => null } ?? "");
        // Zip stops at the shorter side, so rewards beyond the cells are not shown, though the
        // claim grants them too.
        foreach (var (cell, item) in giftItems.Zip(rewardList))
        {
            cell.SetReward(item);
            if (item.type == InventoryType.Coin)
                (rewardCoinItem, rewardCoin) = (cell, item.count);
        }
        if (rewardList.Count == 0)
        {
            Node.Alpha = 0;
            CloseFromAnyPhase();
        }
    }

    public void OnClickClaim()
    {
        if (claimed)
            return;
        claimed = true;
        var place = giftType == 1 ? RewardLocation.BackGift1 : RewardLocation.BackGift2;
        DataManager.Inventory.RewardInventory("", rewardList, place, InventoryTrigger.none);
        // The clip goes by the cells in use: five rewards on three cells play "open3".
        anim?.Play($"open{Math.Min(rewardList.Count, giftItems.Length)}");
        GameAnalyze.LogChanceType("gift", 1, "2", "welcomebackset", "Home");
        TimersManager.SetTimer(1.2f, () =>
        {
            if (rewardCoinItem == null)
            {
                CloseFromAnyPhase();
                return;
            }
            FlyRewardView.instance?.FlyManyCoinTogether(rewardCoin, rewardCoinItem.Node.WorldPosition, null, null);
            TimersManager.SetTimer(1, CloseFromAnyPhase);
        });
    }
}
