namespace Tovel.Game;

/// <summary>The test group of the shop.</summary>
public sealed class ShopABConfig() : WebConfig<TestABGroup>(ServerCode.ShopAB)
{
    public Action? abCallback;

    public override object GetRequest => new { mId = (int)mId, platform = Platform, version = DataVersion, group = Store.GetText(PrefKeys.ShopAB) };

    public override void OnLoadComplete()
    {
        AppEngine.SSystemManager.GetSystem<ShopSystem>()?.SetABConfig();
        if (online)
            abCallback?.Invoke();
    }
}

/// <summary>A group's letter.</summary>
public sealed class TestABGroup
{
    public string group = "";
}
