/*
 * Shows the first-purchase gift while the business system allows it, checking on each entry and
 * after each successful purchase until OnLeave.
 */
namespace Tovel.Game;

/// <summary>The entrance to the gift for a first purchase.</summary>
public sealed class GiftIceBreakIcon : BaseEntranceBtn
{
    public const string Window = "ShopIceBreakingDialog.prefab";

    public override void OnEnter()
    {
        base.OnEnter();
        ApplyRule();
        EventDispatcher.RemoveEventListener<IapProductConfig_Data>(GlobalEvents.PurchaseSuccessful, Purchased);
        EventDispatcher.AddEventListener<IapProductConfig_Data>(GlobalEvents.PurchaseSuccessful, Purchased);
    }

    public override void OnLeave()
    {
        base.OnLeave();
        EventDispatcher.RemoveEventListener<IapProductConfig_Data>(GlobalEvents.PurchaseSuccessful, Purchased);
    }

    public void OnClick() => UIManager.OpenUIAsync(Window);

    /// <summary>
    /// Whatever product was bought, the rule is simply asked again.
    /// </summary>
    private void Purchased(IapProductConfig_Data product) => ApplyRule();

    private void ApplyRule()
    {
        // GiftLimitIcon reads this node's visibility and stays hidden while it is active.
        ShowFor(Window, AppEngine.GetSystem<BusinessSystem>().GiftIceBreakEnable());
        UpdateInParent();
    }
}
