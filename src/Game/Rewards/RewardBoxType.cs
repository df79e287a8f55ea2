/*
 * Lists the looks of a reward under fixed numbers, which start at 1 and have gaps, so zero is no
 * member.
 */
namespace Tovel.Game;

/// <summary>How a reward looks.</summary>
public enum RewardBoxType
{
    None = 1,
    SubWorld = 2,
    CupBox = 3,
    SignBox1 = 4,
    SignBox2 = 5,
    Shop1 = 6,
    Shop2 = 7,
    Shop3 = 8,
    Shop4 = 9,
    Shopmore = 10,
    DailyWin = 11,
    OneWord = 12,
    ShopNone = 21,
    FastRace = 22,
    Elite = 23,
    NewDaily = 25,
    ChainGift = 26,
    PassLevelActivity = 27,
    BattlePass = 28,
}
