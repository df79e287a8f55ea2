namespace Tovel.Game;

/// <summary>The entrance to the prize wheel; the feature is closed.</summary>
public sealed class TurntableEnter : BaseEntranceBtn
{
    public Action? EventOnClick { get; set; }

    public void SetVisible(bool onlyLock) => Node.Active = false;

    public void OnClick() => EventOnClick?.Invoke();
}
