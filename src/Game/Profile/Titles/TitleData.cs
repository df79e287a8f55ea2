using System.Text.Json;
using static Tovel.Game.ProfileShortcuts;

namespace Tovel.Game;

/// <summary>The titles that the player owns, kept on the device and told to the server, and the "new" marks of titles and pets.</summary>
public static partial class TitleData
{
    public const int FirstTitle = 102001;

    private const string TitlesKey = "titleDicKey", TimesKey = "titleTimeKey", NewTitlesKey = "titleNewKey", NewPetsKey = "petNewKey";

    // Each is read when it is first used, so that an early grant cannot overwrite what is stored.
    /// <summary>In the order in which they were won, which the rules of series go by.</summary>
    public static OrderedDictionary<int, Title_Data> titleDic => field ??= new(Read<Dictionary<int, Title_Data>>(TitlesKey, nameof(titleDic)));

    /// <summary>When each limited title ends, in Unix seconds.</summary>
    public static Dictionary<int, int> title_time => field ??= Read<Dictionary<int, int>>(TimesKey, nameof(title_time));

    public static List<int> TitleNewList => field ??= Read<List<int>>(NewTitlesKey, nameof(TitleNewList));

    public static List<int> PetNewList => field ??= Read<List<int>>(NewPetsKey, nameof(PetNewList));

    public static Title? data => PreLoadManager.GetPreLoadConfig<Title>("Title_Title.asset");

    public static Dictionary<int, Title_Data> config => (field ??= data?.dataList.DistinctBy(row => row.id).ToDictionary(row => row.id)) ?? [];

    public static Title_Data? GetReceiveData(int id) => config.GetValueOrDefault(id);

    /// <summary>Every player owns the first title, and a beginner wears it.</summary>
    public static void InitData()
    {
        if (!Player.GuideTitle.Value && Player.ClassicLevel.Value <= 1)
        {
            Player.currentTitleId.Value = FirstTitle;
            EventDispatcher.TriggerEvent(GlobalEvents.RefreshTitleDialog);
        }
        if (GetReceiveData(FirstTitle) is { } first)
            titleDic[FirstTitle] = first;
    }

    /// <summary>The first owned title of the same series that outranks this one.</summary>
    public static Title_Data? SeriesType(int id) => GetReceiveData(id) is { theme: not "" } row
        ? titleDic.Values.FirstOrDefault(owned => owned.theme == row.theme && owned.id > id)
        : null;

    /// <summary>The first owned title of an upgradable series, if it is below this one; else 0, and -1 for an unknown title.</summary>
    public static int SeriesMinTitle(int id)
    {
        if (GetReceiveData(id) is not { } row)
            return -1;
        return row.next != -1 && titleDic.Values.FirstOrDefault(owned => owned.theme == row.theme) is { } first && first.id < id ? first.id : 0;
    }

    /// <summary>Grants the titles of all worlds that the player has reached. A letter tells of those that had been missed.</summary>
    public static void GetMissingTitle()
    {
        int world = Levels.GetCurClassicWorld()?.ID ?? 0;
        var missing = (PreLoadManager.GetPreLoadConfig<BigWorldReward>("BigWorldReward_Sheet1.asset")?.dataList ?? [])
            .FindAll(row => int.Parse(row.ID) <= world && row.TitleID > 0 && !titleDic.ContainsKey(row.TitleID));
        missing.ForEach(row => UploadConfig(row.TitleID, null));
        if (missing.Exists(row => int.Parse(row.ID) < world))
            AppEngine.GetSystem<EmailSystem>().EmailNotice("Update: New Titles For Each World!", "Your new titles are ready to wear.");
    }

    /// <summary>Retires the new titles that are outranked already.</summary>
    public static void RefreshNewTitle()
    {
        foreach (int id in TitleNewList.FindAll(id => SeriesType(id) != null))
        {
            SaveNewTitle(id, false);
            DeleteTitle(id, null);
        }
    }

    /// <summary>Of two neighbours in an upgradable series, keeps the higher.</summary>
    public static void NeatenTitleData()
    {
        List<int> outranked = [];
        Title_Data? tracked = null;
        foreach (var title in titleDic.Values)
        {
            if (tracked != null && tracked.theme == title.theme)
                outranked.Add(Math.Min(tracked.id, title.id));
            if (title.next != -1)
                tracked = title;
        }
        foreach (int id in outranked.Distinct())
            DeleteTitle(id, null);
    }

    public static void SaveNewTitle(int id, bool add)
    {
        if (add)
            TitleNewList.Add(id);
        else
            TitleNewList.Remove(id);
        SaveMarks(TitleNewList, NewTitlesKey, RedDotConst.Title);
    }

    public static void ClearNewTitleList()
    {
        TitleNewList.Clear();
        SaveMarks(TitleNewList, NewTitlesKey, RedDotConst.Title);
    }

    public static void SaveNewPet(int id, bool add)
    {
        if (!add)
            PetNewList.Remove(id);
        else if (id > 0 && !PetNewList.Contains(id))
            PetNewList.Add(id);
        SaveMarks(PetNewList, NewPetsKey, RedDotConst.Pet);
    }

    public static void SaveTitleData()
    {
        Store.SetText(TitlesKey, Json.Write(new Dictionary<int, Title_Data>(titleDic)));
        Store.SetText(TimesKey, Json.Write(title_time));
    }

    /// <summary>Titles and marks belong to the account, so another account must not find them on the device.</summary>
    public static void ForgetAccount()
    {
        titleDic.Clear();
        title_time.Clear();
        SaveTitleData();
        ClearNewTitleList();
        PetNewList.Clear();
        SaveMarks(PetNewList, NewPetsKey, RedDotConst.Pet);
    }

    private static void SaveMarks(List<int> ids, string key, string badge)
    {
        Badges.SetInvoke(badge, ids.Count);
        Store.SetText(key, Json.Write(ids));
    }

    private static T Read<T>(string key, string name) where T : new()
    {
        try
        {
            return Store.GetText(key) is { Length: > 0 } text ? Json.Read<T>(text) ?? new() : new();
        }
        catch (JsonException error)
        {
            Store.SetText(key, Json.Write(new T()));
            CrashReporter.LogException(new InvalidDataException($"[TitleData] {name} JSON corrupted, resetting. Error: {error.Message}"));
            return new();
        }
    }
}
