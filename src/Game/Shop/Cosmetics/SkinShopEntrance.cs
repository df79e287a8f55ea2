/*
 * Offers the entrance to the skin shop by comparing the player's classic level with opensAtLevel
 * on each OnEnter; reaching it exactly is enough.
 */
namespace Tovel.Game;

/// <summary>The entrance to the skin shop.</summary>
public sealed class SkinShopEntrance : BaseEntranceBtn
{
    public int opensAtLevel;

    public override void OnEnter()
    {
        base.OnEnter();
        ShowFor("SkinShopDialog", Player.ClassicLevel.Value >= opensAtLevel);
    }

    public void Open() => UIManager.OpenUIAsync("SkinShopDialog.prefab");
}
