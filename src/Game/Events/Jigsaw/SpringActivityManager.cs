namespace Game.Activity;

/// <summary>Counts the flowers for the jigsaw; the event itself is closed.</summary>
public sealed class SpringActivityManager : ISystem
{
    private readonly IntPrefData flowers = new("LocalData.SpringFlower");

    public SpringActivityManager() => InventoryData.Keepers[InventoryType.SpringFlower] =
        InventoryData.Keepers[InventoryType.SummerFlower] = (change, _) => AddFlower(change.count, "");

    public void AddFlower(int num, string source) => flowers.Value += num;

    public override void ForgetAccount() => flowers.Value = 0;

    public static Action<object?>? OnConfigChangeEvent { get; set; }

    public static bool CheckActivityPopup() => false;

    public bool IsThemedPuzzleFlowerAvailable(bool isMainLevel) => false;
}
