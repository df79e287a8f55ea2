/*
 * Loads what the later start-up relies on, raising the bar's goal after each stage. Enter opens
 * the catalogue and sets off LoadResources without waiting for it. That method awaits the update,
 * the record tables, the sheets and the templates in turn, and its OnCompleted call at the end
 * lets the queue go on to LoadingDataState.
 */
namespace Tovel.Game;

/// <summary>The first half of the start: record tables, sheets and the templates that must be at hand.</summary>
public sealed class LoadResState : BaseState
{
    private const float LongestUpdateWait = 5;

    public static ICatalogUpdates CatalogUpdates { get; set; } = null!;

    public override void Enter()
    {
        base.Enter();
        GameAnalyze.Init();
        StartupSteps.Report("1");
        Catalog.Open();
        StartupSteps.Report("2");
        Log.Guard(UserLayerSystem.Init);
        LoadResources().Forget();
        IFixMgr.Init();
    }

    // An update that takes longer goes on behind the game, and serves the next start.
    private static async Task UpdateCatalogue()
    {
        // Stays empty unless the check answers, and then the start goes on with the catalogue it
        // has.
        IReadOnlyList<string> catalogues = [];
        await StartupSteps.WaitFor("the catalogue's check", async () => catalogues = await CatalogUpdates.Check());
        if (catalogues.Count == 0)
            return;
        var update = CatalogUpdates.Update(catalogues);
        update.Forget();
        // WhenAny neither cancels the update after five seconds nor throws if it fails.
        await Task.WhenAny(update, Clock.Delay(LongestUpdateWait));
    }

    private async Task LoadResources()
    {
        await UpdateCatalogue();
        // The bar stops at the first of its 50 steps beyond the goal: for 0.45 that is step 23, or
        // 0.46.
        StartupSteps.Reach("catalogue open", 0.45f);
        Log.Guard(Record.Init);
        GameInitLoadBar.ShowLoadBar = true;
        StartupSteps.Reach("record tables read", 0.65f);
        await StartupSteps.WaitFor("the sheets", done =>
            PreLoadManager.PreLoadScriptableObject(PreLoadConst.preload_Asset, [.. GameMain.preloadAsset], done));
        StartupSteps.Reach("sheets loaded", 0.75f);
        await StartupSteps.WaitFor("the templates", done =>
            PreLoadManager.PreLoadGameObject(PreLoadConst.preload_Prefab, [.. GameMain.preloadGameObject.Where(Catalog.Exists)], done));
        StartupSteps.Reach("templates loaded", 0.95f);
        OnCompleted();
    }
}
