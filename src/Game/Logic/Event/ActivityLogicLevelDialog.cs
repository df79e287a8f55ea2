/*
 * Hands the logic line to EventLevelDialog, and opens the second part once CheckCanAdd is false
 * for Mode0.
 */
namespace Zumbrile;

/// <summary>The event's logic pages with their track.</summary>
public sealed class ActivityLogicLevelDialog : EventLevelDialog
{
    public const string Template = "ActivityLogicLevelDialog.prefab";

    protected override IEventLine Line => Pages;

    protected override bool OpensSecondPart => !Pages.CheckCanAdd(WordLevelMode.Mode0);

    private static ActivityLogicSystem Pages => SystemManager.ActivityLogicSystem;
}
