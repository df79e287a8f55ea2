/*
 * Fills a page with a title's badge and text and, for a lent title, counts down to its end.
 * ShowTitleDialog makes the pages and calls SetData, which starts the countdown; WhenStepped
 * carries it on. Once the end has passed, CountDown locks the page and has TitleData delete the
 * title.
 */
namespace Tovel.Game;

/// <summary>A page of the title showcase, with the time that a lent title has left.</summary>
public sealed class TitleShowItem : ShowcasePage
{
    public TitleItem titleObj = null!;
    public Label des = null!, next_level = null!;

    /// <summary>Its parent is the box around it.</summary>
    public Label remaining_time = null!;

    private Title_Data? titleReceiveData;
    private bool locked;

    /// <summary>The end of a lent title in Unix seconds; 0 while nothing is counted down.</summary>
    private int title_time;

    public override string id => $"{titleReceiveData?.id}";

    public override bool islock => locked;

    protected override DecorationType Type => DecorationType.title;

    public void SetData(Title_Data? row, bool islock)
    {
        (titleReceiveData, locked) = (row, islock);
        remaining_time.Node.Parent!.Active = next_level.Node.Active = false;
        if (row == null)
            return;
        titleObj.Show(row.id, -1);
        des.Text = (islock ? "Unlock by " : "Unlocked by ") + row.introduce;
        title_time = TitleData.title_time.GetValueOrDefault(row.id);
        if (title_time > 0)
        {
            remaining_time.Node.Parent!.Active = true;
            CountDown();
        }
        else if (row.next >= 0)
        {
            des.Node.Active = false;
            next_level.Node.Active = true;
            next_level.Text = "This is a legacy title and can no longer be upgraded";
        }
        // Show leaves early while title effects are off; SetTitleState then finds another id on
        // the badge and draws the picture itself.
        SetButtonStatus();
    }

    public override void SetButtonStatus()
    {
        base.SetButtonStatus();
        if (titleReceiveData != null)
            titleObj.SetTitleState(locked, titleReceiveData.id);
    }

    public override void Select()
    {
        if (locked)
            return;
        GameAnalyze.LogTitleChange("2", id, Wardrobe.Worn(Type), id);
        if (DataManager.ProcessData.showTitleGuide)
        {
            ((ShowTitleDialog)Showcase).HandActive();
            UIManager.OpenUIAsync("TitleGui4.prefab", null, new GuideParam(null, null, OnGuideOver, null, guideMask: true));
        }
        base.Select();
    }

    /// <summary>Takes the title off.</summary>
    public void CancelClick()
    {
        PlaySound("EquipPet.ogg");
        GameAnalyze.LogTitleChange("3", id, Wardrobe.Worn(Type), "0");
        Player.currentTitleId.Value = 0;
        Showcase.RefreshStatus();
        // OwnTitle listens for this and passes the 0 on to its badge, which hides.
        EventDispatcher.TriggerEvent(GlobalEvents.RefreshTitleDialog);
    }

    /// <summary>
    /// Makes up for the Resume that ShowTitleDialog.OnClose leaves out while the title guide runs.
    /// </summary>
    public void OnGuideOver() => HomeTabs.Resume();

    protected override void WhenStepped(float seconds)
    {
        if (title_time > 0)
            CountDown();
    }

    private void CountDown()
    {
        // With an end of 1000, second 1000 gives 0 and still counts as owned, while 1001 gives -1
        // and expires, just as in TitleData.IsExpired.
        long left = title_time - XUtils.UTCDateTimeToTimeStamp(Clock.UtcNow);
        if (left >= 0)
        {
            remaining_time.Text = XUtils.GetFormatTime(left);
            return;
        }
        // Zeroed first, so that WhenStepped stops calling here and the deletion is asked for once.
        title_time = 0;
        locked = true;
        remaining_time.Node.Parent!.Active = false;
        TitleData.DeleteTitle(titleReceiveData!.id, null);
        SetButtonStatus();
    }
}
