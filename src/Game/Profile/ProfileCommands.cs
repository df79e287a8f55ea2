/*
 * Lets a developer put on a skin, avatar, frame, pet or title by id, browse the skins, open a
 * sample player card or set back the sign-in. The wear commands share one order: Known checks the
 * row and throws if there is none, then the item is granted, then it is made current. An unknown
 * id therefore stops them before they change any player data.
 */
using Scripts_Game.Managers;
using static Tovel.Game.ProfileShortcuts;

namespace Tovel.Game;

/// <summary>The developer's handles on what the player wears; each grants the thing first.</summary>
public static class ProfileCommands
{
    private static GameSkinSystem Skins => AppEngine.GetSystem<GameSkinSystem>();

    private static HeadSystem Heads => AppEngine.GetSystem<HeadSystem>();

    /// <summary>The next board is built from this skin.</summary>
    [DevCommand("skin")]
    public static string WearSkin(string id)
    {
        var skin = Known(Skins.AllSkins?.Find(row => row.ID == id), "skin", id);
        // ApplySkin does not check ownership, so the grant comes first; GotSkin does nothing for a
        // skin already owned.
        Skins.GotSkin(id, RewardLocation.unknown);
        Skins.ApplySkin(id);
        // Empties the pool, so that nothing kept from the former skin is reused.
        AppEngine.SObjectPoolManager.Clear();
        return skin.DisplayName;
    }

    [DevCommand("avatar")]
    public static string WearAvatar(string id)
    {
        var head = Known(Heads.AllHeads.Find(row => row.ID == id), "avatar", id);
        Heads.GotHead(id, RewardLocation.unknown);
        Heads.ApplyHead(id);
        return head.DisplayName;
    }

    [DevCommand("frame")]
    public static string WearFrame(string id)
    {
        var frame = Known(Heads.AllHeadFrames.Find(row => row.ID == id), "frame", id);
        Heads.GotHeadFrame(id, RewardLocation.unknown);
        Heads.ApplyHeadFrame(id);
        return frame.DisplayName;
    }

    [DevCommand("pet")]
    public static string WearPet(string id)
    {
        var pet = Known(PetOf(id), "pet", id);
        RecordCommands.Give(InventoryType.Pet, 1, id);
        Player.Pets.Value.currentPetId = id;
        // Only a member of the stored object was set, not Value itself, so the change is announced
        // by hand.
        Player.Pets.OnObjDataChanged();
        return pet.name;
    }

    [DevCommand("title")]
    public static string WearTitle(int id)
    {
        var title = Known(TitleData.GetReceiveData(id), "title", id);
        RecordCommands.Give(InventoryType.Title, 1, $"{id}");
        Player.currentTitleId.Value = id;
        EventDispatcher.TriggerEvent(GlobalEvents.RefreshTitleDialog);
        return title.Name;
    }

    /// <summary>Opens the showcase over all skins at this one, as a tap on its cell would.</summary>
    [DevCommand("skins")]
    public static void ShowSkins(string id = "1")
    {
        // Inactive, because the cells serve only as a list for ShowSkinDialog and are not meant to
        // be seen.
        var shelf = new Node("SkinCells") { Active = false };
        Decorations.ClearDecorationLoad();
        foreach (var skin in Skins.AllSkins ?? [])
        {
            var cell = ResourceManager.InstantiateWaitForCompletion("SkinShowItem.prefab", shelf).Get<SkinShowItem>()!;
            cell.Init(skin);
            Decorations.skinItemView.Add(cell);
        }
        Known(Decorations.skinItemView.Find(cell => cell.itemData?.ID == id), "skin", id).ClickItem();
        shelf.Destroy();
    }

    /// <summary>Opens the card of another player, as a rank list would.</summary>
    [DevCommand("card")]
    public static void ShowCard(string name = "Wilhelmina Montgomery", int title = 300025) => UIManager.OpenUIAsync("UserInfoDialog.prefab", null,
        new UserInfoDialog.UserInfo { userName = name, headUrl = "head_7", headFrameId = "9", titleId = title, level = 1240, trophy = 23450, signDays = 365 });

    /// <summary>Opens the sign-in again, after so many sign-ins; the next visit of the home screen offers it.</summary>
    [DevCommand("sign-ins")]
    public static void SetSignIns(int times)
    {
        // Sets both counters and forgets the last date, so an unlocked sign-in can be taken again
        // today. With 9, Round is 9 / 7 + 1 = 2 and the next gift is number 10, the third of week
        // two.
        var sign = AppEngine.GetSystem<PlayerSignSystem>();
        sign.SetSignTimesForTest(times);
        sign.ResetLastSignDateForTest();
    }

    private static T Known<T>(T? row, string kind, object id) where T : class => row ?? throw new ArgumentException($"There is no {kind} {id}.");
}
