/*
 * Loads the questions when the window opens, groups them by catalog and makes one line per group.
 * A click on a line calls back into ShowQuestions, and a click on a question into ShowAnswer; each
 * slides its level in and fills it. levelsIn records the levels that are in, deepest last, and the
 * back key relies on that order. The player's verdict on an answer is kept in Store under the
 * row's ID and decides which feedback nodes show.
 */
using System.Numerics;

namespace Tovel.Game;

/// <summary>Questions and answers on three levels: groups, the questions of a group, one answer.</summary>
public sealed class FAQSliderDialog : UIWindowBase
{
    private const string faqFeedback = "FAQFeedback";

    public Template faqItemPrefab = null!, faqSubItemPrefab = null!;
    public Node sliderContent = null!, subContent = null!;
    public Animator subAni = null!, tertiaryAni = null!;
    public Label subTitle = null!, tertiaryTopic = null!, tertiaryTitle = null!, tertiaryText = null!;
    public Node Btn_Contact = null!, Levels = null!;
    public Node feedbackBtns = null!, helpeObj = null!, noHelpObj = null!;

    private readonly List<Animator> levelsIn = [];
    private FAQConfig_Data? currentData;

    public override void OnOpen()
    {
        base.OnOpen();
        if (!AppSettings.IsReal(AppSettings.SupportMail))
            GiveRoomOfContact();
        sliderContent.DestroyChildren();
        var rows = PreLoadManager.GetPreLoadConfig<FAQConfig>("FAQConfig_FAQ.asset")?.dataList ?? [];
        // Groups keep the order in which their catalogs first appear in the sheet, and rows keep
        // theirs within a group.
        foreach (var catalog in rows.GroupBy(row => row.Catalog))
            faqItemPrefab.Make<FAQItem>(sliderContent).Init(this, catalog.Key, [.. catalog]);
    }

    /// <summary>The back key goes up one level, as the arrows do, and closes the window from the first.</summary>
    public override void CloseByBackPress()
    {
        if (levelsIn is [.., var deepest])
            L2R(deepest);
        else
            Close();
    }

    public void R2L(Animator animator)
    {
        // A level that is already in isn't slid in again, which also keeps it from being listed
        // twice.
        if (levelsIn.Contains(animator))
            return;
        levelsIn.Add(animator);
        animator.Play("R2L");
    }

    public void L2R(Animator animator)
    {
        // Remove is false for a level that isn't in, so a second call plays nothing.
        if (levelsIn.Remove(animator))
            animator.Play("L2R");
    }

    public void ShowQuestions(string catalog, List<FAQConfig_Data> rows)
    {
        R2L(subAni);
        subTitle.Text = catalog;
        subContent.DestroyChildren();
        foreach (var row in rows)
            faqSubItemPrefab.Make<FAQSubItem>(subContent).Init(this, row);
        // The scroll position outlives the old lines, so each new group has to be sent back to its
        // start.
        subContent.Above<ScrollView>()?.Position = 0;
    }

    public void ShowAnswer(FAQConfig_Data row)
    {
        currentData = row;
        RefreshFeedback(row);
        R2L(tertiaryAni);
        tertiaryTopic.Text = row.Catalog;
        tertiaryTitle.Text = row.Title;
        tertiaryText.Text = row.Content;
        tertiaryText.Node.Above<ScrollView>()?.Position = 0;
    }

    public void ClickFeedback(bool pleased)
    {
        if (currentData is not { } row)
            return;
        // One key per row, such as "FAQFeedback12" for ID 12; 1 stands for helpful and -1 for not.
        // It is stored before RefreshFeedback, which reads it back.
        Store.SetInt(faqFeedback + row.ID, pleased ? 1 : -1);
        RefreshFeedback(row);
        BQReport.FAQInfo(row.Catalog, row.Title, pleased);
    }

    public void SendEmail() => XUtils.SendEmail("", AppSettings.SupportMail);

    private void GiveRoomOfContact()
    {
        const float Foot = 36;
        Btn_Contact.Active = false;
        // The distance from the bottom of the levels to 36 units above their parent's bottom: with
        // bottoms at 200 and 0 it is 164.
        float room = Levels.LayoutBox.Bottom - Levels.Parent!.LayoutBox.Bottom - Foot;
        Levels.Height += room;
        // Growth spreads around the pivot, so this shift keeps the top edge in place: 164 more
        // height with a pivot of 0.5 moves the node down by 82.
        Levels.Offset -= new Vector2(0, room * (1 - Levels.Pivot.Y));
    }

    private void RefreshFeedback(FAQConfig_Data row)
    {
        int verdict = Store.GetInt(faqFeedback + row.ID);
        helpeObj.Active = verdict == 1;
        noHelpObj.Active = verdict == -1;
        // Any value other than the two verdicts counts as unanswered and leaves the buttons up.
        feedbackBtns.Active = verdict is not (1 or -1);
    }
}
