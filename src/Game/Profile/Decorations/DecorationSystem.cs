/*
 * Holds the ids of skins, avatars and frames not yet looked at, saves them on the device's
 * preferences, and feeds the badge counts. InitSystem loads the lists; Grant and UpdateNews change
 * them, and each change is saved and counted through a Marks record. Pets and titles go to
 * TitleData instead, by way of the two keepers set in the constructor. The tile lists are filled
 * by DecorationPanels and hold only what its grids show.
 */
using static Tovel.Game.ProfileShortcuts;

namespace Tovel.Game;

/// <summary>Keeps the "new" marks of skins, avatars and frames, and the entries that the showcases page through.</summary>
public sealed class DecorationSystem : ISystem
{
    /// <summary>
    /// The marks are stored under these keys, so renaming one would lose the marks already saved.
    /// </summary>
    public const string skinNewKey = "skinNewKey", headNewKey = "headNewKey", frameNewKey = "frameNewKey";

    // The tiles of the open grids, in their order.
    public readonly List<SkinShowItem> skinItemView = [];
    public readonly List<PetItemView> PetItemView = [];
    public readonly List<HeadShowItem> headItemView = [];
    public readonly List<FrameShowItem> frameItemView = [];
    public readonly List<TitlesViewItem> titleItemView = [];

    public List<string> SkinNewList { get; private set; } = [];
    public List<string> HeadNewList { get; private set; } = [];
    public List<string> FrameNewList { get; private set; } = [];

    public DecorationSystem()
    {
        InventoryData.Keepers[InventoryType.Pet] = (pet, _) => TitleData.SaveNewPet(pet.IntSubID, true);
        InventoryData.Keepers[InventoryType.Title] = TakeTitle;
    }

    public override void OnAccountChanged()
    {
        TitleData.InitData();
        TitleData.GetWebTitle();
    }

    public override void InitSystem()
    {
        SkinNewList = PrefUtil.GetObject<List<string>>(skinNewKey, []);
        HeadNewList = PrefUtil.GetObject<List<string>>(headNewKey, []);
        FrameNewList = PrefUtil.GetObject<List<string>>(frameNewKey, []);
        base.InitSystem();
    }

    /// <summary>Toggles the mark of a skin, avatar or frame; <see cref="TitleData"/> keeps those of pets and titles.</summary>
    public void UpdateNews(DecorationType type, string id)
    {
        if (MarksOf(type) is not { } marks)
            return;
        // Calling this twice with one id undoes the first call. Callers therefore check first:
        // Grant adds only an id that is missing, and Wardrobe.LookAt removes only one that is
        // there.
        if (!marks.Ids.Remove(id))
            marks.Ids.Add(id);
        marks.Save();
    }

    /// <summary>Sets the counts of all five badges.</summary>
    public void CountNews()
    {
        Badges.SetInvoke(RedDotConst.Title, TitleData.TitleNewList.Count);
        Badges.SetInvoke(RedDotConst.Pet, TitleData.PetNewList.Count);
        Badges.SetInvoke(RedDotConst.Head, HeadNewList.Count);
        Badges.SetInvoke(RedDotConst.Frame, FrameNewList.Count);
        Badges.SetInvoke(RedDotConst.Skin, SkinNewList.Count);
    }

    /// <summary>Grants a skin, avatar or frame that the player lacks, and marks it new.</summary>
    public void Grant(DecorationType type, InventoryType item, string id, RewardLocation rewardLocation)
    {
        DataManager.Inventory.RewardInventory("", item, id, 1, rewardLocation, InventoryTrigger.none);
        // Without the check, granting a thing that is already marked would take its mark away. For
        // pets and titles MarksOf is null, the comparison is false, and nothing is marked.
        if (MarksOf(type)?.Ids.Contains(id) == false)
            UpdateNews(type, id);
    }

    /// <summary>The marks belong to the account that won the things.</summary>
    public override void ForgetAccount()
    {
        TitleData.ForgetAccount();
        // OfType drops the nulls of pets and titles, whose marks TitleData forgets. Saving the
        // emptied lists matters, since InitSystem would otherwise load the former account's marks
        // again.
        foreach (var marks in Enum.GetValues<DecorationType>().Select(MarksOf).OfType<Marks>())
        {
            marks.Ids.Clear();
            marks.Save();
        }
    }

    public void ClearDecorationLoad()
    {
        // Only the lists are emptied; the tiles themselves belong to their grids and are destroyed
        // there.
        titleItemView.Clear();
        PetItemView.Clear();
        skinItemView.Clear();
        headItemView.Clear();
        frameItemView.Clear();
    }

    private static void TakeTitle(InventoryInfo title, GetRewardData report)
    {
        var id = title.IntSubID;
        if (id <= 0)
            return;
        TitleData.UploadConfig(id, null);
        report.get_title_id = $"{id}";
        // Both ends count: 300023 and 300026 each move the title task on by 1, while 300027 is
        // taken without it.
        if (id is >= 300023 and <= 300026)
            EventDispatcher.TriggerEvent(GlobalEvents.TaskProgressUpdated, TaskSystem.Task.TaskType.Title, 1);
    }

    /// <summary>
    /// Made anew at each call because InitSystem replaces the lists; a record kept from before
    /// would change and save the old one.
    /// </summary>
    private Marks? MarksOf(DecorationType type) => type switch
    {
        DecorationType.skin => new(SkinNewList, skinNewKey, RedDotConst.Skin),
        DecorationType.head => new(HeadNewList, headNewKey, RedDotConst.Head),
        DecorationType.frame => new(FrameNewList, frameNewKey, RedDotConst.Frame),
        _ => null,
    };

    private sealed record Marks(List<string> Ids, string Key, string Badge)
    {
        public void Save()
        {
            // The badge and the stored list are updated together, so the count shown matches what
            // the next start will load.
            Badges.SetInvoke(Badge, Ids.Count);
            PrefUtil.SetObject(Key, Ids);
        }
    }
}
