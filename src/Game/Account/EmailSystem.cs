namespace Tovel.Game;

/// <summary>Keeps its feature's place in the order of start; the feature is closed.</summary>
public sealed class EmailSystem : ISystem
{
    public Action<bool>? newStateChangeAction { get; set; }

    public bool HasNewEmail() => false;

    public void RequestEmailInfo() { }

    public void SetEmailRedPoint(Node point) => point.Active = HasNewEmail();
}
