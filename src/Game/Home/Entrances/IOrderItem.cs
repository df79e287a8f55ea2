namespace Tovel.Game;

/// <summary>An item of a list in which the unlocked ones stand first.</summary>
public interface IOrderItem
{
    int OrderId { get; }

    /// <summary>The node that is moved.</summary>
    Node Host { get; }

    Action? UnlockCallback { get; set; }

    bool Unlocked();
}
