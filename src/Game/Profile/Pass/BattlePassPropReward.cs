/*
 * Lists a box's rewards, the pet as a picture and the others as cells, and hides itself when its
 * time is up. Fill adds cells without removing earlier ones, so it is meant for one call.
 */
using static Tovel.Game.ProfileShortcuts;

namespace Tovel.Game;

/// <summary>The bubble that tells for two seconds what a box holds. Only one is shown at a time.</summary>
public sealed class BattlePassPropReward : Component
{
    private const float TipSeconds = 2;

    public Node Items = null!;
    public Picture petImage = null!;

    private float tipsTime;

    public void Fill(List<InventoryInfo> items)
    {
        var pet = items.Find(item => item.type == InventoryType.Pet);
        petImage.Node.Active = pet != null;
        petImage.Art = PictureOf(PetOf(pet?.subId)?.PreloadingImage);
        foreach (var item in items.Where(item => item != pet))
            ResourceManager.LoadAsset<Template>("BattlePassProp.prefab")!.Make<BattlePassGoodsItem>(Items).Init([item]);
    }

    public void Toggle()
    {
        bool show = !Node.Active;
        // Hides this bubble too, which is why the wanted state is read first.
        Node.Above<UIWindowBase>()!.Node.AllBelow<BattlePassPropReward>().ForEach(tip => tip.Node.Active = false);
        Node.Active = show;
    }

    /// <summary>
    /// Each showing starts with the full time again.
    /// </summary>
    protected override void WhenEnabled() => tipsTime = TipSeconds;

    protected override void WhenStepped(float seconds) => Node.Active = (tipsTime -= seconds) > 0;
}
