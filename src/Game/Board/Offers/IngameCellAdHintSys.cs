namespace Tovel.Game;

/// <summary>Would put a badge on a square that offers its letter for a video; that offer is closed.</summary>
public static class IngameCellAdHintSys
{
    public static void TryCreateAdHint(BaseCellManager cellManager, bool checkTime, bool forceCreate) { }

    public static void ResetCheckTime() { }
}
