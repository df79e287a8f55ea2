/*
 * Serves the main line's crosswords by level number, together with the world, chapter, package and
 * card around them. LoadLevel goes through Answer to Prepare, which reads the world list once,
 * finds the level's place in it, then loads the card, the crossword and its media. Only when all
 * of that succeeds are the four level caches filled, so callers wait for a true answer before they
 * use GetLevel. The other getters fall back on the world list when a level has not been prepared.
 */
using System.Text.Json;

namespace Scripts_Game.Managers;

/// <summary>The main line as crosswords. It is closed to players; a developer opens it with the command "crosswords".</summary>
public sealed class ClassicCrossLevelSystem : ISystem
{
    private const string NoTheme = "COMMON";

    private readonly Dictionary<int, ClassicCrossLevel> classicLevelCache = [];
    private readonly Dictionary<int, ClassicWorldEntity?> classicWorldCache = [];
    private readonly Dictionary<int, ClassicSubWorldEntity?> classicSubworldCache = [];
    private readonly Dictionary<int, ClassicPackage?> classicPackageCache = [];
    private readonly Dictionary<string, KnowledgeCardEntity> cardCache = [];
    /// <summary>
    /// Shared by all calls, so the world files are read once even when several levels are asked for
    /// at the same time. The finished task is kept together with its result, also when that is
    /// null.
    /// </summary>
    private Task<ClassicWorldContainer?>? loading;
    private ClassicWorldContainer? worlds;
    /// <summary>
    /// Level numbers with a ";" on both sides, as in ";12;30;", so that a search for 2 doesn't hit
    /// 12.
    /// </summary>
    private string hardLevelList = ";";

    public bool ClassicCrossEnable
    {
        get => Open.Value;
        set => Open.Value = value;
    }

    public string LevelGroup => "";

    private static BoolPrefData Open => field ??= new("ClassicCrossEnable");

    /// <summary>Answers once; after true, <see cref="GetLevel"/> has the level. After the last one they begin anew.</summary>
    public void LoadLevel(int levelIndex, Action<bool>? callback)
    {
        if (ClassicCrossEnable)
            Answer(levelIndex, callback).Forget();
        else
            callback?.Invoke(false);
    }

    public ClassicCrossLevel? GetLevel(int levelIndex) => classicLevelCache.GetValueOrDefault(levelIndex);

    /// <summary>
    /// Tries the prepared level first, then the world that contains the number, then the first
    /// world whose WorldState is 0. Null until the world list is loaded.
    /// </summary>
    public ClassicWorldEntity? GetWorld(int levelIndex) => classicWorldCache.GetValueOrDefault(levelIndex)
        ?? worlds?.dataList.Find(world => world.ContainLevel(levelIndex)) ?? worlds?.dataList.Find(world => world.WorldState == 0);

    public ClassicSubWorldEntity? GetSubWorld(int levelIndex) => classicSubworldCache.GetValueOrDefault(levelIndex)
        ?? worlds?.dataList.SelectMany(world => world.SubWorldList).FirstOrDefault(chapter => chapter.GetLevelIdDict().ContainsKey(levelIndex));

    /// <summary>
    /// For numbers past the end of the list only the cache can answer, because it is keyed by the
    /// number asked for.
    /// </summary>
    public ClassicPackage? GetPackage(int levelIndex) => classicPackageCache.GetValueOrDefault(levelIndex)
        ?? Packages.FirstOrDefault(package => package.ContainsLevel(levelIndex));

    public bool IsHardLevel(int levelIndex) => hardLevelList.Contains($";{levelIndex};");

    public string GetWorldConfigVersionName() => worlds?.ABTestBISymbel ?? "unknown";

    /// <summary>A card with its picture, or null where either is missing.</summary>
    public async Task<KnowledgeCardEntity?> LoadCard(string id)
    {
        if (string.IsNullOrEmpty(id))
            return null;
        if (!cardCache.TryGetValue(id, out var card))
        {
            if (await Read<KnowledgeCardEntity>($"CrossCard_{id}.txt") is not { } read)
                return null;
            cardCache[id] = card = read;
        }
        // The card stays cached even if its picture fails, so the next call tries only the picture
        // again.
        return await card.LoadLocalImage() ? card : null;
    }

    /// <summary>The cards of all packages that lie behind the player, who gets those that are still missing.</summary>
    public List<LocalKnowledgeCard> GetOwnCards()
    {
        var owned = DataManager.PlayerData.KnowledgeCards.Value;
        // This also changes the player's collection: a missing card is added on the way. The
        // package must end before the current level, so one that ends at 12 counts from level 13
        // on. Without a loaded world list the result is empty.
        return [.. Packages.Where(package => package.EndLevelIndex < Player.ClassicLevel.Value)
            .Select(package => owned.allCards.Find(card => card.cardID == package.CardID)
                ?? owned.AddKnowledgeCard(package.EndLevelIndex, package.CardID, Dice.Next(50, 100)))
            .Select(card => card.ForScreen())];
    }

    private IEnumerable<ClassicPackage> Packages => worlds?.dataList.SelectMany(world => world.SubWorldList).SelectMany(chapter => chapter.Packages) ?? [];

    private async Task Answer(int level, Action<bool>? callback)
    {
        bool loaded = false;
        try
        {
            // If Prepare throws, loaded stays false and the finally block still answers the
            // caller. Only JsonException stops here; other exceptions go on after the callback.
            loaded = classicLevelCache.ContainsKey(level) || await Prepare(level);
        }
        catch (JsonException error)
        {
            Log.Warning($"Crossword {level} of the main line can't be read: {error.Message}");
        }
        finally
        {
            callback?.Invoke(loaded);
        }
    }

    private async Task<bool> Prepare(int level)
    {
        if (await (loading ??= LoadWorlds()) is not { } container)
            return false;
        // Wraps once the next level doesn't exist. With MaxLevel 100 and nothing after it, 99
        // stays 99, 100 becomes 99 % 99 + 1 = 1, and 101 becomes 2.
        int number = container.HasLevel(level + 1) ? level : (level - 1) % (container.MaxLevel - 1) + 1;
        if (!container.GetLevelInfo(number, out var world, out var chapter, out var package) || package == null)
            return false;
        package._CardEntity ??= await LoadCard(package.CardID);
        if (package._CardEntity == null)
            return false;
        var record = await Read<ClassicCrossLevel>($"CrossLevel_{number}.txt");
        // A missing file gives null and fails this test too. Throwing the parser's own exception
        // type lets Answer log both cases in one place.
        if (record is not { IsSound: true })
            throw new JsonException("its answers don't fit into each other.");
        if (string.IsNullOrEmpty(record.Theme))
            record.Theme = NoTheme;
        // Turns the callback into something to await. SetResult throws on a second call, so the
        // loader must answer exactly once.
        var media = new TaskCompletionSource<bool>();
        record.LoadLocalRes(media.SetResult);
        if (!await media.Task)
            return false;
        // Stored under the requested level, not the wrapped number, so that the getters find it by
        // the number the caller knows.
        classicWorldCache[level] = world;
        classicSubworldCache[level] = chapter;
        classicPackageCache[level] = package;
        classicLevelCache[level] = record;
        return true;
    }

    private async Task<ClassicWorldContainer?> LoadWorlds()
    {
        var container = await Read<ClassicWorldContainer>($"{Const.Platform}_CrossWorldConfig_.txt");
        container?.Load();
        // The leading ";" completes the first entry; the last one needs a ";" in the file itself.
        // A missing file leaves just ";", which makes no level hard.
        hardLevelList = ";" + (await ResourceManager.LoadAsync<string>($"{Const.Platform}_CrossHardLevel.txt", false))?.Trim();
        return worlds = container;
    }

    private static async Task<T?> Read<T>(string name) where T : class =>
        await ResourceManager.LoadAsync<string>(name, false) is { } text ? Json.Read<T>(text, anyCase: true) : null;
}
