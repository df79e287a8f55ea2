namespace Tovel.Game;

/// <summary>The race's button on the home tab and the win window. No template has one while the race is closed.</summary>
public sealed class FastRaceGameButton : BaseEntranceBtn
{
    public void ShowStarEffect() => Node.Get<Animator>()?.Play("star");

    /// <summary>What a tap does on the win window.</summary>
    public Action? EventOnClick { get; set; }
}
