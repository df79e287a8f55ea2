namespace Tovel.Game;

/// <summary>The tile skins that the player owns, in the order won.</summary>
public sealed class OwnedTileSkinData : BaseSyncHandData
{
    public List<int> SkinList = [1];
}

/// <summary>The fragments of tile skins that are not whole yet, by the skin's id.</summary>
public sealed class OwnedTileSkinFragmentData : BaseSyncHandData
{
    public Dictionary<string, List<int>> SkinFragmentDict = [];
}
