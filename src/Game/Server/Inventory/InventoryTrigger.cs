namespace Tovel.Game;

/// <summary>How the counters show a change of items.</summary>
public enum InventoryTrigger
{
    none = 0,
    refresh = 1,
    playAni = 2,
}
