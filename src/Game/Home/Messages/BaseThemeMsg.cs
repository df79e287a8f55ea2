namespace Tovel.Game;

/// <summary>The messages that every tab knows. A tab adds its own from 10 upward.</summary>
public enum BaseThemeMsg
{
    none = 0,
    Rate = 1,
    TournamentReward = 2,
    FastRace = 3,
    BusinessGiftPanel = 4,
    EliteNewLevel = 5,
    FBLoginGift = 6,
    PiggyBankDialog = 7,
    TwoRecords = 8,
}
