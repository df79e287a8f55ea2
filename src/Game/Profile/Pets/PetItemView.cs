/*
 * Shows a pet's name and figure from the row given to setPetData, and hands that row to the
 * showcase when opened.
 */
using static Tovel.Game.ProfileShortcuts;

namespace Tovel.Game;

/// <summary>The small tile of a pet.</summary>
public sealed class PetItemView : DecorationCell
{
    /// <summary>Moves as the pet itself does.</summary>
    public Figure petImage = null!;
    public Label petName = null!;

    public Pets_Data? petsData { get; private set; }

    protected override DecorationType Type => DecorationType.pet;

    /// <summary>
    /// Empty until a row is set.
    /// </summary>
    protected override string Id => petsData?.ID ?? "";

    public void setPetData(Pets_Data row)
    {
        // Stored before RefreshStatus, as Id is read from it.
        petsData = row;
        petName.Text = row.name;
        petImage.Art = PictureOf(row.PreloadingImage);
        RefreshStatus();
    }

    public void openPetDialog() => OpenShowcase("ShowPetDialog.prefab", petsData);
}
