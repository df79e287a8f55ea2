namespace Tovel.Game;

/// <summary>The name and number of a window.</summary>
public class UIBase : Component
{
    private string? m_UIName;

    /// <summary>Tells the open windows of one template apart.</summary>
    public int UIID { get; private set; } = -1;

    public string UIName
    {
        get => m_UIName ??= Node.Name;
        set => m_UIName = value;
    }

    public string UIEventKey => UIName + UIID;

    public void Init(int id)
    {
        UIID = id;
        OnUiCreate();
    }

    public void DestroyUi() => OnUiDestroy();

    /// <summary>Runs once, when the manager has made the window.</summary>
    public virtual void OnUiCreate() { }

    /// <summary>Runs right before the manager destroys the window.</summary>
    public virtual void OnUiDestroy() { }
}
