namespace Tovel.Game;

/// <summary>Keeps its feature's place in the order of start; the feature is closed.</summary>
public sealed class PurchaserManager : IModule
{
    public static void GetReward(IapProductConfig_Data IapItem) { }

    public static void ShowRewardWindow(IapProductConfig_Data IapItem, Action? callback) => callback?.Invoke();
}
