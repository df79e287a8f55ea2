/*
 * Makes a page for each pet cell that PetsDialog left in Decorations, in that order, and names the
 * pet passed as argument as the first id.
 */
using static Tovel.Game.ProfileShortcuts;

namespace Tovel.Game;

/// <summary>Shows each pet.</summary>
public sealed class ShowPetDialog : Showcase
{
    /// <summary>
    /// Empty when no pet was passed.
    /// </summary>
    public string selectPetId => Arg<Pets_Data>(0)?.ID ?? "";

    protected override string PageTemplate => "PetShowItem.prefab";

    protected override string? FirstId => selectPetId;

    public override void OnOpen()
    {
        base.OnOpen();
        GameAnalyze.LogFriendTouch();
    }

    protected override void MakePages(Template template)
    {
        foreach (var cell in Decorations.PetItemView)
        {
            var page = Add<PetShowItem>(template);
            page.setItemData(cell.petsData, false);
            page.loadUnlockPet().Forget();
        }
    }
}
