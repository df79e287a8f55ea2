namespace Tovel.Game;

/// <summary>The skins of the tile game. Most are won whole, three of them in pieces, each of which replaces a picture at once.</summary>
public static class TileMgr
{
    public const int TileSkinFragmentTotalCount = 20;

    /// <summary>The last grant of fragments, until the reward's report has taken it.</summary>
    public static int BQGetSkinId, BQGetSkinFragmentCount;

    private static List<int> Owned => Player.OwnedTileSkin.Value.SkinList;

    private static Dictionary<string, List<int>> Collected => Player.OwnedTileSkinFragment.Value.SkinFragmentDict;

    /// <summary>Whether the skin is won in pieces.</summary>
    public static bool IsUsingNewSkinLogic(int skinId) =>
        (TileGameSkin)skinId is TileGameSkin.Christmas_2025 or TileGameSkin.Spring_2026 or TileGameSkin.Summer_2026;

    public static bool HasFullNewTileSkin(int skinId) => Owned.Contains(skinId);

    /// <summary>A new skin is worn at once.</summary>
    public static void AddSkin(int skinId)
    {
        if (HasFullNewTileSkin(skinId))
            return;
        Owned.Add(skinId);
        Player.OwnedTileSkin.Value.OnDataChange();
        ChangeSkin(skinId);
    }

    public static void ChangeSkin(int skinId)
    {
        int before = Player.TileSkinId.Value;
        if (skinId == before)
            return;
        BQReport.DecorationsWearInfo((int)InventoryType.TileSkin, before, skinId);
        Player.TileSkinId.Value = skinId;
        EventDispatcher.TriggerEvent(GlobalEvents.ChangeSelectedTileSkin);
    }

    /// <summary>Grants the next pieces; those beyond the last are lost.</summary>
    public static void AddSkinFragment(int skinId, int count)
    {
        int owned = GetOwnedNewTileSkinFragmentIds(skinId).Count;
        if (owned >= TileSkinFragmentTotalCount)
            return;
        for (int i = 1; i <= count; i++)
            AddSkinFragmentByID(skinId, owned + i);
        (BQGetSkinId, BQGetSkinFragmentCount) = (skinId, count);
    }

    /// <summary>False if there is no such piece, or the player has it.</summary>
    public static bool AddSkinFragmentByID(int skinId, int fragmentId)
    {
        if (fragmentId is < 1 or > TileSkinFragmentTotalCount || HasFullNewTileSkin(skinId))
            return false;
        string key = $"{skinId}";
        Collected.TryAdd(key, []);
        var pieces = Collected[key];
        if (pieces.Contains(fragmentId))
            return false;
        pieces.Add(fragmentId);
        if (pieces.Count == TileSkinFragmentTotalCount)
        {
            AddSkin(skinId);
            Collected.Remove(key);
        }
        Player.OwnedTileSkinFragment.Value.OnDataChange();
        return true;
    }

    /// <summary>The numbers of the pieces, in the order won.</summary>
    public static List<int> GetOwnedNewTileSkinFragmentIds(int skinId) => HasFullNewTileSkin(skinId)
        ? [.. Enumerable.Range(1, TileSkinFragmentTotalCount)]
        : [.. Collected.GetValueOrDefault($"{skinId}") ?? []];

    /// <summary>The picture that a piece puts on the tiles of its number.</summary>
    public static Art? GetNewTileSkinSpriteByFragmentId(int skinId, int fragmentId) =>
        fragmentId is >= 1 and <= TileSkinFragmentTotalCount && GetSkinFragmentIconPathByID(skinId, fragmentId) is { } path
            ? ResourceManager.LoadSprite(path) : null;

    /// <summary>Puts the pictures of the owned pieces in place of the board's own; a picture's number is its place in the list.</summary>
    public static void ApplySkinFragmentsToList(int skinId, IList<Art?> itemSprites)
    {
        if (!IsUsingNewSkinLogic(skinId))
            return;
        foreach (int piece in GetOwnedNewTileSkinFragmentIds(skinId).Where(piece => piece < itemSprites.Count))
            itemSprites[piece] = GetNewTileSkinSpriteByFragmentId(skinId, piece) ?? itemSprites[piece];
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

    public static string? GetSkinFragmentIconPath(int subId) => IsUsingNewSkinLogic(subId) ? $"tileskin_{subId}_fragment.png" : null;

    public static string? GetSkinFragmentIconPathByID(int skinId, int fragmentId) =>
        IsUsingNewSkinLogic(skinId) ? $"tileskin_{skinId}_{fragmentId}.png" : null;
}
