namespace Tovel.Game;

/// <summary>The names of assets by their group and by their label in the catalogue.</summary>
public sealed class AddressAssetsConfig
{
    public Dictionary<string, List<string>> groups = [];
    public Dictionary<string, List<string>> labels = [];
}
