namespace Tovel.Game;

/// <summary>Holds sheets, templates, pictures and texts in named groups, so that play never waits for them.</summary>
public static class PreLoadManager
{
    private static readonly Table<Template> _preloadGameObject = new();
    private static readonly Table<BaseSheet> _preloadScriptableObject = new();
    private static readonly Table<Art> _preloadSprite = new();
    private static readonly Table<string> _preloadTextAsset = new();

    public static AddressAssetsConfig config { get; private set; } = new();

    /// <summary>Loads sheets into a new group; a group that exists is left as it is.</summary>
    public static void PreLoadScriptableObject(string preloadName, IEnumerable<string> preloadList, Action? callback = null) =>
        _preloadScriptableObject.Create(preloadName, preloadList, callback);

    /// <summary>Adds the templates that the group still lacks.</summary>
    public static void PreLoadGameObject(string preloadName, IEnumerable<string> preloadList, Action? callback = null) =>
        _preloadGameObject.Extend(preloadName, preloadList, callback);

    public static void PreLoadSprite(string preloadName, IEnumerable<string> preloadList, Action? callback = null) =>
        _preloadSprite.Create(preloadName, preloadList, callback);

    public static void PreLoadTextAsset(string preloadName, IEnumerable<string> preloadList, Action? callback = null) =>
        _preloadTextAsset.Create(preloadName, preloadList, callback);

    /// <summary>Null when the group or the name is missing, or the asset is no T.</summary>
    public static T? GetPreLoad<T>(string preLoadName, string assetName) where T : class =>
        _preloadScriptableObject.Find(preLoadName, assetName) as T
        ?? _preloadGameObject.Find(preLoadName, assetName) as T
        ?? _preloadSprite.Find(preLoadName, assetName) as T
        ?? _preloadTextAsset.Find(preLoadName, assetName) as T;

    public static T? GetPreLoadConfig<T>(string assetName) where T : BaseSheet => GetPreLoad<T>(PreLoadConst.preload_Asset, assetName);

    public static T? GetPreLoadTxt<T>(string assetName) where T : class => GetPreLoad<T>(PreLoadConst.preload_Txt, assetName);

    public static Art? GetPreloadSprite(string preLoadName, string assetName) => _preloadSprite.Find(preLoadName, assetName);

    public static bool HasPreLoad(string assetName) =>
        _preloadGameObject.Has(assetName) || _preloadScriptableObject.Has(assetName)
        || _preloadSprite.Has(assetName) || _preloadTextAsset.Has(assetName);

    /// <summary>Gives back a group of templates, of pictures or, for <see cref="BaseSheet"/>, of sheets.</summary>
    public static void ReleaseGameObject<T>(string preLoadName)
    {
        if (typeof(T) == typeof(Template))
            _preloadGameObject.Release(preLoadName);
        else if (typeof(T) == typeof(Art))
            _preloadSprite.Release(preLoadName);
        else if (typeof(T) == typeof(BaseSheet))
            _preloadScriptableObject.Release(preLoadName);
    }

    public static void LoadAddressConfig(Action? callback = null) => ResourceManager.LoadAsync<string>("addressAssetsConfig.txt", text =>
    {
        config = Json.TryRead(text, out AddressAssetsConfig? read) ? read : new();
        callback?.Invoke();
    }).Forget();

    /// <summary>The groups of one kind of asset. A name that could not be loaded is held without an asset.</summary>
    private sealed class Table<T> where T : class
    {
        private readonly Dictionary<string, Dictionary<string, T?>> groups = [];

        public T? Find(string group, string name) => groups.GetValueOrDefault(group)?.GetValueOrDefault(name);

        public bool Has(string name) => groups.Values.Any(group => group.ContainsKey(name));

        public void Create(string group, IEnumerable<string> names, Action? callback) =>
            Extend(group, groups.ContainsKey(group) ? [] : names, callback);

        public void Extend(string group, IEnumerable<string> names, Action? callback)
        {
            var missing = names.Distinct().Where(name => groups.GetValueOrDefault(group)?.ContainsKey(name) != true).ToList();
            if (missing.Count == 0)
            {
                callback?.Invoke();
                return;
            }

            ResourceManager.Preload<T>(missing, loaded =>
            {
                groups.TryAdd(group, []);
                foreach (var (name, asset) in loaded)
                    groups[group][name] = asset;
                callback?.Invoke();
            });
        }

        public void Release(string group)
        {
            if (!groups.Remove(group, out var assets))
                return;
            foreach (var name in assets.Keys)
                Catalog.Release(name);
        }
    }
}
