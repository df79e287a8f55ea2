namespace Tovel.Game;

/// <summary>What the campaign that brought the player advertised; each name is looked for in the campaign's.</summary>
public enum ChannelSource
{
    None = 0,
    Quiz = 1,
    Logic = 2,
    pendralux = 3,
}
