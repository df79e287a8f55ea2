/*
 * Runs one card of the gift chain window, from showing its contents to handing them over and
 * shrinking away. Init fills and locks the card; OpenGiftUI unlocks it once it is in front, called
 * by Init or by the window's OpenNextGift. A click claims a free card at once, while a paid one
 * starts a purchase and waits for the PurchaseSuccessful event. Both paths advance the chain and
 * open a reward window, whose callback removes the card.
 */
using Framework;

namespace Tovel.Game;

/// <summary>A card in the list of an event's gift chain: free, bought, or free on the day after it was first in front.</summary>
public sealed class CommonGiftItem : Component
{
    public const int Free = 1, Paid = 2, Timed = 3;

    private const float LeaveSeconds = 0.5f;

    public Node m_lockObj = null!, m_grayObj = null!, m_yellowObj = null!, m_valueObj = null!;
    public Button m_buyBtn = null!;
    public Label m_priceTMP = null!, m_valueTMP = null!;
    public Animator m_animator = null!;
    public Panel price = null!;
    public GiftSlot[] slots = [];

    private CommonChainedGiftPackConfig m_config = new();
    private CommonChainGiftDialog window = null!;
    private IapProductConfig_Data? m_iap;
    private List<InventoryInfo> items = [];

    /// <summary>
    /// Step counts from 1: with two taken, the card of Step 3 is current. It is worked out at each
    /// read, so it changes as soon as Taken does.
    /// </summary>
    public bool IsCurrent => m_config.Step == window.Taken + 1;

    private static ChristmasSystem Events => SystemManager.ChristmasSystem;

    public void Init(CommonChainedGiftPackConfig step, CommonChainGiftDialog dialog)
    {
        (m_config, window) = (step, dialog);
        // A product id for a paid step, a reward row's id otherwise. The highest payment picks it:
        // 12 passes the bounds 4.99 and 9.99, which gives index 3 of PriceSectionReward.
        int id = PriceTier.Contents(step, Events.ChainGiftMaxBuyValue.Value);
        bool paid = step.RewardGetWay == Paid;
        m_iap = paid ? DataManager.IapData.GetProductDataByID($"{id}") : null;
        // A missing product or reward row ends up as an empty list, which is logged while the card
        // is still shown.
        items = (paid ? m_iap?.Goods() : window.GiftOf(id)?.Items()) ?? [];
        if (items.Count == 0)
            Log.Error($"The gift chain's step {step.ID} has nothing to give: {id}.");

        GiftSlot.Fill(slots, items, "x{0}");
        m_priceTMP.Text = paid ? m_iap?.GetPrice() ?? "" : "Free";
        m_yellowObj.Active = paid;
        m_valueObj.Active = m_iap?.PercentMore is not (null or "" or "0");
        m_valueTMP.Text = $"{m_iap?.PercentMore}% MORE";
        m_lockObj.Active = true;
        price.Hue = "silver";
        if (IsCurrent)
            OpenGiftUI();
    }

    public void OpenGiftUI()
    {
        m_lockObj.Active = false;
        price.Hue = "leaf";
        if (m_config.RewardGetWay != Timed)
            return;
        var wait = Events.NextGiftData;
        // Starts the wait just once and saves it, so opening the window again doesn't push the
        // claim further back.
        if (wait.Value is { IsPassed: false } fresh && fresh.NextTime == DateTime.MinValue)
        {
            (fresh.NextTime, fresh.IsPassed) = (ServerTime.AddDays(1), true);
            wait.Save();
        }
        // Compares dates, not hours: a card first in front on Monday at 22:00 gets Tuesday 22:00
        // as NextTime, yet is ready from Tuesday 00:00.
        bool ready = wait.Value.NextTime.Date <= ServerTime.Date;
        m_buyBtn.Interactive = ready;
        m_grayObj.Active = !ready;
        m_priceTMP.Text = ready ? "Free" : "Claim Tomorrow";
    }

    public void OnClickPurchaseBtn()
    {
        if (!IsCurrent)
        {
            PlaySound("treasureboxunlock.wav");
            m_animator.Play("shake");
        }
        else if (m_config.RewardGetWay != Paid)
        {
            // Timed cards come here too; an early claim is held back by OpenGiftUI, which makes
            // the button not interactive.
            TakeFree();
        }
        else if (m_iap != null)
        {
            window.Report(3);
            PurchaseOverlay.Show();
            AppEngine.SPurchaserManager.BuyProductId(m_iap, window.Source);
        }
    }

    protected override void WhenCreated() => EventDispatcher.AddEventListener<IapProductConfig_Data>(GlobalEvents.PurchaseSuccessful, Bought);

    protected override void WhenDestroyed() => EventDispatcher.RemoveEventListener<IapProductConfig_Data>(GlobalEvents.PurchaseSuccessful, Bought);

    private void TakeFree()
    {
        if (m_config.RewardGetWay == Timed)
        {
            // Cleared before OpenNextGift, since the next card may be timed as well and reads this
            // same record.
            Events.NextGiftData.Value.Clear();
            Events.NextGiftData.Save();
        }
        window.Report(2);
        Show(new CommonRewardData { Tittle = MarketingActivityControl.ActivityRewardTitle, rewardList = items, RewardSource = window.Source }.Grant());
        window.OpenNextGift();
    }

    private void Bought(IapProductConfig_Data product)
    {
        // The event reaches all cards in the list, so both the product and the turn must match. A
        // free card has no m_iap to match.
        if (product.ItemID != m_iap?.ItemID || !IsCurrent)
            return;
        DataManager.ShopData.RemovePendingProduct(product.ProductID);
        window.NotePurchase();
        window.OpenNextGift();
        window.Report(4);
        var reward = PurchaserManager.RewardOf(product, window.Source, items);
        (reward.rewarded, reward.boxType) = (true, (RewardBoxType)product.RewardBox);
        Show(reward);
    }

    private void Show(CommonRewardData reward) => UIManager.OpenUIAsync(CommonRewardDialog.Template, OpenType.Over, _ => Leave(), null, null, reward);

    // The cards below move up as this one shrinks away.
    private void Leave()
    {
        // The reward window opens asynchronously, and OpenNextGift closes this window after the
        // last gift, so the card may be gone when the callback runs.
        if (Gone)
            return;
        window.Report(5);
        // The card has faded out after 0.25 s, while its height takes 0.5 s to shrink; only then
        // is the node destroyed.
        Node.TweenAlpha(0, LeaveSeconds / 2);
        Node.TweenSize(new Vector2(Node.Width, 0), LeaveSeconds).Ease(Curve.InOutSine).Then(Node.Destroy);
    }
}
