/*
 * Shows the jigsaw as a strip of pages and lets the player spend flowers on the current picture.
 * OnOpen builds the pages, and UpdateUI redraws the window for one of them; the arrows reach it
 * through TurnTo, which also slides the strip. OnFlowerClick has SpringActivityManager uncover a
 * piece and starts PlayUnlockAnim from the callback. Progress belongs to the manager, so UpdateUI
 * and ShowFlowers read a new context on each call.
 */
using System.Numerics;
using System.Globalization;
using Framework;
using Game.Activity;

namespace Tovel.Game;

/// <summary>The pictures of the jigsaw, a page each. Flowers uncover a piece, which a light chooses, and something lies under it.</summary>
public sealed partial class SpringActivityPanel : UIWindowBase
{
    public const string Window = "SeasonsPuzzleDialog.prefab";

    private const float PageSeconds = 0.3f;
    private const int FirstHintAfter = 5, NextHintAfter = 20;
    private const string LockDesc = "Please finish\nthe last puzzle first";

    public Button BtnFlower = null!, BtnPrePage = null!, BtnNextPage = null!, claimBtn = null!;
    public Node flowerMask = null!, FlowerEffect = null!, FingerEffect = null!;
    public Node HelpObj = null!, LightObj = null!, PictureCompleteEffect = null!;
    public Slider FlowerSlider = null!;
    public Label LabelSliderProgress = null!, LabelSliderRewardCount = null!, LabelLock = null!, LabelDate = null!;

    /// <summary>The flowers, and where they stand while a piece can be uncovered.</summary>
    public Node UnlockRoot = null!, topProcessTrans = null!;

    public List<PictureContent> PictureList = [];
    public Node PictureRoot = null!;

    /// <summary>One for each page, to see how far all have come.</summary>
    public List<PictureDot> Dots = [];

    private Vector2 processPos;
    /// <summary>
    /// Seconds without action, and how many are allowed before the finger appears; the first hint
    /// comes sooner than later ones.
    /// </summary>
    private int IdleDuration, idleLimit = FirstHintAfter;

    public int CurPage { get; private set; }

    public override bool IsShowBanner => false;

    /// <summary>A piece is being uncovered.</summary>
    public bool IsAnimPlaying
    {
        get;
        private set
        {
            // Each change redraws the flowers, so the button goes dead when the show begins and
            // comes back when it ends, if another piece can be paid for.
            field = value;
            ShowFlowers();
        }
    }

    private static SpringActivityManager Jigsaw => AppEngine.GetSystem<SpringActivityManager>();

    private PictureContent Page => PictureList[CurPage];

    private float PageWidth => Node.Width;

    public override void OnOpen()
    {
        base.OnOpen();
        HelpObj.Active = LightObj.Active = false;
        // Has to be read before UpdateUI, whose ShowFlowers may move UnlockRoot to the place of
        // topProcessTrans; that would then be taken for its resting place.
        processPos = UnlockRoot.Offset;
        var (start, end) = (Jigsaw.ActivityConfig.StartTime, Jigsaw.ActivityConfig.EndTime);
        LabelDate.Text = string.Create(CultureInfo.InvariantCulture, $"{start:MMMM dd}-{end:MMMM dd}");
        // Pages, pictures and stored progress are matched by index alone, so the three lists must
        // keep the same order.
        foreach (var (index, page) in PictureList.Index())
            page.Build(SpringActivityManager.JigsawPicConfigs[index], Jigsaw.JigsawPicLocalData[index]);
        UpdateUI(Jigsaw.GetContext().curPicIndex);
        // Placed without a tween, so the window opens on the current picture: at a width of 1000,
        // page 2 stands at -2000.
        PictureRoot.Offset = new Vector2(-PageWidth * CurPage, PictureRoot.Offset.Y);
        StartRoutine(HintWhenIdle());
        Report(1);
    }

    /// <summary>Shows a page, and what can be done there. Outside the pictures nothing changes.</summary>
    public void UpdateUI(int index)
    {
        if (index < 0 || index >= PictureList.Count)
            return;
        CurPage = index;
        BtnPrePage.Node.Active = index > 0;
        BtnNextPage.Node.Active = index < PictureList.Count - 1;

        var flowers = Jigsaw.GetContext();
        bool isLater = index > flowers.curPicIndex;
        // The second test matters when all pictures are whole. The current index then stays on the
        // last page, which is neither now nor later and so shows as completed.
        bool isNow = index == flowers.curPicIndex && flowers.curPicUnlockCount < flowers.curPicBlockCount;
        Page.Refresh(isNow, isLater);
        UnlockRoot.Active = isNow;
        LabelLock.Node.Parent!.Active = !isNow;
        LabelLock.Text = isLater ? LockDesc : "COMPLETED";
        // Held back during the show of a last piece, where ShowWords switches it on itself.
        PictureCompleteEffect.Active = !isNow && !isLater && !IsAnimPlaying;
        foreach (var (page, dot) in Dots.Index())
            dot.Show(SpringActivityManager.JigsawPicConfigs[page], page == index, Jigsaw.JigsawPicLocalData[page].IsCompleted, page > flowers.curPicIndex);
        // Comes last because it reads UnlockRoot.Active, which is set above.
        ShowFlowers();
    }

    public void OnNextPage() => TurnTo(CurPage + 1);

    public void OnPrePage() => TurnTo(CurPage - 1);

    public void OnHelpClick() => HelpObj.Active = !HelpObj.Active;

    /// <summary>Closes the explanation first.</summary>
    public override void CloseByBackPress()
    {
        if (HelpObj.Active)
            HelpObj.Active = false;
        else
            base.CloseByBackPress();
    }

    public void OnFlowerClick()
    {
        var flowers = Jigsaw.GetContext();
        // CanUnlock speaks of the current picture, not of the page on view, so a click on another
        // page has to be refused separately.
        if (!ResponseClick || IsAnimPlaying || !flowers.CanUnlock || CurPage != flowers.curPicIndex)
            return;
        FingerEffect.Active = false;
        IdleDuration = 0;
        Jigsaw.UnlockOneBlock((block, items) => StartRoutine(PlayUnlockAnim(block, items)));
        Report(2);
        Report(3);
    }

    private static void Report(int value) => Analytics.Send("SummerJigsaw", ("value", value));

    private void TurnTo(int page)
    {
        // Refusing during the show keeps CurPage on the page that PlayUnlockAnim is working on.
        if (IsAnimPlaying || page < 0 || page >= PictureList.Count)
            return;
        SoundMgr.PlaySFX("page_turning.wav");
        PictureRoot.TweenOffset(new Vector2(-PageWidth * page, PictureRoot.Offset.Y), PageSeconds);
        UpdateUI(page);
    }

    private void ShowFlowers()
    {
        var flowers = Jigsaw.GetContext();
        // With 13 available flowers the slider shows 1/6 and the label 2 pieces.
        int rest = flowers.availableFlowerCount % flowers.costFlowerOneTime;
        FlowerSlider.Value = (float)rest / flowers.costFlowerOneTime;
        LabelSliderProgress.Text = $"{rest}/{flowers.costFlowerOneTime}";
        LabelSliderRewardCount.Text = $"{flowers.availableBlockCount}";
        LabelSliderRewardCount.Node.Parent!.Active = flowers.availableBlockCount > 0;

        // Goes by the current picture, whatever page is on view. The claim button also needs
        // UnlockRoot, which is active only on that picture's page.
        bool ready = !IsAnimPlaying && flowers.CanUnlock;
        FlowerEffect.Active = BtnFlower.Interactive = ready;
        claimBtn.Node.Active = ready && UnlockRoot.Active;
        flowerMask.Active = !ready;
        UnlockRoot.Offset = ready ? topProcessTrans.Offset : processPos;
    }

    private IEnumerator HintWhenIdle()
    {
        while (true)
        {
            yield return Wait.Seconds(1);
            // Idle time counts only while a piece can be uncovered and no finger is showing;
            // anything else starts it again from zero.
            if (IsAnimPlaying || !FlowerEffect.Active || FingerEffect.Active)
            {
                IdleDuration = 0;
            }
            else if (++IdleDuration > idleLimit)
            {
                // The count has to exceed the limit, so the first finger appears at the sixth idle
                // second and later ones at the twenty-first. It stays until OnFlowerClick hides
                // it.
                FingerEffect.Active = true;
                (IdleDuration, idleLimit) = (0, NextHintAfter);
            }
        }
    }
}
