/*
 * Shows one pet with its texts, and lets it answer taps and selection through a PetStatesManager.
 * setItemData must come before loadUnlockPet, which takes the prefab's name and the lock from it.
 */
namespace Tovel.Game;

/// <summary>A page of the pet showcase.</summary>
public sealed class PetShowItem : ShowcasePage
{
    private static readonly Colour LockedTint = Colour.Parse("#595959");

    public Label petNameView = null!, petDesView = null!, petSiereView = null!;
    public Node petParent = null!;

    private Pets_Data? row;
    private bool locked;
    private PetStatesManager? _petStatesManager;

    public override string id => row?.ID ?? "";

    public override bool islock => locked;

    protected override DecorationType Type => DecorationType.pet;

    public void setItemData(Pets_Data? row, bool islock)
    {
        (this.row, locked) = (row, islock);
        petNameView.Text = row?.name ?? "";
        petDesView.Text = islock ? "? ? ?" : row?.des ?? "";
        petSiereView.Text = row?.SiereName ?? "";
        SetButtonStatus();
    }

    /// <summary>Fetches the pet itself; a locked one stands grey and still.</summary>
    public async Task loadUnlockPet()
    {
        // The page may be gone by the time the load ends, so nothing is built then.
        if (await ResourceManager.LoadAsync<Template>($"{row?.prefab}.prefab") is not { } pet || Gone)
            return;
        petParent.DestroyChildren();
        var figure = pet.Make<Figure>(petParent);
        if (locked)
            (figure.Tint, figure.Frozen) = (LockedTint, true);
        // Null until the figure is loaded, so earlier taps and selections move nothing.
        _petStatesManager = new PetStatesManager(figure);
        _petStatesManager.TransTo(PetBase.PetStates.Idle);
    }

    public override void Select()
    {
        base.Select();
        // The hint plays once, and PetBase then returns the pet to idle.
        if (!locked)
            _petStatesManager?.TransTo(PetBase.PetStates.hint);
    }

    public void ClickPet()
    {
        if (locked)
            return;
        _petStatesManager?.TransTo(PetBase.PetStates.click);
        PlaySound("pet_clickout.wav");
    }
}
