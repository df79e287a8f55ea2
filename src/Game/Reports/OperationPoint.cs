namespace Tovel.Game;

/// <summary>Counts what the player passes and spends.</summary>
public static class OperationPoint
{
    public static void PassLevel() { }

    public static void PropertyConsume(int coin, int hint1, int hint2, int hint3, int hint4) { }
}
