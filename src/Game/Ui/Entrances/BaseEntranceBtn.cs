namespace Tovel.Game;

/// <summary>A button that opens a feature, and decides by itself whether it is there.</summary>
public class BaseEntranceBtn : BaseHomeUI
{
    /// <summary>Its place in its column.</summary>
    public int Weight;

    public enum EntryState
    {
        NotOpen = 0,
        NotConditions = 1,
        Lock = 2,
        Opening = 3,
    }

    public BaseEntranceCtrl? parentCtrl { get; private set; }

    public EntryState m_curSatte { get; set; }

    public virtual bool IsValid() => true;

    public virtual bool IsVisible() => Node.Active;

    public virtual void SetParentCtrl(BaseEntranceCtrl ctrl) => parentCtrl = ctrl;

    public virtual void Refresh()
    {
    }

    public void UpdateInParent() => parentCtrl?.UpdateChildren();

    /// <summary>An entrance to a window that this version lacks stays hidden.</summary>
    protected void ShowFor(string window, bool offered = true) => Node.Active = offered && !UIManager.IsLater(window);
}
