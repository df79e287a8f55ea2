namespace Tovel.Game;

/// <summary>The kinds of item that a spending names in its row.</summary>
public enum BQConsumeItemType
{
    None = 0,
    hint1 = 1,
    hint2 = 2,
    hint3 = 3,
    hint4 = 4,
    hint5 = 5,
    dailycross_ticket = 6,
    elit_ticket = 7,
}
