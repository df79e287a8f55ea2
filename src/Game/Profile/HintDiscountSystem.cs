namespace Scripts_Game.Managers;

/// <summary>Keeps its feature's place in the order of start; the feature is closed.</summary>
public sealed class HintDiscountSystem : ISystem
{
    public bool IsUnlock => false;

    public bool HasNew => false;

    public bool isInDuration => false;

    public int Hint => 0;

    public int HintPrice => 0;

    public event Action<int> OnTimeUpdate { add { } remove { } }
}
