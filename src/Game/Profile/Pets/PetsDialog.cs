/*
 * Fills a window with one cell for each of the player's pets that the pet sheet knows, then hands
 * the same cells to Decorations, from which ShowPetDialog makes its pages. Opening only starts the
 * load; ShowPets builds the cells when the template arrives. RefreshPetsDialog events and each
 * enabling refresh whatever cells exist by then.
 */
using static Tovel.Game.ProfileShortcuts;

namespace Tovel.Game;

/// <summary>The player's pets, behind the one at home.</summary>
public sealed class PetsDialog : UIWindowBase
{
    public Node petContent = null!;

    private readonly List<PetItemView> _petItemViews = [];

    public override void OnOpen()
    {
        base.OnOpen();
        GameAnalyze.LogTovelFriendsUI();
        ResourceManager.LoadAsync<Template>("PetsItem.prefab", ShowPets).Forget();
    }

    public override void OnClose()
    {
        base.OnClose();
        Decorations.ClearDecorationLoad();
    }

    public void refreshDialog() => _petItemViews.ForEach(pet => pet.RefreshStatus());

    protected override void WhenEnabled()
    {
        EventDispatcher.AddEventListener(GlobalEvents.RefreshPetsDialog, refreshDialog);
        // The showcase hides this window while the player chooses.
        refreshDialog();
    }

    protected override void WhenDisabled() => EventDispatcher.RemoveEventListener(GlobalEvents.RefreshPetsDialog, refreshDialog);

    private void ShowPets(Template? template)
    {
        // The window may be gone by the time the load ends.
        if (template == null || Gone)
            return;
        // PetOf gives null for an id without a row, and OfType drops it.
        foreach (var pet in Player.Pets.Value.petItems.Keys.Select(PetOf).OfType<Pets_Data>())
        {
            var cell = template.Make<PetItemView>(petContent);
            cell.setPetData(pet);
            _petItemViews.Add(cell);
        }
        // The showcase pages through what is listed there.
        Decorations.PetItemView.Clear();
        Decorations.PetItemView.AddRange(_petItemViews);
    }
}
