/*
 * Names the place of a spend, with unknown as ConsumeInventory's default.
 */
namespace Tovel.Game;

/// <summary>Where items are spent.</summary>
public enum ConsumeLocation
{
    unknown = 0,
    TriviaResurgence = 1,
    SkinShop = 2,
    TriviaDailyRetryCoin = 3,
    EVENT_SignIn_Summer2025 = 4,
}
