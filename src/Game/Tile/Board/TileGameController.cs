using TaskType = TaskSystem.Task.TaskType;

namespace Tovel.Game;

/// <summary>A tile level while it is played: keeps the board on the device, and decides when the level is won or lost.</summary>
public sealed partial class TileGameController : TileBoard
{
    private const float ResultDelay = 1;

    /// <summary>When this visit began, by the server's clock.</summary>
    public DateTime playBeginTime = ServerTime;

    private readonly TileGameMode line = TileGameManager.TileMode;

    public TileGameController() => EventDispatcher.AddEventListener(GlobalEvents.E_TileGameReplay, Replay);

    /// <summary>The level that is played.</summary>
    public static int CurLevel { get; set; }

    /// <summary>The percent of its tiles that are taken; null while no board of this line is open.</summary>
    public static int? OpenLevelProgress =>
        UITileGame.Instance.Exists() && UITileGame.Instance.tileGameController is { } board && board.line == TileGameManager.TileMode
            ? board.LevelProgress : null;

    /// <summary>The restarts bought during this visit.</summary>
    public int replayCount { get; private set; }

    /// <summary>The level is won or lost.</summary>
    public bool IsOver { get; private set; }

    /// <summary>Its result is on the way.</summary>
    public bool IsResultDue { get; private set; }

    public int LevelProgress
    {
        get
        {
            int all = TileGameDataModule.Instance.GetLevelData(CurLevel)?.Sum(CountTiles) ?? 0;
            return all == 0 ? 0 : (int)((1 - showList.Sum(CountTiles) / (double)all) * 100);
        }
    }

    private float TimePlayed => TileGameArchive.GetTileGamePlayTime() + (float)(ServerTime - playBeginTime).TotalSeconds;

    /// <summary>Takes up the level where it was left, or lays it anew. Without a level file the board stays as it is.</summary>
    public void EnterNewLevel(int levelIndex, bool isBack)
    {
        CurLevel = levelIndex;
        if (TileGameArchive.GetCacheLevelInfo() == levelIndex && TileGameArchive.GetShowItemList() is var floors && TileGameDataModule.IsSound(floors))
        {
            Lay(floors, TileGameArchive.GetSelectedList(), isBack ? TileGameArchive.GetHistroy() : []);
        }
        else
        {
            if (!LayAnew())
                return;
            PrefUtil.Save();
        }
        CheckIfPass();
    }

    /// <summary>Picks a tile, covered or not. <paramref name="flyIndex"/> is passed on to the screen.</summary>
    public void SelectItem(FloorData cell, int flyIndex)
    {
        int icon = cell.iconIndex;
        if (icon < 1 || IsOver)
            return;
        if (Pick(cell) is { } isClear)
        {
            EventDispatcher.TriggerEvent(GlobalEvents.E_TileGameTweenMove, new DoMoveData(icon, isClear, flyIndex));
            WhetherGamePass(isClear);
        }
        Save();
    }

    /// <summary>Ends the level if the pick has decided it.</summary>
    /// <returns>Whether the bar is full.</returns>
    public bool WhetherGamePass(bool isClear)
    {
        bool isLost = !isClear && IsBarFull;
        if (isLost || isClear && IsEmpty)
            AppThreadController.instance.StartRoutine(GameOver2(!isLost, false));
        return isLost;
    }

    /// <summary>Ends a level that was decided already when it was left.</summary>
    public void CheckIfPass()
    {
        if (IsBarFull || IsEmpty)
            AppThreadController.instance.StartRoutine(GameOver2(!IsBarFull, IsBarFull));
    }

    /// <summary>Ends the level, and opens its result a moment later. <paramref name="retainLevel"/>: a loss doesn't lead back to the checkpoint.</summary>
    public IEnumerator GameOver2(bool isPass, bool retainLevel)
    {
        IsOver = IsResultDue = true;
        AdManager.TileLevelShowCount.Value = 0;
        float playTime = TimePlayed;
        if (isPass)
        {
            yield return Wait.Seconds(ResultDelay);
            // A level on the way back up from a checkpoint has brought its reward before.
            var rewards = TileGameManager.CurLevel < TileGameManager.MaxReachLevel ? [] : GetLevelReward(TileGameManager.CurLevel);
            TileGameManager.ShowAD();
            // The line moves on in the frame in which the window grants the reward. Until then the empty board stays kept,
            // so that a game closed in between repeats the win.
            UIManager.OpenUIAsync("UITileGameSuccess.prefab", OpenType.Stack, null, _ => Win(playTime), null, new UITileGameSuccessParam(rewards));
        }
        else
        {
            Lose(retainLevel);
            yield return Wait.Seconds(ResultDelay);
            IsResultDue = false;
            UIManager.OpenUIAsync("UITileSlotfull.prefab", null, new UITileSlotFullParam(replayCount, playTime, CurLevel));
        }
    }

    /// <summary>Ends the level at a developer's wish.</summary>
    public void GameOver(bool isPass)
    {
        if (!IsOver)
            AppThreadController.instance.StartRoutine(GameOver2(isPass, false));
    }

    public List<InventoryInfo> GetLevelReward(int levelId) => InventoryData.GetRewards(TileGameManager.GetLevelConfig(levelId).LevelReward);

    /// <summary>Lays the level anew after its restart was paid.</summary>
    public void Replay()
    {
        replayCount++;
        TileGameArchive.SetLevelInfo(-1);
        if (!LayAnew())
            return;
        IsOver = false;
        EventDispatcher.TriggerEvent(GlobalEvents.E_TileGameReplayView);
    }

    /// <summary>The player leaves the level for now.</summary>
    public void OnClosed()
    {
        if (IsOver || IsEmpty)
            return;
        Save();
        TileGameArchive.SetTileGamePlayTime(TimePlayed);
    }

    public void OnUIDestroy() => EventDispatcher.RemoveEventListener(GlobalEvents.E_TileGameReplay, Replay);

    private static int CountTiles(FloorInfo floor) => floor.floorDatas.Count(cell => cell.HasTile);

    private bool LayAnew()
    {
        if (TileGameDataModule.Instance.GetLevelData(CurLevel) is not { } floors)
            return false;
        Lay(floors, [], []);
        TileGameArchive.SetLevelInfo(CurLevel);
        TileGameArchive.SetTileGamePlayTime(0);
        Save();
        return true;
    }

    private void Save()
    {
        TileGameArchive.SetSelectedList(selectedCountList);
        TileGameArchive.SetShowItemList(showList);
        TileGameArchive.SetHistroy(lastDataList);
    }

    private void Win(float playTime)
    {
        IsResultDue = false;
        BQReport.TileLevelPass(1, playTime);
        if (TileGameManager.TileMode == TileGameMode.Activity)
            AOEReport.SeasonTileLevelPass(TileGameManager.CurLevel, 3);
        EventDispatcher.TriggerEvent(GlobalEvents.TaskProgressUpdated, TaskType.Tile, 1);
        TileGameManager.LevelFinish();
        DropSaved();
    }

    private static void Lose(bool retainLevel)
    {
        BQReport.TileLevelPass(5, 0);
        if (!retainLevel)
            TileGameManager.LevelFail();
        TilePropManager.Instance.UseProp(TilePropManager.Life, 1);
        DropSaved();
    }

    private static void DropSaved()
    {
        TileGameArchive.SetLevelInfo(-1);
        TileGameArchive.SetTileGamePlayTime(0);
    }
}
