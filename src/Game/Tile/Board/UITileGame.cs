using System.Numerics;

namespace Tovel.Game;

/// <summary>The level that the next tile board plays.</summary>
public sealed record UiTileGameParam(int level);

/// <summary>The screen on which a tile level is played. It draws the floors and the bar, and shows what the rules decide.</summary>
public sealed partial class UITileGame : Component
{
    public Template showItem = null!, clearEffect = null!;

    /// <summary>Holds the floors, moved and scaled so that they fill their place.</summary>
    public Node showRoot = null!;

    /// <summary>Holds the tiles of the bar, and those that fly there.</summary>
    public Node selectedRoot = null!;

    /// <summary>The bar itself.</summary>
    public Node Tray = null!;

    public Label levelText = null!;
    public TileGamePropItem[] tileGamePropItems = [];
    public TileGamePropItem backBtn = null!, hintBtn = null!, shuffleBtn = null!;
    public Node developerButtons = null!;

    /// <summary>A prop is at work, and the board waits for it.</summary>
    private bool startMove;

    private DateTime? pauseTime;

    /// <summary>The newest board.</summary>
    public static UITileGame? Instance { get; private set; }

    public static UiTileGameParam? mParam { get; set; }

    public TileGameController tileGameController { get; private set; } = null!;

    private bool TakesInput => !startMove && !tileGameController.IsOver;

    public void RefreshPropBtn() => Array.ForEach(tileGamePropItems, item => item.RefreshPropItem());

    public void OnClickGoBack()
    {
        if (tileGameController.IsResultDue)
            return;
        PlaySound("Tile_Click.ogg");
        // On a lost board nothing waits for the player, who need not be asked.
        if (tileGameController.IsOver)
            TileEntry.GoHome();
        else
            UIManager.OpenUIAsync("UITileExit.prefab");
    }

    public void OnClickShopBtn()
    {
        if (tileGameController.IsResultDue)
            return;
        PlaySound("Tile_Click.ogg");
        UIManager.OpenUIAsync("ShopDialog.prefab");
    }

    public void TestSuccess() => tileGameController.GameOver(true);

    public void TestFail() => tileGameController.GameOver(false);

    protected override void WhenStarted()
    {
        Instance = this;
        AppEngine.SAdManager.ShowBanner(AdManager.BannerCallPlace.tilelevel);
        EventDispatcher.AddEventListener(GlobalEvents.E_TileGameReplayView, Replay);
        EventDispatcher.AddEventListener<DoMoveData>(GlobalEvents.E_TileGameTweenMove, SetTweenMove);
        EventDispatcher.AddEventListener(GlobalEvents.RewardDialogClamBtnClick, RefreshPropBtn);
        KeyEventManager.AddBackPressListener(KeyEventManager.Priority.low, GoBackByKey);
        Input.ListenForKeys(this, OnRealKey);
        TileGameManager.EnterTileUI?.Invoke();

        int level = mParam?.level ?? 1;
        levelText.Text = $"LEVEL {level}";
        developerButtons.Active = !PlatformUtil.GetAppIsRelease();
        tileGameController = new();
        tileGameController.EnterNewLevel(level, false);
        if (tileGameController.maxFloor == 0)
        {
            LeaveMissingLevel();
            return;
        }
        Replay();
        FlashProps();
        PlaySound("Tile_Level_Begin.mp3");
        BQReport.TileLevelPass(2, 0);
        TryShowGuide(level);
        if (Const.AutoPlay && Const.UseInput)
            StartRoutine(PlayByMagnet());
        else if (Const.AutoPlay)
            tileGameController.GameOver(true);
    }

    protected override void WhenDestroyed()
    {
        tileGameController?.OnUIDestroy();
        EventDispatcher.RemoveEventListener(GlobalEvents.E_TileGameReplayView, Replay);
        EventDispatcher.RemoveEventListener<DoMoveData>(GlobalEvents.E_TileGameTweenMove, SetTweenMove);
        EventDispatcher.RemoveEventListener(GlobalEvents.RewardDialogClamBtnClick, RefreshPropBtn);
        KeyEventManager.RemoveBackPressListener(KeyEventManager.Priority.low, GoBackByKey);
    }

    // Time away is not time played.
    protected override void WhenAppPaused(bool paused)
    {
        if (!paused && pauseTime is { } since)
            tileGameController?.playBeginTime += ServerTime - since;
        pauseTime = paused ? ServerTime : null;
    }

    /// <summary>A developer watches the levels pass.</summary>
    private IEnumerator PlayByMagnet()
    {
        while (true)
        {
            yield return Wait.Seconds(1);
            TilePropManager.Instance.AddProp(TilePropManager.Magnet, 2);
            UseHintProp();
        }
    }

    private bool GoBackByKey()
    {
        OnClickGoBack();
        return true;
    }

    private void FlashProps() => Array.ForEach(tileGamePropItems, item => item.Play("ShanShuo"));

    private static void LeaveMissingLevel()
    {
        UIManager.ShowMessage("This level can't be opened. Please try again later.", 3);
        Stage.Post(() => MainSceneDirector.Instance!.SwitchUi(GameUI.Home));
    }
}
