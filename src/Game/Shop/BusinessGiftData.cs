namespace Tovel.Game;

/// <summary>How often today's offers have shown themselves.</summary>
public sealed class BusinessGiftData : IData
{
    public readonly IntPrefData HomeAutoShowGiftTimes = new("business_gift_home_times", 0);
    public readonly IntPrefData ChainGiftPopTimes = new("chaingiftpoptimes", 0);

    public BusShopItem[] shopItem { get; set; } = [];

    public int needshowpanel { get; set; }

    public bool canHomeAutoShowGift { get; set; } = true;

    public bool AllGiftBuyed() => shopItem.Length == 0;

    public bool LevelEnough() => false;

    public void HomePanelShow() { }

    /// <summary>Leads a player who can't pay to the shop, or tells why nothing happens while that is closed.</summary>
    public void MoneyNotEnough()
    {
        if (UIManager.IsLater("ShopDialog.prefab"))
            UIManager.ShowMessage("Not enough coins");
        else
            UIManager.OpenUIAsync("ShopDialog.prefab");
    }

    public void WordWrongOrRight(bool wrong) { }

    public bool LevelStart() => false;

    public void LevelPass() { }
}
