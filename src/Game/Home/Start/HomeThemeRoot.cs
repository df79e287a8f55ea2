/*
 * Draws the home tab and supplies what its start chain works on. Each OnShow reads the player's
 * level anew, sets the flag for the Play button and refreshes music and progress before the
 * machine runs. The picture and name of a new world wait until HomeUnlockWorldState calls
 * ShowCurrentWorld. The chest screen belongs to HomeRoot, and chestLeft ties it to the waiting
 * state: CheckSubWorldBox stores the completion, and LeaveChest spends it.
 */
namespace Tovel.Game;

/// <summary>The home tab: the world, the way to the next chest, the Play button and the entrances.</summary>
public sealed class HomeThemeRoot : BaseThemeRoot
{
    private const string PendingChest = "v3.0v";
    private const string Pets = "PetsDialog.prefab";

    public BGController _bgcontroller = null!;
    public HomeAnimatorController _HomeAnimatorController = null!;
    public HomeProgress homeProgress = null!;
    public Node EmailPoint = null!;
    public Label WorldName = null!;
    public Label WorldLevels = null!;

    private Action? chestLeft;

    public ClassicWorldEntity? CurrentWorld { get; private set; }

    public UINewRewards uINewRewards => root.ChestScreen;

    public override void Init(HomeRoot root)
    {
        // Comes before base.Init, which calls Init on fsmManager and so needs it to be set.
        InitData();
        base.Init(root);
        _bgcontroller.ChangeBGFirst(CurrentWorld?.HomeImage);
        ShowWorldName();
        uINewRewards.NextLevelBtn.Click.Add(() => LeaveChest(false).Forget());
        uINewRewards.NextChapterBtn.Click.Add(() => LeaveChest(true).Forget());
    }

    public void InitData()
    {
        // When there is no current world, the world of the last level takes its place. This runs
        // again on each OnShow, so the machine below is created only if it is still missing.
        CurrentWorld = Levels.GetCurClassicWorld() ?? Levels.GetClassicWorld(Const.TotalLevelCount);
        fsmManager ??= Node.Ensure<HomeFsmManager>();
    }

    public override void OnShow()
    {
        DataManager.ProcessData.playBtnAni = Player.ClassicLevel.IsChanged;
        InitData();
        if (CurrentWorld != null)
            AppEngine.SSoundManager.PlayBGM(CurrentWorld.HomeMusic);
        ShowProgress();
        base.OnShow();
        AppEngine.SAdManager.ShowBanner(AdManager.BannerCallPlace.Home);
    }

    public override void OnEnter()
    {
        base.OnEnter();
        AppEngine.currentGameScene = GameScene.Home;
    }

    /// <summary>Fades over to the picture and the name of the current world.</summary>
    public void ShowCurrentWorld()
    {
        _bgcontroller.ChangeBG(CurrentWorld?.HomeImage);
        ShowWorldName();
    }

    /// <summary>Opens the chest that a won level earned, if the game was left before it was opened.</summary>
    public void CheckSubWorldBox(Action onCompleted)
    {
        var pending = DataManager.PlayerData.playerGetSubWorldReward;
        // The saved text holds the marker and the level: "v3.0v12" leaves "12" and opens the chest
        // of level 12. Without the marker, or if what is left is not a whole number, the state
        // completes at once.
        if (!pending.Value.Contains(PendingChest) || !int.TryParse(pending.Value.Replace(PendingChest, ""), out int level))
        {
            onCompleted();
            return;
        }

        chestLeft = onCompleted;
        uINewRewards.OnOpen(homeProgress.endProgressItem.OrdinaryTreasure, UINewRewards.Book(level), Levels.GetSubWorldRewardData(level));
    }

    public void ClickPetButton()
    {
        // Returning here leaves hasNewPet set for as long as the window is not available.
        if (UIManager.IsLater(Pets))
            return;
        UIManager.OpenUIAsync(Pets);
        Player.Pets.Value.hasNewPet = false;
        Player.Pets.UpdateSave();
    }

    public void ShowWorldMap() => UIManager.OpenUIAsync("WorldMap.prefab");

    public void ClickEmailButton() => UIManager.OpenUIAsync("EmaliSliderDialog.prefab");

    protected override void WhenEnabled() => MarketingActivityControl.EnterHome();

    protected override void WhenStarted()
    {
        AppEngine.GetSystem<EmailSystem>().SetEmailRedPoint(EmailPoint);
        TitleData.InitData();
        // After the server's list, so that a title it knows is not taken for a missing one.
        TitleData.GetWebTitle(TitleData.GetMissingTitle);
    }

    private void ShowProgress()
    {
        int level = Player.ClassicLevel.Value;
        // After the last level no chest lies ahead.
        bool ahead = homeProgress.Node.Above<LevelTaskPanel>()!.Node.Active = level <= Const.TotalLevelCount;
        // The level is the one to be played next, so level - 1 are done. Missing chest data is an
        // error only while levels remain; past the last one it is expected.
        if (Levels.GetSubWorldRewardData(level) is { } chest)
            homeProgress.ShowProgress(level - 1, false, chest.TreasureType);
        else if (ahead)
            Log.Error($"boxData is null, ClassicLevel={level}");
    }

    private void ShowWorldName()
    {
        if (CurrentWorld == null)
            return;
        WorldName.Text = CurrentWorld.Name;
        // A world of levels 41 to 60 reads "Levels 41-60", and an open-ended one from 41 reads
        // "Levels 41-∞".
        string last = CurrentWorld.IsOpenEnded ? "∞" : $"{CurrentWorld.endLevel}";
        WorldLevels.Text = $"Episode {CurrentWorld.ID} · Levels {CurrentWorld.startLevel}-{last}";
    }

    private async Task LeaveChest(bool isChapter)
    {
        if (chestLeft is not { } completed)
            return;
        // Cleared before the wait, so that a second tap on either button while the rewards fly
        // returns above and the state completes only once.
        chestLeft = null;
        await uINewRewards.FlyRewardItems(isChapter);
        uINewRewards.Node.Active = false;
        completed();
    }
}
