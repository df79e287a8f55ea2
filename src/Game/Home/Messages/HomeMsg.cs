/*
 * Numbers the home tab's own messages; they are cast to int and switched on together with those of
 * BaseThemeMsg, so the two ranges must not overlap.
 */
namespace Tovel.Game;

/// <summary>The messages of the home tab alone.</summary>
public enum HomeMsg
{
    Unknown = 10,
    Turntable = 11,
    HintDiscount = 12,
    CupMonthReward = 13,
    ShopIceBreakGift = 14,
    ChainGiftPoster = 15,
    AttReward = 16,
    AttMessage = 17,
    EliteHappinessSelectLv = 18,
    OfferwallReward = 19,
    BattlePassNewSeason = 20,
    FBLogin = 21,
    InternalRecommend = 22,
    SpringChainGift = 23,
    SpringHomeSignCheck = 24,
    TriviaPopupCheck = 25,
    ThreeYearChainGift = 26,
}
