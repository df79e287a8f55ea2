/*
 * Finds the row of the chosen pet on creation, loads its template and replaces the node's children
 * with the new figure. States stays null until then, and for good if no row or template is found.
 */
using static Tovel.Game.BoardShortcuts;

namespace Tovel.Game;

/// <summary>Shows the player's chosen pet in its node.</summary>
public sealed class PetHolder : Component
{
    public PetStatesManager? States { get; private set; }

    protected override void WhenCreated()
    {
        string id = Player.Pets.Value.currentPetId;
        if (PreLoadManager.GetPreLoadConfig<Pets>("Pets_Pet.asset")?.dataList.Find(row => row.ID == id) is { } pet)
            Load<Template>($"{pet.prefab}.prefab", Show);
    }

    private void Show(Template? pet)
    {
        if (pet == null || Gone)
            return;
        Node.DestroyChildren();
        States = new PetStatesManager(pet.Make<Figure>(Node));
        States.TransTo(PetBase.PetStates.Idle);
    }
}
