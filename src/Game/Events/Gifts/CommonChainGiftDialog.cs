/*
 * Lists the remaining steps of an event's gift chain as cards and keeps count of how many were
 * taken. OnOpen makes a card for each step left; the cards then call back into the window to
 * report, to note a purchase and to open the next one. The count lives in ChristmasSystem, not in
 * the window, so a reopened window carries on from it. The tile version only swaps the tables,
 * counter and reports behind the virtual members.
 */
using Framework;
using static Tovel.Game.MarketingRelativeSystem;

namespace Tovel.Game;

/// <summary>An event's gift chain as a list, of which the top card can be taken. No feature opens it.</summary>
public class CommonChainGiftDialog : UIWindowBase
{
    public Node m_parent = null!;
    public Template card = null!;
    public CountDownTimer m_countdownTimer = null!;

    private readonly List<CommonGiftItem> m_baseItem = [];

    public virtual MarketingRelativeSystem Mode => ChainGift;

    public virtual RewardLocation Source => RewardLocation.ActivityChainedGiftPack;

    protected static ChristmasSystem Events => SystemManager.ChristmasSystem;

    protected virtual IReadOnlyList<CommonChainedGiftPackConfig> Steps => Events.CommonChainedGiftPackConfigs;

    /// <summary>How many have been taken.</summary>
    public virtual int Taken
    {
        get => Events.ChainGiftStep;
        set => Events.ChainGiftStep = value;
    }

    public virtual CommonChainedGiftPackRewardConfig? GiftOf(int id) => ConfigMgr.GetAll<CommonChainedGiftPackRewardConfig>()?.Find(row => row.ID == id);

    /// <summary>
    /// OnOpen sends 1; a card sends 2 for a free claim, 3 when a purchase starts, 4 when it
    /// succeeds and 5 as it leaves. Taken goes along, so moving a call across OpenNextGift changes
    /// the step that is reported.
    /// </summary>
    public virtual void Report(int value) => AOEReport.WordChainedGiftPackEvent(Taken, value);

    public virtual void NotePurchase() => Events.GeneralData.Value.IsPurchasedGift = true;

    public override void OnOpen()
    {
        base.OnOpen();
        Report(1);
        EventDispatcher.AddEventListener(GlobalEvents.RefreshChristmasChainGiftEntrance, RefreshTime);
        RefreshTime();
        // Relies on the steps being listed in order and numbered from 1: with two taken, the first
        // card made is the third, and its Step must be 3 for IsCurrent to hold.
        foreach (var step in Steps.Skip(Taken))
        {
            if (step.RewardGetWay is not (CommonGiftItem.Free or CommonGiftItem.Paid or CommonGiftItem.Timed))
            {
                Log.Error($"The gift chain's step {step.ID} can be had in no known way: {step.RewardGetWay}.");
                // Stops instead of skipping, because later cards could only be reached through
                // this one.
                break;
            }
            var item = card.Make<CommonGiftItem>(m_parent);
            m_baseItem.Add(item);
            item.Init(step, this);
        }
    }

    /// <summary>The next card opens; after the last one the window closes.</summary>
    public void OpenNextGift()
    {
        // Must rise before the search, since IsCurrent compares a card's Step with Taken + 1. The
        // card just taken stays in m_baseItem but no longer matches.
        Taken++;
        if (m_baseItem.Find(item => item.IsCurrent) is { } next)
            next.OpenGiftUI();
        else
            Close();
        EventDispatcher.TriggerEvent(GlobalEvents.RefreshChristmasChainGiftEntrance);
    }

    protected override void WhenDestroyed() => EventDispatcher.RemoveEventListener(GlobalEvents.RefreshChristmasChainGiftEntrance, RefreshTime);

    private void RefreshTime()
    {
        Events.CheckInCountDownTime(Mode, out var end);
        m_countdownTimer.SetTimer(MarketingActivityControl.StampOf(end));
    }
}

/// <summary>The same for the tile game's chain.</summary>
public sealed class CommonTileChainGiftDialog : CommonChainGiftDialog
{
    public override MarketingRelativeSystem Mode => TileGift;

    public override RewardLocation Source => RewardLocation.ActivityTileChainedGiftPack;

    protected override IReadOnlyList<CommonChainedGiftPackConfig> Steps => Events.CommonTileChainedGiftPackConfigs;

    public override int Taken
    {
        get => Events.ChainTileGiftStep;
        set => Events.ChainTileGiftStep = value;
    }

    public override CommonChainedGiftPackRewardConfig? GiftOf(int id) => ConfigMgr.GetAll<CommonTileChainedGiftPackRewardConfig>()?.Find(row => row.ID == id);

    public override void Report(int value) => AOEReport.TileChainedGiftPackEvent(Taken, value);

    public override void NotePurchase() => Events.GeneralData.Value.IsPurchasedTileGift = true;
}
