/*
 * Asks for the shop's test group, sending the stored one along, and after a load passes the result
 * to ShopSystem before abCallback, which runs only online.
 */
namespace Tovel.Game;

/// <summary>The test group of the shop.</summary>
public sealed class ShopABConfig() : WebConfig<TestABGroup>(ServerCode.ShopAB)
{
    public Action? abCallback;

    public override object GetRequest =>
        new MoreRequestParamVersion((int)mId, Platform, DataVersion, Store.GetText(PrefKeys.ShopAB, ShopSystem.NoGroup));

    public override void OnLoadComplete()
    {
        AppEngine.SSystemManager.GetSystem<ShopSystem>()?.SetABConfig();
        if (online)
            abCallback?.Invoke();
    }
}
