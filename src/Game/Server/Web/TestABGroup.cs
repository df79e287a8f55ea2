namespace Tovel.Game;

/// <summary>A group's letter.</summary>
public sealed class TestABGroup
{
    public string group = "";
}
