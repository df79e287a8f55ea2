/*
 * Draws the pet named by the first item's subId; further items of the step aren't shown.
 */
using static Tovel.Game.ProfileShortcuts;

namespace Tovel.Game;

/// <summary>A step that gives a pet.</summary>
public sealed class BattlePassPetReward : BattlePassBaseReward
{
    public Picture petImage = null!;

    protected override void Show(List<InventoryInfo> items) => petImage.Art = PictureOf(PetOf(items[0].subId)?.PreloadingImage);
}
