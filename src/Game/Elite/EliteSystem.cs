namespace Tovel.Game;

/// <summary>The shelf of crosswords: its volumes, which of them is being read, and the level on the board.</summary>
public sealed class EliteSystem : ISystem
{
    private bool canShowEliteUI, chosen;

    /// <summary>Told whether a reward waits in some volume.</summary>
    public Action<bool>? RewardGiftStateAction { get; set; }

    /// <summary>A win leads back to its volume, which the home screen opens.</summary>
    public bool PopupSelectLvDialog { get; set; }

    /// <summary>A reward was claimed, so that home has something to refresh once the shelf closes.</summary>
    public bool CloseRefresh { get; set; }

    /// <summary>How far the shelf was scrolled when a book was taken from it.</summary>
    public float LeftContentY { get; set; }

    /// <summary>The volume being read.</summary>
    public int currentWordID
    {
        get;
        set
        {
            field = value;
            chosen = true;
        }
    } = 1;

    /// <summary>The level being played, from 1.</summary>
    public int currentLevelID { get; set; } = 11;

    public CrossLevelEntity? level { get; private set; }

    public EliteConfig_Data? currentConfig { get; private set; }

    private List<int> allTitleList => field is { Count: > 0 } ? field : field = GetAllSubWorld()?.ConvertAll(volume => volume.rewardTittle) ?? [];

    public static EliteData Progress => Player.Elitedata.Value;

    public override void InitSystem()
    {
        base.InitSystem();
        FeedBackDialog.ShelfLevel = () => $"{currentWordID},{currentLevelID}";
        currentConfig = PreLoadManager.GetPreLoadConfig<EliteConfig>("EliteConfig_data.asset")?.dataList.FirstOrDefault();
        currentConfig?.Words = PreLoadManager.GetPreLoadConfig<EliteWorld>("EliteWorld_data.asset")?.dataList ?? [];
        canShowEliteUI = EliteUnlock();
    }

    public override void OnEnterUI(GameUI UiToSwitch)
    {
        base.OnEnterUI(UiToSwitch);
        if (UiToSwitch == GameUI.Home)
            CheckRedPoint();
    }

    public bool EliteUnlock() => Levels.currentLevel.Value >= GetUnLockLevel();

    public int GetUnLockLevel() => Const.UnlockLevel_elite;

    public bool ConfigOK() => currentConfig != null;

    public bool CanShowEliteUI() => ConfigOK() && canShowEliteUI;

    public List<EliteWorld_Data>? GetAllSubWorld() => currentConfig?.Words;

    public int GetTotalSubworld() => GetAllSubWorld()?.Count ?? 1;

    public EliteWorld_Data? GetCurrentWorld() => GetAllSubWorld()?.Find(volume => volume.id == currentWordID);

    public EliteWorld_Data? GetLastSubWorld() => GetAllSubWorld()?.MaxBy(volume => volume.order);

    /// <summary>The volume with which the player goes on: the one chosen last, or after a start the furthest that has been begun.</summary>
    public EliteWorld_Data? GetVolumeInPlay()
    {
        var unread = GetAllSubWorld()?.FindAll(volume => Progress.GetElitePref(volume.id).NextLevel >= 0);
        return unread?.Find(volume => chosen && volume.id == currentWordID)
            ?? unread?.FindLast(volume => Progress.GetElitePref(volume.id).IsBegun) ?? unread?.FirstOrDefault();
    }

    /// <summary>The latest volume that has come out and has not been announced yet.</summary>
    public EliteWorld_Data? GetCanNewSubWorld()
    {
        long now = XUtils.GetRealTimeStamp();
        string[] announced = Player.EliteTicketReward.Value.Split('.');
        return GetAllSubWorld()?.FindAll(volume => volume.startTime <= now && !announced.Contains($"{volume.id}")).MaxBy(volume => volume.order);
    }

    /// <summary>Whether a volume has come out in the last days.</summary>
    public bool CanShowNew()
    {
        long now = XUtils.GetRealTimeStamp();
        return currentConfig is { } config && EliteUnlock()
            && config.Words.Exists(volume => now - volume.startTime is >= 0 and var age && age <= config.showTime * 3600L);
    }

    public List<int> AllTitleIDLists() => allTitleList;

    public bool IsReplayCurLevel() => Progress.GetElitePref(currentWordID).levelStatus.ElementAtOrDefault(currentLevelID - 1) == ElitePref.Passed;

    public int GetCurrentLevelStars() => GetCurrentWorld()?.StarsOf(currentLevelID - 1) ?? 1;

    public int GetCurrentStar() => GetCurrentWorld()?.StarsOf(Progress.GetElitePref(currentWordID)) ?? 0;

    public void FinishCurrentLevel() => Progress.SetLevelPass(currentWordID, currentLevelID - 1);

    public void UnlockCurrentLevel() => Progress.SetLevelUnlock(currentWordID, currentLevelID - 1);

    /// <summary>Marks a reward of the current volume as claimed; the first is 0.</summary>
    public void ClaimReward(int tier)
    {
        Progress.SetRewardRewarded(currentWordID, tier);
        CheckRedPoint();
    }

    /// <summary>Reads the current level and its pictures. One that can't be had leaves the level before it in place.</summary>
    public void LoadEliteLevel(Action<bool> callback)
    {
        string name = $"Elite_{currentWordID}_{currentLevelID}.txt";
        if (!Json.TryRead(ResourceManager.LoadAsset<string>(name, persistent: true), out CrossLevelEntity? loaded))
        {
            callback(false);
            return;
        }
        loaded.LoadOnLineImage(complete =>
        {
            if (complete)
                level = loaded;
            callback(complete);
        });
    }

    public CrossLevelEntity? GetCurrentCrossLevel() => level;

    /// <summary>Goes to the board of the current level, or tells the player that it can't be had; then runs <paramref name="over"/>.</summary>
    public void Play(Action? over = null) => UIManager.OpenUIAsync(GameLoadingWindow.Template, OpenType.Replace, (curtain, _) =>
    {
        DataManager.ProcessData._GameMode = GameMode.Elite;
        LoadEliteLevel(loaded =>
        {
            if (loaded)
            {
                MainSceneDirector.Instance!.SwitchUi(GameUI.Game, _ =>
                {
                    UIManager.CloseUIWindow(curtain);
                    over?.Invoke();
                });
                return;
            }
            UIManager.CloseUIWindow(curtain);
            over?.Invoke();
            TimersManager.SetTimer(0.5f, () => UIManager.OpenUIAsync("NetConnectFailDialog.prefab"));
        });
    });

    public void CheckRedPoint() => RewardGiftStateAction?.Invoke(GetAllSubWorld()?.Exists(volume => ClaimableTier(volume) >= 0) ?? false);

    /// <summary>The best reward that waits in a volume, from 0, or -1.</summary>
    public int ClaimableTier(EliteWorld_Data volume)
    {
        var progress = Progress.GetElitePref(volume.id);
        int stars = volume.StarsOf(progress), tier = 2;
        while (tier >= 0 && (stars < Targets[tier] || progress.rewardStatus[tier] != '0'))
            tier--;
        return tier;
    }

    /// <summary>The stars that each reward of a volume asks for.</summary>
    public int[] Targets => currentConfig is { } config ? [config.unlock1, config.unlock2, config.unlock3] : [0, 0, 0];
}
