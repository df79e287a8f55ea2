namespace Tovel.Game;

/// <summary>The race button of the home tab.</summary>
public sealed class FastRaceGameButton : BaseEntranceBtn
{
    public void ShowStarEffect() => Node.Get<Animator>()?.Play("star");

    /// <summary>What a tap does on the win window.</summary>
    public Action? EventOnClick { get; set; }
}
