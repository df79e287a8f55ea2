namespace Tovel.Game;

/// <summary>How a card is cut up. The hundreds count the pieces; the digits of the name are the order in which they are won.</summary>
public enum CardPieceMode
{
    none = 0,
    one = 1,
    two_12 = 200,
    two_21 = 201,
    three_123 = 300,
    three_132 = 301,
    four_1243 = 400,
    circle_four_1423 = 401,
    four_1324 = 402,
    four_1432 = 403,
    four_4231 = 404,
    five_14235 = 500,
    five_12435 = 501,
    five_12534 = 502,
    five_12543 = 503,
    five_12345 = 504,
    six_163425 = 600,
    six_123654 = 601,
    six_123456 = 602,
}
