/*
 * Loads assets by address and remembers which ones the current screen holds. A load that is not
 * persistent looks in resDic, then joins a running load in loading, and only then starts
 * FetchForScreen, which writes its result to resDic. ReleaseAll gives back what resDic holds and
 * empties it. Persistent loads go straight to Fetch and synchronous ones to Catalog.Load, so
 * ReleaseAll knows nothing of them.
 */
namespace Tovel.Game;

/// <summary>The gate to the catalogue; what a screen loaded without <c>persistent</c> is given back when the screen is left.</summary>
public static class ResourceManager
{
    public const string MainScene = "MainScene.prefab";

    /// <summary>
    /// A null value marks a load that failed, so the screen's later loads get null at once, until
    /// ReleaseAll clears it.
    /// </summary>
    private static readonly Dictionary<string, object?> resDic = [];
    private static readonly Dictionary<string, Task<object?>> loading = [];

    public static bool IsExists(string key) => Catalog.Exists(key);

    public static async Task<T?> LoadAsync<T>(string assetAddress, bool persistent = false) where T : class
    {
        // A persistent load takes a reference of its own, which no change of screen gives back.
        if (persistent)
            return await Fetch<T>(assetAddress);
        // The type must match the first load: an address held as Art gives null when asked for as
        // a Template.
        if (resDic.TryGetValue(assetAddress, out var held))
            return held as T;
        if (!loading.TryGetValue(assetAddress, out var load))
        {
            load = FetchForScreen<T>(assetAddress);
            // A load that is already complete has run its own Remove, so adding it now would leave
            // an entry that nothing takes out.
            if (!load.IsCompleted)
                loading[assetAddress] = load;
        }
        return await load as T;
    }

    public static async Task<T?> LoadAsync<T>(string assetAddress, Action<T?>? callback, bool persistent = false) where T : class
    {
        var asset = await LoadAsync<T>(assetAddress, persistent);
        Log.Guard(() => callback?.Invoke(asset));
        return asset;
    }

    public static T? LoadAsset<T>(string assetAddress, bool persistent = false) where T : class => Catalog.Load<T>(assetAddress);

    public static Art? LoadSprite(string assetAddress, bool persistent = false) => LoadAsset<Art>(assetAddress);

    public static Node InstantiateWaitForCompletion(string key, Node? parent = null) =>
        (LoadAsset<Template>(key) ?? throw new FileNotFoundException($"There is no template {key}.")).Make(parent);

    /// <summary>Loads a group for good, and calls back once with all of it; what failed to load is null there.</summary>
    public static void Preload<T>(IEnumerable<string> resList, Action<Dictionary<string, T?>>? callBack) where T : class
    {
        LoadAll().Forget();

        async Task LoadAll()
        {
            // Distinct is needed because ToDictionary throws on a repeated key. This line starts
            // all the loads; the loop below only collects their results.
            var loads = resList.Distinct().ToDictionary(address => address, address => LoadAsync<T>(address, persistent: true));
            var infos = new Dictionary<string, T?>();
            foreach (var (address, load) in loads)
                infos[address] = await load;
            callBack?.Invoke(infos);
        }
    }

    public static void ReleaseAll()
    {
        foreach (var (address, asset) in resDic)
        {
            // A failed load is stored as null and has no asset to give back.
            if (asset != null)
                Catalog.Release(address);
        }
        resDic.Clear();
    }

    public static void LoadMainScene(Action? callback = null) => LoadAsync<Template>(MainScene, scene =>
    {
        if (scene == null)
            throw new FileNotFoundException("The main scene cannot be loaded.");
        // The new scene is made and switched on before the node "Init" is destroyed, and the
        // callback runs when both are done.
        scene.Make().Active = true;
        Stage.Find("Init")?.Destroy();
        callback?.Invoke();
    }).Forget();

    private static async Task<object?> FetchForScreen<T>(string address) where T : class
    {
        var asset = await Fetch<T>(address);
        // Fetch turns failures into null, so this is reached after a failed load too, and the next
        // request does not wait on a finished task.
        loading.Remove(address);
        return resDic[address] = asset;
    }

    /// <summary>
    /// Gives null both for a missing asset and for an exception, after logging it, so callers must
    /// check the result and need no catch.
    /// </summary>
    private static async Task<T?> Fetch<T>(string address) where T : class
    {
        try
        {
            if (await Catalog.LoadAsync<T>(address) is { } asset)
                return asset;
            var missing = new FileNotFoundException($"There is no {typeof(T).Name} named \"{address}\".");
            Log.Warning(missing.Message);
            CrashReporter.Log(missing.Message);
            CrashReporter.LogException(missing);
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
        return null;
    }
}
