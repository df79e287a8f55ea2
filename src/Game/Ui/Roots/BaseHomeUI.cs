namespace Tovel.Game;

/// <summary>An element of the home screen. The home root drives the whole tree of them through five steps.</summary>
public class BaseHomeUI : Component
{
    public List<BaseHomeUI?> childHomeUIs = [];

    public HomeRoot root { get; private set; } = null!;

    public bool IsInited { get; private set; }

    public virtual void Init(HomeRoot root)
    {
        this.root = root;
        foreach (var child in childHomeUIs)
            child?.Init(root);
        IsInited = true;
    }

    /// <summary>The home screen is shown.</summary>
    public virtual void OnShow() => childHomeUIs.ForEach(child => child?.OnShow());

    /// <summary>The home screen is hidden.</summary>
    public virtual void OnHidden() => childHomeUIs.ForEach(child => child?.OnHidden());

    /// <summary>The element's tab comes to the front, or is shown again. May come twice without a leave between.</summary>
    public virtual void OnEnter() => childHomeUIs.ForEach(child => child?.OnEnter());

    /// <summary>Another tab comes to the front.</summary>
    public virtual void OnLeave() => childHomeUIs.ForEach(child => child?.OnLeave());

    /// <summary>The first element of a class below this one, depth first.</summary>
    public T? GetHomeUi<T>() where T : BaseHomeUI => FirstIn<T>(childHomeUIs);

    internal static T? FirstIn<T>(IEnumerable<BaseHomeUI?> elements) where T : BaseHomeUI =>
        elements.Select(element => element as T ?? element?.GetHomeUi<T>()).FirstOrDefault(found => found != null);
}
