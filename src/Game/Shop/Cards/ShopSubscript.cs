namespace Tovel.Game;

/// <summary>The badge at the corner of a product.</summary>
public sealed class ShopSubscript : Component
{
    /// <summary>Plays the clip of two digits: the badge, counted from 0 for none, and 1 when the pack holds an extra.</summary>
    public void Show(IapProductConfig_Data row) =>
        Node.Get<Animator>()?.Play($"{row.Subscript + 1}{(row.PercentMore is "" or "0" ? 0 : 1)}");
}
