namespace Game.Activity;

/// <summary>Counts the flowers for the jigsaw; the event itself is closed.</summary>
public sealed class SpringActivityManager : ISystem
{
    private readonly IntPrefData flowers = new("LocalData.SpringFlower");

    public void AddFlower(int num, string source) => flowers.Value += num;

    public void ForgetAccount() => flowers.Value = 0;

    public static Action<object?>? OnConfigChangeEvent { get; set; }

    public static bool CheckActivityPopup() => false;

    public bool IsThemedPuzzleFlowerAvailable(bool isMainLevel) => false;
}
