namespace Tovel.Game;

/// <summary>The chapters of the older map.</summary>
public sealed class MapConfigContainer : TableSOContainer<int, MapConfigData>;

/// <summary>One of the chapters of the older map.</summary>
public sealed class MapConfigData : TableSOBaseData<int>
{
    public int ID;
    public int WorldIndex;
    public int SubWorldIndex;
    public string WorldName = "";
    public int CellType;
    public string PanColor = "";
    public string LevelColorIn = "";
    public string LevelColorOut = "";
}

/// <summary>The templates of the older catalogue.</summary>
public sealed class PrefabConfigContainer : TableSOContainer<string, PrefabConfigData>;

/// <summary>One of the templates of the older catalogue.</summary>
public sealed class PrefabConfigData : TableSOBaseData<string>
{
    public string AssetKey = "";
    public string AssetName = "";
    public string BundleName = "";
}

/// <summary>The bundles that the older catalogue loads ahead.</summary>
public sealed class PreLoadAssetContainer : TableSOContainer<string, PreLoadAssetData>;

/// <summary>One of the bundles that the older catalogue loads ahead.</summary>
public sealed class PreLoadAssetData : TableSOBaseData<string>
{
    public string BundleName = "";
}

/// <summary>The older rating rules.</summary>
public sealed class RateConfigContainer : TableSOContainer<int, RateConfigData>;

/// <summary>One of the older rating rules.</summary>
public sealed class RateConfigData : TableSOBaseData<int>
{
    public int ID;
    public bool IsShown;
    public int FirstBeginLevel;
    public int SecondBeginLevel;
    public bool IsFilterComment;
    public int RewardCoin;
}
