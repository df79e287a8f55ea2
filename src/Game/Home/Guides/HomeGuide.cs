/*
 * Numbers the home guides; HomeGuideState casts them to and from the int guideType, where 0 means
 * that none is due.
 */
namespace Tovel.Game;

/// <summary>The guides of the home tab.</summary>
public enum HomeGuide
{
    none = 0,
    BlogEnter = 1,
    Bee = 2,
    Flash = 3,
    DailyTheme = 4,
    Title = 5,
    Elite = 6,
    CupRank = 7,
    Trivia = 8,
    Trivia2 = 9,
    PiggyBank = 10,
    OtherTrivia = 11,
    DailyCross = 12,
    NewLevelBox = 13,
    Profile = 14,
    HomeWisdomk = 15,
    BattlePass = 16,
}
