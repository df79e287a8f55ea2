namespace Tovel.Game;

/// <summary>Keeps its feature's place in the order of start; the feature is closed.</summary>
public sealed class NewDailySystem : ISystem
{
    public string stampStr { get; set; } = "";
}
