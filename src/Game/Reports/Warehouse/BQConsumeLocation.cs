/*
 * Numbers the places where a player can spend, for BQItemConsum to hold the current one; as
 * classic is 0, it is also what an unset field reads.
 */
namespace Tovel.Game;

/// <summary>The places of spending as the warehouse names them.</summary>
public enum BQConsumeLocation
{
    classic = 0,
    dailycrossword = 1,
    dailycross_tickets = 2,
    dailythemeword = 3,
    oneword = 4,
    elitelevelword = 5,
    elite_tickets = 6,
    trivia = 7,
    themeshop = 8,
    tilelevel = 9,
    tilelevelresurgence = 10,
    EVENT_FiveYear_Sign = 11,
    EVENT_FiveYear_WordLevel = 12,
    EVENT_FiveYear_TileLevel = 13,
    Logicpuzzle_bulb = 14,
    LogicPuzzle_lives = 15,
    LogicPuzzle_Retry = 16,
    TriviaDailyRetryCoin = 17,
    EVENT_SummerExchange_2025 = 18,
    EVENT_FiveYearExchange_2025 = 19,
}
