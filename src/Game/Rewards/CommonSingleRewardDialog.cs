/*
 * Shows the first item of its data in the panel that suits its type. OnOpen hides all panels,
 * grants the items if nobody has yet, and lets DisplayReward switch one panel on. At the claim a
 * pet or title flies to the decoration tab of the home screen while the window closes at once. The
 * data's callback runs in OnClose, so it doesn't depend on the claim button.
 */
namespace Tovel.Game;

/// <summary>Presents one pet, title, avatar, frame or skin. Its argument is a <see cref="CommSingleRewardData"/>.</summary>
public sealed class CommonSingleRewardDialog : UIWindowBase
{
    public const string Template = "CommonSingleRewardDialog.prefab";

    private const float FlySeconds = 0.5f;

    public Node commContent = null!, titleContent = null!, petContent = null!, commImgContent = null!;
    public Picture commRewardImg = null!, commImgRewardImg = null!;
    public Label commRewardCountText = null!;
    public Label kindText = null!;
    public TitleItem titleItem = null!;
    public Button claimBtn = null!;

    private CommSingleRewardData _rewardData = new();
    private InventoryInfo? curReward;

    /// <summary>The tab of the home screen under which the won thing will be found.</summary>
    private static Node? Decoration => Stage.Find<BottomUI>()?.decoration;

    public override void OnOpen()
    {
        base.OnOpen();
        Fanfare.Play(null, 5);
        // Cleared first, so that opening the same instance again leaves a single handler.
        claimBtn.Click.Clear();
        claimBtn.Click.Add(OnClickClaim);
        commContent.Parent!.Active = titleContent.Parent!.Active = petContent.Parent!.Active = commImgContent.Active = false;

        _rewardData = Arg<CommSingleRewardData>(0) ?? new CommSingleRewardData();
        // Does nothing for items that CommonRewardDialog has granted before, because Grant checks
        // their rewarded flag.
        _rewardData.Grant();
        curReward = _rewardData.rewardList.FirstOrDefault();
        if (curReward != null)
            DisplayReward(curReward);
    }

    public override void OnClose()
    {
        Log.Guard(() => _rewardData.callback?.Invoke());
        base.OnClose();
    }

    public void DisplayReward(InventoryInfo reward)
    {
        kindText.Text = reward.type switch
        {
            InventoryType.Pet => "A new pet",
            InventoryType.Title => "A new title",
            InventoryType.HeadPortrait => "A new avatar",
            InventoryType.HeadFrame => "A new frame",
            InventoryType.Skin => "A new skin",
            var other => CommonRewardItem.GetTittle((int)other),
        };
        switch (reward.type)
        {
            case InventoryType.Pet:
                ShowPet(reward.subId);
                break;
            case InventoryType.Title:
                titleContent.Parent!.Active = true;
                titleItem.Show(reward.IntSubID, -1);
                break;
            case InventoryType.HeadPortrait or InventoryType.HeadFrame or InventoryType.Skin:
                commImgContent.Active = true;
                commImgRewardImg.ShowItem(reward);
                break;
            default:
                commContent.Parent!.Active = true;
                commRewardCountText.Text = $"+{reward.count}";
                commRewardImg.ShowItem(reward);
                break;
        }
    }

    /// <summary>
    /// The old pet goes first, so repeated calls show one. An id that the table doesn't list leaves
    /// the panel empty.
    /// </summary>
    public void ShowPet(string? petId)
    {
        petContent.DestroyChildren();
        petContent.Parent!.Active = true;
        if (PreLoadManager.GetPreLoadConfig<Pets>("Pets_Pet.asset")?.dataList.Find(row => row.ID == petId) is { } pet)
            ResourceManager.LoadAsset<Template>(pet.prefab + ".prefab")?.Make(petContent);
    }

    public void OnClickClaim()
    {
        if (!ResponseClick)
            return;
        // Without a BottomUI on the stage there is no target, so the window just closes. Avatars,
        // frames and skins don't fly either.
        if (Decoration is { } tab && curReward?.type == InventoryType.Pet)
        {
            var seat = Launch("Pet_Fly.prefab", petContent.Parent!, tab, 0.1f).At("TitleItem");
            // A copy flies, so the shown pet can go with its window; children already destroyed
            // are passed over.
            petContent.Children.FirstOrDefault(pet => !pet.Gone)?.Copy(seat);
        }
        else if (Decoration is { } titles && curReward?.type == InventoryType.Title)
        {
            Launch("Title_Fly.prefab", titleItem.Node, titles, 1).Below<TitleItem>()!.Show(curReward.IntSubID, -1);
        }
        UIManager.CloseUIWindow(this, isPlayAnim: false);
    }

    /// <summary>
    /// Returns the flyer as soon as the flight has begun, so the caller can still put the pet or
    /// title into it. The sound comes at 0.4 seconds, just before the landing at 0.5, after which
    /// the flyer fades out.
    /// </summary>
    private static Node Launch(string template, Node from, Node to, float scale)
    {
        var flyer = ResourceManager.InstantiateWaitForCompletion(template);
        flyer.WorldPosition = from.WorldPosition;
        FlyMgr.FlyTo(flyer, to.WorldPosition - new Vector2(0, 0.15f), new Vector2(scale), FlySeconds, () => flyer.TweenAlpha(0, 0.3f));
        TimersManager.SetTimer(0.4f, () => PlaySound("flyblog_down.wav"));
        return flyer;
    }
}
