/*
 * Names the places that ask for ads, one enum for each kind, for the rules elsewhere in AdManager
 * to switch on. A new video or interstitial place without a case of its own there passes once the
 * general checks do, while a new banner place is refused. The enums count separately: TrivialDaily
 * is 29 for videos but 19 for interstitials, so a bare number says nothing without its kind.
 */
namespace Tovel.Game;

public sealed partial class AdManager
{
    /// <summary>Where a rewarded video is offered.</summary>
    public enum RewardVideoCallPlace
    {
        None = 0,
        Shop = 1,
        ShopClose = 2,
        CupBox = 3,
        SubWorld = 4,
        Sign = 5,
        OneWord = 6,
        EliteGiftPanel = 7,
        HomeShopBottom = 8,
        EliteEntrance = 9,
        EliteHintVideo = 10,
        DailyThemeHintVideo = 11,
        DailyCrossHintVideo = 12,
        DailyCrossEntrance = 13,
        ClassicPre = 14,
        /// <summary>
        /// The one video place that CanShowRewardVideoOld lets through without a cool-down.
        /// </summary>
        ElitePre = 15,
        DailyThemePre = 16,
        DailyCrossPre = 17,
        IngameRewardVideo = 18,
        ADHint = 19,
        Turntable = 20,
        DailyChallengeEvent = 21,
        HomeMainTop = 22,
        TileLevelIngameItemRewardVideo = 23,
        LevelCompleteRewardVideo = 24,
        ChristmasSign_2024 = 25,
        LogicPuzzleIngameRewardVedio = 26,
        LogicPuzzleGetLives = 27,
        LogicPuzzleRetry = 28,
        TrivialDaily = 29,
        CellHintRewardVedio = 30,
        ActivitySignIn = 31,
        ActivityShell = 32,
    }

    /// <summary>Where an interstitial is shown.</summary>
    public enum InterstitialCallPlace
    {
        None = 0,
        ClassicLevelEnter = 1,
        DailyLevelEnter = 2,
        OneWordEnter = 3,
        BackGame = 4,
        ClassicLevelComplete = 5,
        DailyLevelComplete = 6,
        EliteLevelComplete = 7,
        EliteLevel = 8,
        ClassicBack = 9,
        DailyBack = 10,
        FlashBack = 11,
        EliteBack = 12,
        TriviaFail = 13,
        TriviaGetReward = 14,
        /// <summary>
        /// Has cool-downs of its own in the sheet, one for players who have paid and one for the
        /// rest.
        /// </summary>
        tilelevel = 15,
        IngameRewardVideo_FiveSeconds = 16,
        InGameRewardVideo_WatchMore = 17,
        LogicPuzzle = 18,
        TrivialDaily = 19,
    }

    /// <summary>Where a banner is asked for.</summary>
    public enum BannerCallPlace { None, Home, Classic, DailyCross, DailyTheme, OneWord, Elite, tilelevel }
}
