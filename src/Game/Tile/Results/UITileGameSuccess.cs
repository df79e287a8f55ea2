/*
 * Celebrates a won level and pays for it. OnOpen stops early when there are no rewards; otherwise
 * it grants them, starts the routine that reveals them one by one, and passes the win on to
 * flowers, sprint and side bar. The routine holds a block on the UI, which it releases after the
 * last reward, or WhenDisabled does if the window goes first. A tap then leads to the map after a
 * short delay.
 */
using Game.Activity;

namespace Tovel.Game;

/// <summary>A tile level is won: shows what it brings, granted at once, and leads to the map. Opened with <see cref="UITileGameSuccessParam"/>.</summary>
public sealed class UITileGameSuccess : UIWindowBase
{
    private const int Flowers = 3;
    private const float ClaimSeconds = 0.6f, ItemSeconds = 0.3f, ManyItemsScale = 0.8f;

    public Label levelText = null!, claimText = null!;
    public Grid rewardList = null!;
    public Template rewardTemplate = null!;

    /// <summary>Says that a level played again brings nothing.</summary>
    public Node describe = null!;

    /// <summary>Three alike, in the pictures that the board had.</summary>
    public Picture[] lastTiles = [];

    public CelebrationSprintProgress celebrationSprintProgress = null!;
    public SpringActivityEntrance springActivityEntrance = null!;

    /// <summary>
    /// Claimed is set by the first tap that counts; filling is true while this window holds the UI
    /// block.
    /// </summary>
    private bool claimed, filling;

    public override void OnOpen()
    {
        base.OnOpen();
        PlaySound("Tile_Level_Succeed.ogg");
        levelText.Text = $"Level {TileGameManager.PlayingLevel} complete";
        ShowTiles();
        var rewards = Arg<UITileGameSuccessParam>(0)?.rewards ?? [];
        describe.Active = rewards.Count == 0;
        claimText.Text = rewards.Count == 0 ? "tap to continue" : "tap to claim";
        // A level without rewards ends here, so it adds no flowers or sprint progress and isn't
        // followed by the automatic next level.
        if (rewards.Count == 0)
            return;

        DataManager.Inventory.RewardInventory("", rewards, RewardLocation.TileLevelComplete);
        StartRoutine(SetPropItems(rewards));
        CollectFlowers();
        if (CelebrationSprintSystem.Running is { } sprint && sprint.IsOpen(isInResultPanel: false))
            sprint.OnWinGame(GameMode.TileGame);
        celebrationSprintProgress.ShowWin(mainLevel: false);
        TaskSystem.SummerCoinSideBar.Show(Node, 1);
        if (Const.AutoPlay)
        {
            OpenSuccess();
            Close();
            TileGameManager.EnterLevel();
        }
    }

    public override void CloseByBackPress() => OnClickClaimButton();

    public void OnClickClaimButton()
    {
        if (!ResponseClick || claimed)
            return;
        // Keeps further taps during the 0.6 seconds of delay from opening the map again.
        claimed = true;
        After(ClaimSeconds, () =>
        {
            Close();
            TileEntry.OpenMap(OpenReason.LevelPass);
        });
    }

    // Hidden, it would never come to release the touches.
    protected override void WhenDisabled()
    {
        if (filling)
            UIManager.BlockUI(false);
        filling = false;
    }

    private void CollectFlowers()
    {
        var jigsaw = AppEngine.GetSystem<SpringActivityManager>();
        if (!MarketingActivityControl.IsSystemOpen(MarketingRelativeSystem.Jigsaw) || jigsaw.GetCanCollectFlowerCount() <= 0)
            return;
        jigsaw.AddFlower(Flowers, "");
        springActivityEntrance.AddFlowerAnim();
    }

    private void ShowTiles()
    {
        // Without a board the tiles keep the art they have.
        if (!UITileGame.Instance.Exists())
            return;
        // The index runs from 1 to Count - 1, so entry 0 is never used. With 21 pictures, level 45
        // gives 45 % 20 + 1 = 6.
        var pictures = UITileGame.Instance.ItemSprites;
        foreach (var tile in lastTiles)
            tile.Art = pictures[TileGameManager.PlayingLevel % (pictures.Count - 1) + 1];
    }

    private IEnumerator SetPropItems(List<InventoryInfo> rewards)
    {
        // Set together with the block, so that WhenDisabled knows whether there is one to release.
        filling = true;
        UIManager.BlockUI(true);
        // All rewards stand in one row. One keeps its full size; more shrink to 0.8, or further if
        // the row is too wide. In a width of 600 with cells of 200 and gaps of 20, three would fit
        // at 0.91 and get 0.8, while five get 600 / 1100 = 0.55.
        float scale = rewards.Count == 1 ? 1 : Math.Min(ManyItemsScale, rewardList.Node.Width / (rewards.Count * (rewardList.Cell.X + rewardList.Gap.X)));
        (rewardList.Columns, rewardList.Cell) = (rewards.Count, rewardList.Cell * scale);
        var cells = rewards.ConvertAll(_ => rewardTemplate.Make<CommonRewardItem>(rewardList.Node));
        foreach (var (cell, reward) in cells.Zip(rewards))
        {
            cell.Shrink(scale);
            cell.SetData(reward, false);
        }
        // Each reward waits 0.3 seconds for its turn, so three hold the touches for about 0.9
        // seconds.
        foreach (var cell in cells)
        {
            yield return Wait.Seconds(ItemSeconds);
            cell.DoPiaAnim();
        }
        filling = false;
        UIManager.BlockUI(false);
        if (!TileGameManager.CanGuideLevelPass)
            yield break;
        // Cleared before the guide starts, so the next win doesn't show it again.
        TileGameManager.CanGuideLevelPass = false;
        var guide = UITileGameGuide.Over(Node, "UITileGameGuideLevelPass.prefab");
        guide.AddFullScreenGuideStep("There're <color=#dd30f7>JUICY REWARDS</color> after <color=#dd30f7>EACH level</color>!", null);
        guide.StartGuide();
    }
}
