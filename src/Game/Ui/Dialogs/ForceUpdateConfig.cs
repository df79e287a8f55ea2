namespace Tovel.Game;

/// <summary>Lets the server turn away a version of the game that is too old.</summary>
public sealed class ForceUpdateConfig() : WebConfig<ForceUpdateData>(ServerCode.ForceUpdate)
{
    private const string SeenVersionKey = "ForceUpdateKey";

    public override object GetRequest => new { mId = (int)mId, platform = Platform, version = Const.Version };

    public override void OnLoadComplete()
    {
        if (Store.GetText(SeenVersionKey) != Const.Version)
            ForgetDemandOnOlderVersion();
        else if (data is { upgrade: true })
            UIManager.OpenUIAsync("ForceUpdateDialog.prefab", OpenType.Replace);
    }

    private void ForgetDemandOnOlderVersion()
    {
        Store.SetText(SeenVersionKey, Const.Version);
        if (data is not { upgrade: true } demand)
            return;

        // Stored without a version, so that the server's next answer is taken whatever its number.
        demand.upgrade = false;
        SaveLocalData(Json.Write(demand));
    }
}

/// <summary>Whether the player must update.</summary>
public sealed class ForceUpdateData
{
    public bool upgrade;
}
