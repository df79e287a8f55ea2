/*
 * Shows the current volume and level once CrossCreatSceneState calls Init, and opens the level
 * dialog on leaving.
 */
namespace Tovel.Game;

/// <summary>Names the volume, and leads back to its levels.</summary>
public sealed class CrossTittleBar : BaseTittleBar
{
    public Label LevelTittle = null!, LevelNumber = null!;

    protected override AdManager.InterstitialCallPlace BackPlace => AdManager.InterstitialCallPlace.EliteBack;

    public void Init()
    {
        var shelf = AppEngine.GetSystem<EliteSystem>();
        // A current volume that is not in the sheet, or a missing config, leaves the name empty.
        LevelTittle.Text = shelf.GetCurrentWorld()?.name ?? "";
        LevelNumber.Text = $"Level {shelf.currentLevelID}";
    }

    protected override void OnLeaving() => UIManager.OpenUIAsync("HappinessSelectLevelDialog.prefab");
}
