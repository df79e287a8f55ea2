/*
 * Keeps one step's star count, status and prizes for the month window. The window first calls
 * Init, which clears the count, then SetStars on the steps that the stars already shown reach, and
 * later AddStars for each star that lands. SetStars and AddStars both end in Judge, which chooses
 * between collecting and claimable, and SetStatus then switches the nodes to match. RewardItem
 * turns a claimable step into a finished one and pays out what Init and ShowPet have settled.
 */
namespace Tovel.Game;

/// <summary>A step of the month: it fills with stars, and then gives coins, an item and perhaps a pet.</summary>
public sealed class DailyRewardItem : Component
{
    /// <summary>
    /// Rewarded means full but not yet claimed, and Finish means claimed. Init begins at Locked or
    /// Finish; Judge moves an unclaimed step to Collecting or Rewarded.
    /// </summary>
    public enum DailyRewardStatus { Rewarded, Collecting, Locked, Finish }

    private const int SparePrize = (int)InventoryType.Hint4, SparePrizes = 2;

    /// <summary>The month's pet is drawn from these: the first that the player lacks.</summary>
    private static readonly int[] pets = [1000002, 1000003, 1000004, 1000005, 1000011, 1000012, 1000013, 1000014];

    public Node fromCoin = null!;
    public MonthStars progressImage = null!;
    public Node petContent = null!;
    public Label coinText = null!, propText = null!;
    public Picture propImg = null!;
    public Node currentProgress = null!, Available = null!, Finish = null!, ProgressFinish = null!, ProgressLock = null!;
    public Animator selfAnimator = null!;

    private DailyChallengeEventDialog window = null!;
    private int index, currentLength, coinReward, superReward, superRewardNum, RewardPetID;
    private DailyRewardStatus currentStatus;

    public int MaxStars { get; private set; }

    public bool NeedsStars => currentLength < MaxStars;

    /// <summary>
    /// Year and month without padding, such as 20251 for January and 202511 for November, so that a
    /// new pet is drawn each month.
    /// </summary>
    private static string MonthPetKey => $"{ServerTime.Year}{ServerTime.Month}";

    public void Init(DailyChallengeEventDialog dailyChallengeEventDialog, int coin, int star, int petid, int index, DailyRewardAB_Data data)
    {
        (window, coinReward, MaxStars, RewardPetID, this.index) = (dailyChallengeEventDialog, coin, star, petid, index);
        (superReward, superRewardNum, currentLength) = (data.Prop, data.PropNum, 0);
        coinText.Text = $"+{coin}";
        progressImage.Show(star, 0);
        // Only a claim is remembered here. A full but unclaimed step starts as Locked and becomes
        // claimable again through SetStars.
        SetStatus(DailySystem.IsClaimed(index) ? DailyRewardStatus.Finish : DailyRewardStatus.Locked);
        // Must run before the lines below, because it may replace the configured item with the
        // spare prize, which they then show.
        ShowPet();
        propImg.Node.Parent!.Active = superReward != 0;
        if (superReward == 0)
            return;
        propImg.ShowItem(new((InventoryType)superReward, superRewardNum));
        propText.Text = $"{superRewardNum}";
    }

    public void SetStars(int star)
    {
        currentLength = star;
        progressImage.Show(MaxStars, star);
        Judge();
    }

    /// <summary>A star has landed. A step that it fills can be claimed at once.</summary>
    public IEnumerator AddStars()
    {
        // The count moves on before the wait, so NeedsStars already tells whether this star was
        // the last one. With 4 of 5 stars, the next makes it false, and the wait is 0.4 seconds
        // instead of 0.3.
        currentLength++;
        progressImage.FillTo(currentLength, 0.3f);
        yield return Wait.Seconds(NeedsStars ? 0.3f : 0.4f);
        Judge();
        if (currentStatus != DailyRewardStatus.Rewarded)
            yield break;
        PlaySound("window_pet_unlock.wav");
        yield return Wait.Seconds(1.6f);
    }

    /// <summary>The claim.</summary>
    public void RewardItem()
    {
        if (currentStatus != DailyRewardStatus.Rewarded)
            return;
        // The status changes before anything is granted, so a second call stops at the check above
        // and pays nothing.
        SetStatus(DailyRewardStatus.Finish);
        DailySystem.Claim(index);
        List<InventoryInfo> prizes = [new(InventoryType.Coin, coinReward)];
        if (superReward != 0)
            prizes.Add(new((InventoryType)superReward, superRewardNum));
        if (RewardPetID > 0)
            prizes.Add(new(InventoryType.Pet, 1, $"{RewardPetID}"));
        // The steps' locations follow one another in the enum, so index 2 reports the location two
        // after DailyThemeStep1.
        DataManager.Inventory.RewardInventory("", prizes, RewardLocation.DailyThemeStep1 + index);
        FlyRewardView.instance?.FlyCoin(fromCoin.WorldPosition, null);
        if (petContent.Children.FirstOrDefault(pet => !pet.Gone) is { } pet)
            FlyPet(pet);
    }

    private void Judge()
    {
        // A claimed step stays claimed when its stars are set again, as happens each time the
        // window shows the month.
        if (currentStatus != DailyRewardStatus.Finish)
            SetStatus(NeedsStars ? DailyRewardStatus.Collecting : DailyRewardStatus.Rewarded);
    }

    private void SetStatus(DailyRewardStatus status)
    {
        currentStatus = status;
        currentProgress.Active = status == DailyRewardStatus.Collecting;
        Available.Active = status == DailyRewardStatus.Rewarded;
        Finish.Active = ProgressFinish.Active = status == DailyRewardStatus.Finish;
        ProgressLock.Active = status is DailyRewardStatus.Collecting or DailyRewardStatus.Locked;
        selfAnimator.Play(status == DailyRewardStatus.Rewarded ? "available" : "idle");
    }

    /// <summary>Draws the month's pet at its first look. Whoever has them all gets more help in this one step instead.</summary>
    private void ShowPet()
    {
        petContent.DestroyChildren();
        // A negative id means a step without a pet, and RewardItem then adds none. Any other
        // configured id is replaced by the month's draw below.
        if (RewardPetID < 0)
            return;
        RewardPetID = PrefUtil.GetInt(MonthPetKey, 0);
        // Find answers 0 when the player owns them all, which the next check takes as no pet left.
        if (RewardPetID == 0)
            RewardPetID = Array.Find(pets, pet => !Player.Pets.Value.petItems.ContainsKey($"{pet}"));
        if (RewardPetID == 0)
        {
            (superReward, superRewardNum) = (SparePrize, SparePrizes);
            return;
        }
        // Stored so that later looks in the same month show this pet, even once the player owns
        // it.
        PrefUtil.SetInt(MonthPetKey, RewardPetID);
        var row = PreLoadManager.GetPreLoadConfig<Pets>("Pets_Pet.asset")?.dataList.Find(pet => pet.ID == $"{RewardPetID}");
        if (row != null && ResourceManager.LoadAsset<Template>(row.prefab + ".prefab")?.Make(petContent) is { } statue)
            statue.Below<Figure>()?.Frozen = true;
    }

    /// <summary>To the tab where pets are kept.</summary>
    private void FlyPet(Node pet)
    {
        if (Stage.Find("Tab_Style") is not { Shown: true } home)
            return;
        // The copy hangs on the window, not on this step, so its world position has to be set
        // again. PetAdd is sent only when the flight ends.
        var flyer = pet.Copy(window.Node);
        flyer.WorldPosition = pet.WorldPosition;
        FlyMgr.FlyTo(flyer, home.WorldPosition - new Vector2(0, 0.15f), new Vector2(0.5f), new Vector2(0.1f), 0.8f, () =>
        {
            PlaySound("petFlyFinish.wav");
            flyer.Active = false;
            EventDispatcher.TriggerEvent(GlobalEvents.PetAdd);
        });
    }
}
