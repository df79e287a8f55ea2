/*
 * Keeps the server's limited gift offer, what was bought from it, and the counts that decide when
 * its window may open unasked. Initilize has to run before SetServerData, which judges by the
 * stored purchases whether anything is left to buy. WordWrongOrRight and MoneyNotEnough are the
 * triggers; both ask MayPopUp and record a showing with CountPopUp. Once inited is false, neither
 * trigger opens the offer.
 */
namespace Tovel.Game;

/// <summary>The limited gift offer, and the rules by which it shows itself.</summary>
public sealed class BusinessGiftData : IData
{
    private const string BoughtKey = "businessgiftbuyitem", DayKey = "todayofyear";

    public readonly IntPrefData id = new("businessid", -1);
    public readonly IntPrefData todayshowTimes = new("todayshowTimes", 0);
    public readonly StringPrefData toadyTime = new("giftToday", "");
    public readonly IntPrefData HomeAutoShowGiftTimes = new("business_gift_home_times", 0);
    public readonly IntPrefData ChainGiftPopTimes = new("chaingiftpoptimes", 0);

    private List<int> buyitem = [];
    /// <summary>
    /// A wordWrongtime of 0 turns the trigger for wrong answers off. coinleft is the most coins a
    /// player may have for it, and currentWrongnumber counts wrong answers in a row.
    /// </summary>
    private int wordWrongtime, coinleft, currentWrongnumber, todaymax, needshowshoppanel;
    /// <summary>
    /// With 99 levels already counted, the first pop-up needn't wait: an interval of 3 is met at
    /// once, but after a showing the count is 0 and three passes are needed. The 999s hold the
    /// offer back until the server sends its own limits.
    /// </summary>
    private int currentlevelpass = 99, levelInter = 999, startLevel = 999;

    /// <summary>There is an offer with something left to buy.</summary>
    public bool inited { get; private set; }

    /// <summary>The server time at which it ends.</summary>
    public DateTime cutdownTime { get; private set; }

    public BusShopItem[] shopItem { get; private set; } = [];

    public int flashTime { get; private set; } = 9999999;

    /// <summary>1 while the home screen may open it, 2 once it has.</summary>
    public int needshowpanel { get; set; }

    public bool canHomeAutoShowGift { get; set; } = true;

    /// <summary>The window that fits the number of gifts on offer.</summary>
    public string Window => shopItem?.Length == 1 ? "ShopLimitBagOneDialog.prefab" : "ShopLimitBagTwoDialog.prefab";

    private bool MayPopUp =>
        inited && cutdownTime >= ServerTime && LevelEnough() && todayshowTimes.Value <= todaymax
        && currentlevelpass >= levelInter && !UIManager.IsLater(Window);

    public void Initilize()
    {
        buyitem = Json.TryRead(Record.GetString(BoughtKey), out List<int>? bought) ? bought : [];
        // No day of the year is -1, so a missing record also begins a day.
        if (Record.GetInt(DayKey, -1) != Clock.Now.DayOfYear)
            BeginDay();
    }

    public void SetServerData(RepData? m_data)
    {
        // No answer or an id of 0 only switches the offer off; the other values stay as they were.
        if (m_data?.data is not { id: not 0 } offer)
        {
            inited = false;
            return;
        }

        // A new offer starts with no purchases and a fresh count of showings. The same id keeps
        // both.
        if (offer.id != id.Value)
        {
            id.Value = offer.id;
            buyitem.Clear();
            Record.SetString(BoughtKey, "");
            BeginDay();
        }

        flashTime = offer.flashing;
        startLevel = offer.level;
        // The seconds left become a fixed end: 3600 received at 12:00 gives 13:00 server time.
        cutdownTime = ServerTime.AddSeconds(offer.countdown);
        shopItem = offer.giftList ?? [];
        // A 2 survives further answers, so a refresh doesn't open the home window again.
        needshowpanel = needshowpanel == 2 ? 2 : offer.panel;
        // Of the two texts split below, "3,200" in panelWord means three wrong answers and at most
        // 200 coins. If it is missing, that trigger goes off and coinleft stays. A missing
        // panelFre keeps the interval but sets the daily number to 0.
        needshowshoppanel = offer.panelShop;
        (wordWrongtime, coinleft) = offer.panelWord?.Split(',') is [var wrong, var coins, ..]
            ? (Number(wrong, 0), Number(coins, coinleft))
            : (0, coinleft);
        (levelInter, todaymax) = offer.panelFre?.Split(',') is [var levels, var shows, ..]
            ? (Number(levels, 999), Number(shows, 0))
            : (levelInter, 0);
        // All is true for an empty list, so an offer without gifts counts as bought up.
        inited = !AllGiftBuyed();
    }

    public bool AllGiftBuyed() => shopItem.All(gift => buyitem.Contains(gift.giftId));

    public bool IsBought(int giftId) => buyitem.Contains(giftId);

    public void BuyItem(int buyit)
    {
        buyitem.Add(buyit);
        // A purchase can only end the offer here, never revive one that was off.
        inited &= !AllGiftBuyed();
        Record.SetObject(BoughtKey, buyitem);
    }

    public bool LevelEnough() => Player.ClassicLevel.Value >= startLevel;

    public bool LevelStart() => false;

    public void LevelPass() => currentlevelpass++;

    public void HomePanelShow()
    {
        // Opening from the home screen also restarts the wait between pop-ups.
        currentlevelpass = 0;
        toadyTime.Value = Clock.Now.ToShortDateString();
    }

    public void WordWrongOrRight(bool wrong)
    {
        // Answers given while no pop-up is allowed leave the row of wrong ones unchanged.
        if (wordWrongtime == 0 || !MayPopUp)
            return;
        currentWrongnumber = wrong ? currentWrongnumber + 1 : 0;
        if (wrong && currentWrongnumber >= wordWrongtime && Player.Coin.Value <= coinleft)
        {
            // The counts restart now and not when the window opens 1.5 seconds later, so wrong
            // answers in between begin a new row.
            CountPopUp();
            TimersManager.SetTimer(1.5f, ShowPanel);
        }
    }

    /// <summary>The one answer to every purchase for which the coins don't reach: the offer, if it may show itself, or else the shop.</summary>
    public void MoneyNotEnough()
    {
        if (needshowshoppanel == 1 && MayPopUp)
        {
            CountPopUp();
            ShowPanel();
        }
        else
        {
            UIManager.OpenUIAsync("ShopDialog.prefab");
        }
    }

    public void ShowPanel() => UIManager.OpenUIAsync(Window);

    private static int Number(string text, int fallback) => int.TryParse(text, out int number) ? number : fallback;

    private void BeginDay()
    {
        todayshowTimes.Value = 0;
        Record.SetInt(DayKey, Clock.Now.DayOfYear);
    }

    private void CountPopUp()
    {
        todayshowTimes.Value++;
        currentlevelpass = currentWrongnumber = 0;
    }
}
