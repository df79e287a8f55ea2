namespace Tovel.Game;

/// <summary>The skins of the tile game, won whole or fragment by fragment.</summary>
public static class TileMgr
{
    private const int FragmentsOfASkin = 20;

    /// <summary>The last grant of fragments, until the reward's report has taken it.</summary>
    public static int BQGetSkinId, BQGetSkinFragmentCount;

    /// <summary>A new skin is worn at once.</summary>
    public static void AddSkin(int skinId)
    {
        var owned = Player.OwnedTileSkin.Value;
        if (owned.SkinList.Contains(skinId))
            return;
        owned.SkinList.Add(skinId);
        owned.OnDataChange();
        Player.TileSkinId.Value = skinId;
    }

    public static void AddSkinFragment(int skinId, int count)
    {
        if (Player.OwnedTileSkin.Value.SkinList.Contains(skinId))
            return;
        var collection = Player.OwnedTileSkinFragment.Value;
        var key = skinId.ToString();
        collection.SkinFragmentDict.TryAdd(key, []);
        var fragments = collection.SkinFragmentDict[key];
        fragments.AddRange([.. Enumerable.Range(1, FragmentsOfASkin).Except(fragments).Take(count)]);
        if (fragments.Count >= FragmentsOfASkin)
        {
            AddSkin(skinId);
            collection.SkinFragmentDict.Remove(key);
        }
        collection.OnDataChange();
        (BQGetSkinId, BQGetSkinFragmentCount) = (skinId, count);
    }

    public static string GetSkinIconPath(int subId) => subId switch
    {
        3 => "TileSkinSpring.png",
        4 => "TileSkinSummer.png",
        6 => "TileSkinChristmas_2024.png",
        7 => "TileSkinSummer_2025.png",
        8 => "TileSkinAnniv5th.png",
        _ => "TileSkin.png",
    };

    public static string? GetSkinFragmentIconPath(int subId) => subId is 10 or 12 or 13 ? $"tileskin_{subId}_fragment.png" : null;
}
