using Scripts_Game.Managers;

namespace Tovel.Game;

/// <summary>What the running game remembers between its screens. Nothing of it is stored.</summary>
public sealed class ProcessData : IData
{
    // The kinds of collectionType.
    public const string skin = "1", head = "2", headFrame = "3";

    // The start of the app.
    public bool firstLaunchApp, firstGoToGameScene, cancelFirstGoToGameScene;
    public bool isRestore;
    public bool afFinish;
    public string tempFBInfo = "";

    // What is being played.
    public GameMode _GameMode;
    public string? newDailyData;
    public string? levelId;
    public bool voiceMicPressDown, useLightBall;

    // Guides.
    public bool firstOpenKnowledge = true;
    public bool showTittleEffect = true;
    public bool showDailyGuide, showEliteSystem, showTitleGuide, inFirstGuide, showGuideLinkQues, showGuidePicWord;
    public BaseWord? CanShowRateRewardWord;
    public bool CanShowRateRewardStep2;
    public int welcomeGuideStep, firstWordPuzzleGuideStep, hardTipGuideStep, TriviaGuid;

    // What the home screen is to show on the player's return.
    public int backHomeCount, enterRankCount;
    public int oldRank = -1;
    public bool NotShowWorldUnlock;
    public bool playBtnAni, subworldAni, wisdomAni, claimHomeBox;
    public int wisdomNumber;
    public bool DailyBackHome, DailyCrossWin, DailyThemeWin, SpringCrossWin;
    public int BackGiftBox;
    public DateTime lastInvited;

    // Videos and other ads.
    public bool IgnoreBackInterstitial;
    public RewardLocation advideosource = RewardLocation.closeShopAD;
    public int ClassicDayWatchVideoCount, ClassicWatchVideoTimes, ClassicDayCloseVideoCount;
    public int EliteDayWatchVideoCount, EliteWatchVideoTimes, EliteDayCloseVideoCount;
    public int DailyDayWatchVideoCount, DailyWatchVideoTimes, DailyDayCloseVideoCount;

    // What is being claimed or bought, for the reports.
    public string emailId = "";
    public string chainGiftBuyId = "0";
    public string collectionId = "0", collectionType = "0";

    // The elite crosswords' shelf.
    public readonly List<int> mageBookNotNew = [];
    private readonly Dictionary<int, string> eliteDialogData = [];
    private readonly Dictionary<int, int> eliteStar = [];

    /// <summary>The name under which the current mode is reported.</summary>
    public string GameType =>
        _GameMode == GameMode.Classic && AppEngine.SSystemManager.GetSystem<ClassicCrossLevelSystem>().ClassicCrossEnable
            ? "ClassicCross"
            : _GameMode.ToString();

    public void Initilize()
    {
        isRestore = true;
        TimersManager.SetTimer(3, () => isRestore = false);
    }

    public string GetEliteOldAnimStatus(int id) => eliteDialogData.GetValueOrDefault(id, "");

    public void SetEliteOldAnimStatus(int id, string data) => eliteDialogData[id] = data;

    public int GetEliteOldStar(int id) => eliteStar.GetValueOrDefault(id, -1);

    public void SetEliteOldStar(int id, int data) => eliteStar[id] = data;

    public void ResetSkinShopData() => collectionId = collectionType = "0";
}
