/*
 * Keeps the player's campaign, tags and payment figures in the local Record, and works out
 * spending from the purchase list. Most properties read and write Record directly, so the object
 * itself holds no state. Initilize must run before the payment dates are used, and
 * SubPlayerPayDistance moves them on at each payment.
 */
namespace Tovel.Game;

/// <summary>How the player came to the game, and what they have spent in it.</summary>
public sealed class BusinessData : IData
{
    private const string DefaultTag = "campaign", CostKey = "PlayerCostMoney";

    /// <summary>
    /// Static, so subscriptions outlive the instance when DataManager drops it and makes another.
    /// </summary>
    private static Action<string>? _PlayerTagChanged;

    public static event Action<string> PlayerTagChangedEvent
    {
        // Removing before adding keeps a handler that subscribes twice from being called twice.
        add => _PlayerTagChanged = _PlayerTagChanged - value + value;
        remove => _PlayerTagChanged -= value;
    }

    public static string Campaign
    {
        get => Record.GetString("campaign");
        set
        {
            Record.SetString("campaign", value);
            // The synced record gets the value too, but only if a player is loaded.
            Player?.Campaign.Value = value;
        }
    }

    public string PlayerTag
    {
        get => Record.GetString(PrefKeys.Player_PlayerTag, DefaultTag);
        set
        {
            Record.SetString(PrefKeys.Player_PlayerTag, value);
            Record.SaveCacheKey();
            // Raised after the store is written, so that handlers reading PlayerTag get the new
            // value.
            _PlayerTagChanged?.Invoke(value);
        }
    }

    public string FirstTag
    {
        get => Record.GetString(PrefKeys.PlayerFirstTag, DefaultTag);
        set => Record.SetString(PrefKeys.PlayerFirstTag, value);
    }

    public DateTime PreviousPayMoneyTime
    {
        get => Record.GetDate(PrefKeys.PlayerTheLastPayTime, Clock.Now);
        set => Record.SetDate(PrefKeys.PlayerTheLastPayTime, value);
    }

    /// <summary>Whole days between the last two payments.</summary>
    public int PlayerDistanceInTwoPay
    {
        get => Record.GetInt(PrefKeys.PlayerDistanceInTwoPay);
        set => Record.SetInt(PrefKeys.PlayerDistanceInTwoPay, value);
    }

    public AFChannel PlayerAFChannel
    {
        // The cast is unchecked, so a stored number outside the enum comes through as it is.
        get => (AFChannel)Record.GetInt("AFBackI");
        set => Record.SetInt("AFBackI", (int)value);
    }

    public string Af_status
    {
        get => Record.GetString("Af_status");
        set => Record.SetString("Af_status", value);
    }

    public string Install_time
    {
        get => Record.GetString("Install_time");
        set => Record.SetString("Install_time", value);
    }

    public string HintRatio => "1";

    /// <summary>Dollars spent, by the list of purchases; the store keeps the highest sum so far.</summary>
    public float PlayerCostMoney
    {
        // Reading may also write: with 10 stored, a sum of 12 replaces it, while a sum of 8 is
        // returned and the 10 stays.
        get
        {
            float sum = DataManager.ShopData.PurchasedItems.Sum(bought => GetPrice(bought.Key) * bought.Value);
            if (sum > Record.GetFloat(CostKey))
                Record.SetFloat(CostKey, sum);
            return sum;
        }
    }

    public float PlayerCostAllMoneyNums => PlayerCostMoney;

    public void Initilize()
    {
        // Stamped once. Without a stored date the getter would answer the present moment at each
        // read, and the first distance would come out as zero.
        if (!Record.HasKey(PrefKeys.PlayerTheLastPayTime))
            PreviousPayMoneyTime = Clock.Now;
    }

    public void SubPlayerPayDistance()
    {
        // Measured before the date is overwritten, or it would be zero. Days drops the remainder,
        // so 36 hours count as 1.
        PlayerDistanceInTwoPay = (Clock.Now - PreviousPayMoneyTime).Days;
        PreviousPayMoneyTime = Clock.Now;
    }

    /// <summary>
    /// Cannot fail on a malformed price, since GetStringPrice has already tried the same parse.
    /// </summary>
    public float GetPrice(string id) => float.Parse(GetStringPrice(id));

    /// <summary>
    /// An unknown product or an unreadable price becomes "0" and so adds nothing to the spending.
    /// </summary>
    public string GetStringPrice(string id) =>
        DataManager.ShopData.GetIapProduct(id)?.ProductDollarPrice is { } price && float.TryParse(price, out _) ? price : "0";
}
