namespace Zumbrile;

/// <summary>The event's logic pages with their track.</summary>
public sealed class ActivityLogicLevelDialog : EventLevelDialog
{
    public const string Template = "ActivityLogicLevelDialog.prefab";

    protected override IEventLine Line => Pages;

    protected override MarketingRelativeSystem Feature => MarketingRelativeSystem.Logic;

    protected override bool OpensSecondPart => !Pages.CheckCanAdd(WordLevelMode.Mode0);

    private static ActivityLogicSystem Pages => SystemManager.ActivityLogicSystem;

    public override void OnOpen()
    {
        base.OnOpen();
        StartRoutine(AddProgressAnimation());
    }

    private IEnumerator AddProgressAnimation()
    {
        var page = (ActivityLogicLevelPage)m_mode0Page;
        page.SetProgress(Pages.GetCurCollectedCount(WordLevelMode.Mode0));
        if (Pages.GetCompletedNotClaimedLevels(WordLevelMode.Mode0) is not [var first, ..] won)
        {
            page.ShowLevels();
            yield break;
        }
        page.FocusOnLevel(first.LevelId);
        yield return page.PlayLevelCompleteAnimation(won);
        yield return page.ClaimProgress(won);
    }
}
