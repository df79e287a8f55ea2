using Scripts_Game.Managers;
using static Tovel.Game.ProfileShortcuts;

namespace Tovel.Game;

/// <summary>What the player owns, wears and has not looked at yet, asked in the same way for every kind of decoration.</summary>
public static class Wardrobe
{
    public static bool Owns(DecorationType type, string id) => type switch
    {
        DecorationType.skin => AppEngine.GetSystem<GameSkinSystem>().IsSkinOwned(id),
        DecorationType.pet => Player.Pets.Value.petItems.ContainsKey(id),
        DecorationType.head => id == HeadSystem.FBHeadID || AppEngine.GetSystem<HeadSystem>().IsHeadOwned(id),
        DecorationType.frame => AppEngine.GetSystem<HeadSystem>().IsHeadFrameOwned(id),
        _ => int.TryParse(id, out int title) && TitleData.titleDic.ContainsKey(title),
    };

    /// <summary>The id of what is worn; "0" for no title.</summary>
    public static string Worn(DecorationType type) => type switch
    {
        DecorationType.skin => Player.CurSkinID.Value,
        DecorationType.pet => Player.Pets.Value.currentPetId,
        DecorationType.head => Player.CurHeadID.Value,
        DecorationType.frame => Player.CurHeadFrameID.Value,
        _ => $"{Player.currentTitleId.Value}",
    };

    /// <summary>The caller makes sure that the player owns it. All that shows it hears of the change.</summary>
    public static void Wear(DecorationType type, string id)
    {
        PlaySound("EquipPet.ogg");
        GameAnalyze.CollectionChange(type.ToString(), Worn(type), id);
        switch (type)
        {
            case DecorationType.skin:
                AppEngine.GetSystem<GameSkinSystem>().ApplySkin(id);
                // No square of the old skin may be used again.
                AppEngine.SObjectPoolManager.Clear();
                break;
            case DecorationType.pet:
                Player.Pets.UpdateValue(pets =>
                {
                    GameAnalyze.LogChangeFriend(pets.currentPetId, id);
                    pets.currentPetId = id;
                    return pets;
                });
                break;
            case DecorationType.head:
                AppEngine.GetSystem<HeadSystem>().ApplyHead(id);
                break;
            case DecorationType.frame:
                AppEngine.GetSystem<HeadSystem>().ApplyHeadFrame(id);
                break;
            case DecorationType.title:
                Player.currentTitleId.Value = int.Parse(id);
                break;
        }
        LookAt(type, id);
    }

    public static bool IsNew(DecorationType type, string id) => type switch
    {
        DecorationType.skin => Decorations.SkinNewList.Contains(id),
        DecorationType.pet => int.TryParse(id, out int pet) && TitleData.PetNewList.Contains(pet),
        DecorationType.head => Decorations.HeadNewList.Contains(id),
        DecorationType.frame => Decorations.FrameNewList.Contains(id),
        _ => int.TryParse(id, out int title) && TitleData.TitleNewList.Contains(title),
    };

    /// <summary>Takes the mark off what the player looks at. One look at a title is enough for all titles.</summary>
    public static void LookAt(DecorationType type, string id)
    {
        if (IsNew(type, id))
        {
            if (type == DecorationType.pet)
                TitleData.SaveNewPet(int.Parse(id), false);
            else if (type == DecorationType.title)
                TitleData.ClearNewTitleList();
            else
                Decorations.UpdateNews(type, id);
        }
        Announce(type);
    }

    /// <summary>The event after which the entries of a kind look at their marks again.</summary>
    public static string RefreshEvent(DecorationType type) => type switch
    {
        DecorationType.skin => GlobalEvents.RefreshSkinDialog,
        DecorationType.pet => GlobalEvents.RefreshPetsDialog,
        DecorationType.head => GlobalEvents.RefreshHeadDialog,
        DecorationType.frame => GlobalEvents.RefreshFrameDialog,
        _ => GlobalEvents.RefreshTitleDialog,
    };

    private static void Announce(DecorationType type) => EventDispatcher.TriggerEvent(RefreshEvent(type));
}
