namespace Tovel.Game;

/// <summary>Data with one row for each layer of players.</summary>
public class WebConfigLayerData<T> where T : BaseConfigLayerData
{
    public List<T>? layerData;
    public List<string>? layerIDs;

    protected T? _curLayerData;

    /// <summary>The row picked last.</summary>
    public T? CurLayerData => _curLayerData;

    /// <summary>The row whose pattern fits the player best, if any fits.</summary>
    public virtual T? GetLayerData()
    {
        if (layerData == null)
            return null;
        layerIDs ??= layerData.ConvertAll(row => row.layerID);
        if (layerIDs.Count == 0)
            return null;

        var id = UserLayerSystem.GetMostSimilarId(layerIDs);
        if (_curLayerData?.layerID == id)
            return _curLayerData;

        Log(id);
        return _curLayerData = layerData.Find(row => row.layerID == id);
    }

    /// <summary>Called when the player's layer has changed.</summary>
    protected virtual void Log(string curLayerID)
    {
    }
}

/// <summary>A row for the players that its pattern fits.</summary>
public class BaseConfigLayerData
{
    public string layerID = "";
}

/// <summary>A record whose data is nothing but its layers.</summary>
public abstract class WebByLayerConfig<T>(ServerCode id) : WebConfig<WebConfigLayerData<T>>(id) where T : BaseConfigLayerData;

/// <summary>The same, by test group.</summary>
public abstract class WebABByLayerConfig<T>(ServerCode id) : WebABConfig<WebConfigLayerData<T>>(id) where T : BaseConfigLayerData;
