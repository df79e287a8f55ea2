namespace Scripts_Game.Managers;

/// <summary>Keeps the offer of a cheaper hint, and counts its seconds down once the player has seen it.</summary>
public sealed class HintDiscountSystem : ISystem
{
    private const int NeverUnlocked = 999999;

    private readonly DatePrefData startTime = new("hint_discount_start_time", DateTime.MaxValue);
    private readonly ObjectPrefData<HintDiscountData?> offer = new("hint_discount_data", null);
    private readonly BoolPrefData isNew = new("hint_discount_new_day", false);
    private readonly StringPrefData group = new("hint_discount_group", "");

    private Action<int>? timeListeners;
    private float _deltaTime;

    /// <summary>Hears the seconds left at once, and then every second; 0 before the start and after the end.</summary>
    public event Action<int> OnTimeUpdate
    {
        add
        {
            timeListeners = timeListeners - value + value;
            UpdateTime();
        }
        remove => timeListeners -= value;
    }

    public bool isInDuration { get; private set; }

    /// <summary>The last answer of the server was no good.</summary>
    public bool shouldRequest { get; private set; }

    public bool IsValid => isInDuration;

    public bool IsUnlock => Player.ClassicLevel.Value >= offer.Value?.startLevel && IsCurHintUnlocked();

    public bool HasNew => isNew.Value && Hint > 0;

    public int Hint => offer.Value?.props ?? 0;

    public int HintPrice => offer.Value?.price ?? 0;

    public int HintDiscount => offer.Value?.discount ?? 0;

    public int DurationSec => offer.Value?.duration ?? 0;

    public string CurState => isInDuration ? $"Hint{Hint}_{HintDiscount}" : "no";

    public string TestVer => offer.Value?.testFlag ?? "";

    /// <summary>Another group drops the offer.</summary>
    public string Group
    {
        get => group.Value;
        set
        {
            if (value != group.Value)
                Keep(value, null);
        }
    }

    // The store keeps whole seconds, so the largest date comes back a little smaller.
    private bool Started => startTime.Value.Date != DateTime.MaxValue.Date;

    public override void Execute(float deltaTime)
    {
        if ((_deltaTime += deltaTime) <= 1)
            return;
        _deltaTime = 0;
        UpdateTime();
    }

    public bool IsCurHintUnlocked()
    {
        BoolSyncField[] unlocks = [Player.Hint1Unlock, Player.Hint2Unlock, Player.Hint3Unlock, Player.Hint4Unlock];
        return unlocks.ElementAtOrDefault(Hint - 1)?.Value == true || Player.ClassicLevel.Value >= GetHintUnlockLevel(Hint);
    }

    public int GetHintUnlockLevel(int hint) => hint is >= 1 and <= 4
        ? AppEngine.GetSystem<RewardABSystem>()._propertyConfig?.dataList.Find(row => row.ID == $"Hint{hint}")?.StartLevel ?? NeverUnlocked
        : NeverUnlocked;

    public void StartHintDiscount()
    {
        startTime.Value = Clock.Now;
        isNew.Value = false;
        isInDuration = true;
    }

    public void ResetForTest()
    {
        startTime.Value = DateTime.MaxValue;
        isNew.Value = true;
        isInDuration = false;
    }

    public void UpdateTime()
    {
        if (offer.Value == null)
            return;
        long elapsed = Started ? (long)(Clock.Now - startTime.Value).TotalSeconds : DurationSec;
        isInDuration = elapsed >= 0 && elapsed < DurationSec;
        timeListeners?.Invoke((int)Math.Clamp(DurationSec - elapsed, 0, int.MaxValue));
    }

    /// <summary>No offer is fetched at present.</summary>
    public void Request()
    {
    }

    /// <summary>Takes the offer of the server's answer, unless it is the one that the device has.</summary>
    public void OnResponse(WebAnswer answer)
    {
        var response = answer.Accepted<HintDiscountResponse>();
        shouldRequest = response == null;
        if (response?.data?.IsEqual(offer.Value) == false)
            Keep(response.group, response.data);
    }

    private void Keep(string newGroup, HintDiscountData? newOffer)
    {
        group.Value = newGroup;
        offer.Value = newOffer;
        ResetForTest();
    }
}
