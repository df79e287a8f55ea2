namespace Tovel.Game;

/// <summary>A promotion as a server may offer it.</summary>
public sealed class RepGiftData
{
    public int FPL, PN, PL, PT, GiftId, Type, Time;
    public string? Belong, StoreId;
    public RepGiftProduct? Config;
}

/// <summary>The goods of a promotion.</summary>
public sealed class RepGiftProduct
{
    public string? Id, More;
    public int Coin, Hint1, Hint2, Hint3;
}

/// <summary>A sign-in gift as a server may offer it.</summary>
public sealed class RepDailySignGiftData
{
    public int Id, Rid;
    public Dictionary<string, int>? Config;
}
