namespace Tovel.Game;

/// <summary>Names a background, which is then fetched ahead of its use.</summary>
public sealed class BGUpdateConfig() : WebConfig<BGUpdateData>(ServerCode.BGUpdate)
{
    private const string FetchedKey = "TovelBG";

    public override object GetRequest => new { mId = (int)mId, platform = Platform, version = Const.Version };

    public override void OnLoadComplete()
    {
        if (data?.bgName is not { Length: > 0 } name || name == Store.GetText(FetchedKey))
            return;

        WebRequestGetUtility.Instance.GetCacheAssetBundle(PathLevelConst.BundleUrlOf(name), answer =>
        {
            if (answer.Ok)
                Store.SetText(FetchedKey, name);
        });
    }
}

/// <summary>The name of the background.</summary>
public sealed class BGUpdateData
{
    public string bgName = "";
}
