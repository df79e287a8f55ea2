/*
 * Builds the rows of the pass at opening, then claims what was reached, one reward at a time.
 * OnOpen brings Pass up to date, fills the rows and scrolls to the player's place; OnShow starts
 * the Reward routine. A claim in Pass triggers GlobalEvents.BattlePassDialog, which runs
 * RefreshAll, so the view follows without a call from the claiming code. OnOpen sets canGetBox and
 * ClaimBox clears it; it picks the box's animation and decides whether a tap claims the box or
 * toggles the bubble.
 */
using static Tovel.Game.ProfileShortcuts;

namespace Tovel.Game;

/// <summary>
/// The season's pass: its steps in two tracks, the way to the next one, and the repeating box at the end. What is reached opens by
/// itself, one after another. The argument says whether something waits to be opened.
/// </summary>
public sealed class BattlePassDialog : UIWindowBase
{
    private const float FirstClaimSeconds = 1, NextClaimSeconds = 0.3f, MaskSeconds = 2;
    private const float ListBesideOffer = 900, WholeList = 1320;

    public ScrollView rect = null!;

    /// <summary>The column of all rows; the first and the last stand in it from the beginning.</summary>
    public Stack parent = null!;
    public BattlePassRewardItem firstItem = null!, lastItem = null!;

    /// <summary>The way to the next reward. It stands in the column, behind what is reached.</summary>
    public Node stageObj = null!;
    public Slider progressSlidler = null!;
    public Label progressText = null!, lockTimeText = null!, boxDesText = null!;
    public Node buyTravelPassBtn = null!, travelEffects = null!, boxPart = null!;
    public Animator boxAni = null!;
    public BattlePassPropReward propParent = null!;
    public Node mask = null!;

    /// <summary>The pet that the season gives, or the player's own.</summary>
    public Figure pet = null!;
    public Label petText = null!;

    private readonly List<BattlePassRewardItem> bpRewardItemList = [];
    private int curStage;
    private bool canGetBox;

    private static BattlePassData Progress => Player.BattlePassData.Value;

    public override void OnOpen()
    {
        base.OnOpen();
        bool canGetReward = Arg<bool>(0);
        mask.Active = canGetReward;
        if (canGetReward)
            Tween.Call(Node, MaskSeconds, () => mask.Active = false);
        if (Pass.config?.data == null)
            return;

        // Marks newly reached steps as claimable, so it must run before Reward looks for
        // NextClaim.
        Pass.InitData();
        canGetBox = Pass.BoxIsFull;
        curStage = Pass.GetCurrentStage();
        if (Pass.infiniteBox is { } box)
        {
            // The label's own text is the format, so a second run would find no placeholder left.
            boxDesText.Text = string.Format(boxDesText.Text, box.trophy);
            propParent.Fill(BattlePassSystem.GetRewards(box.rewardId));
        }
        ShowItem();
        ShowPet();
        // Sets the list's height, on which the centring in UpdatePos depends.
        RefreshAll();
        UpdatePos();
        EventDispatcher.AddEventListener(GlobalEvents.BattlePassDialog, RefreshAll);
    }

    // Also when a window that covered this one has gone.
    public override void OnShow()
    {
        base.OnShow();
        StartRoutine(Reward());
    }

    public override void OnClose()
    {
        base.OnClose();
        EventDispatcher.TriggerEvent(GlobalEvents.BattlePassState);
    }

    public void BuyTravelPass() => UIManager.OpenUIAsync(BattlePassBuyDialog.Template, OpenType.Over);

    public void ClickBox()
    {
        if (canGetBox)
            ClaimBox(byItself: false);
        else
            propParent.Toggle();
    }

    public void RefreshAll()
    {
        bpRewardItemList.ForEach(row => row.RefreshAllState());
        travelEffects.Active = Progress.IsPay;
        buyTravelPassBtn.Active = !Progress.IsPay;
        rect.Node.Height = Progress.IsPay ? WholeList : ListBesideOffer;
        Layout.Now(parent.Node);
        // Buying the pass makes the list taller, 1320 instead of 900, so it can scroll less far
        // and the old position may lie beyond the end.
        rect.Position = Math.Min(rect.Position, rect.Range);
        ShowProgress();
    }

    protected override void WhenStepped(float seconds)
    {
        if (Pass.config?.data?.init is not { } season)
            return;
        long left = season.showTime - AppEngine.STimeHeart.CurTimeStamp;
        lockTimeText.Text = season.type == 2 || left < 0 ? "FINISHED" : TimeText(new CountDownTime((int)left));
        // Runs at each step after the end; Pass itself holds back repeated questions.
        if (season.type != 2 && left < 0)
            Pass.AskForNextSeason();
    }

    protected override void WhenDestroyed() => EventDispatcher.RemoveEventListener(GlobalEvents.BattlePassDialog, RefreshAll);

    private static string TimeText(CountDownTime left) =>
        left.Day > 0 ? $"{left.Day}d:{left.Hour}h:{left.Minute}m" : $"{left.Hour}h:{left.Minute}m:{left.Second}s";

    private void ShowProgress()
    {
        boxPart.Active = Pass.infiniteBox != null;
        boxAni.Play(canGetBox ? "get" : "idle");
        int trophies = Player.BattlePass.Value;
        // Null means that the last step isn't reached, so a next threshold exists and the bracket
        // can't be empty.
        if (Pass.BoxProgress is not { } boxProgress)
            SetWebText(trophies, Pass.GetCurTarget(trophies), Pass.GetLastTarget(trophies));
        else if (Pass.infiniteBox is { } box)
            SetWebText(Math.Min(boxProgress, box.trophy), box.trophy, 0);
        else
            stageObj.Active = false;
    }

    private void SetWebText(int currentCup, int nextRewardTarget, int lastTarget)
    {
        // With steps at 10 and 30, 15 trophies give 5 of 20, and the slider stands at 0.25.
        var (done, all) = (currentCup - lastTarget, nextRewardTarget - lastTarget);
        progressSlidler.Value = (float)done / all;
        progressText.Text = $"{XUtils.GetFormatFans(done)}/{XUtils.GetFormatFans(all)}";
    }

    private void ShowItem()
    {
        int rows = Pass.freeReward.Count;
        bpRewardItemList.Add(firstItem);
        var template = ResourceManager.LoadAsset<Template>("TriviaPassItem.prefab")!;
        // The two standing rows take the ends: five steps make rows 1 to 3 here.
        for (int i = 1; i < rows - 1; i++)
        {
            var row = template.Make<BattlePassRewardItem>(parent.Node);
            row.Node.Index = i;
            bpRewardItemList.Add(row);
        }
        bpRewardItemList.Add(lastItem);
        // With fewer than two steps, both standing rows take index 0.
        foreach (var (i, row) in bpRewardItemList.Index())
            row.Init(Math.Min(i, Math.Max(0, rows - 1)), curStage);
        // Moved after the rows are in, as each insertion shifts what stands behind it. With steps
        // at 10, 20 and 30, 25 trophies give 2, between the second row and the third.
        stageObj.Index = Pass.freeReward.Count(step => step.trophy <= Player.BattlePass.Value);
    }

    private void ShowPet()
    {
        // The first paid step with a pet; at -1 the player's own pet is shown.
        int place = Pass.payReward.FindIndex(step => PetIn(step) != null);
        string? id = place < 0 ? Player.Pets.Value.currentPetId : PetIn(Pass.payReward[place])!.subId;
        pet.Art = PictureOf(PetOf(id)?.PreloadingImage);
        petText.Text = place < 0 ? "Good luck!" : Progress.ownedList.Contains(Pass.payReward[place].id) ? "Here I am!" : $"I'm on step {place + 1}!";

        static InventoryInfo? PetIn(BPConfigData step) =>
            BattlePassSystem.GetRewards(step.rewardId).Find(item => item.type == InventoryType.Pet);
    }

    /// <summary>The player's place in the middle of what can be seen.</summary>
    private void UpdatePos()
    {
        Layout.Now(parent.Node);
        float place = parent.Node.LocalBox.Top - stageObj.LocalPosition.Y;
        // A place 1000 down in a view of 900 scrolls to 550; the clamp keeps both ends of the list
        // in bounds.
        rect.Position = Math.Clamp(place - rect.ViewLength / 2, 0, rect.Range);
    }

    private IEnumerator Reward()
    {
        yield return Wait.Seconds(FirstClaimSeconds);
        while (Pass.NextClaim != null || canGetBox)
        {
            // Nothing opens over what the player is still looking at.
            yield return Wait.Until(() => UIManager.UIStackManager.GetLastUI(m_UIType) == this);
            // Looked up again after the wait, since a tap may have claimed the box meanwhile.
            // Steps go before the box.
            if (Pass.NextClaim is { } id)
                Pass.Claim(id);
            else if (canGetBox)
                ClaimBox(byItself: true);
            yield return Wait.Seconds(NextClaimSeconds);
        }
    }

    // One at each visit: the rest shows at the next.
    private void ClaimBox(bool byItself)
    {
        // Cleared before the claim, because Pass.ClaimBox triggers RefreshAll, which would
        // otherwise play "get" again.
        canGetBox = false;
        Pass.ClaimBox(byItself);
    }
}
