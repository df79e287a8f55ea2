using Framework;

namespace Tovel.Game;

/// <summary>The boards that have a gift chain of their own.</summary>
public enum SnakeChainGiftType { Normal, Tile, Brix3d }

/// <summary>
/// An event's chain of gifts, some free and some bought, of which only the first can be taken. Its arguments are the chain's kind and its links.
/// </summary>
public sealed partial class SnakeChainGiftPanel : EventWindow
{
    private const float MoveSeconds = 1;

    /// <summary>The links on show, the first in front.</summary>
    public SnakeChainItem[] cards = [];

    /// <summary>Each joins a link to the one after it.</summary>
    public Node[] chainTrackList = [];

    public CountDownTimer CountDown = null!;
    public Node normalChainTitle = null!, tileChainTitle = null!;

    private Vector2[] chainPosList = [];
    private int _buyIndex;

    public SnakeChainGiftType ChainGiftType { get; private set; }

    public List<ThreeYearChainGiftConfig> ChainDataList { get; private set; } = [];

    public Queue<SnakeChainItem> ItemQueue { get; private set; } = [];

    private int Taken => GetRewardIndex(ChainGiftType);

    public override void OnOpen()
    {
        base.OnOpen();
        (ChainGiftType, ChainDataList) = (Arg<SnakeChainGiftType>(0), Arg<List<ThreeYearChainGiftConfig>>(1) ?? []);
        normalChainTitle.Active = ChainGiftType == SnakeChainGiftType.Normal;
        tileChainTitle.Active = ChainGiftType == SnakeChainGiftType.Tile;
        CountDown.SetTimer(MarketingActivityControl.EndTimeStamp, "Ends in: {0}", () => UIManager.CloseUIWindow(this));
        _buyIndex = PriceTier.Of(SystemManager.ChristmasSystem.FixPurchasePower());

        chainPosList = [.. cards.Select(card => card.Node.Offset)];
        ItemQueue = new(cards);
        foreach (var (place, card) in cards.Index())
            Deal(card, place);
        ShowTracks();
        cards[0].SetEnable(true);
        Report(1);
    }

    public override void CloseByBackPress()
    {
        if (ResponseClick)
            Report(2);
        base.CloseByBackPress();
    }

    public void Report(int value, int stage = 0) =>
        ReportMgr.EventFunnelEvent($"{MarketingActivityControl.SnakeChain_Report_Prefix}_{ChainGiftType}", value, stage);

    /// <summary>The first link has been taken: it makes room, and the others move up.</summary>
    public void MoveQueueObjects()
    {
        if (Taken >= ChainDataList.Count)
        {
            CloseByBackPress();
            EventDispatcher.TriggerEvent(GlobalEvents.OnSnakeChainOver);
            return;
        }
        var last = ItemQueue.Dequeue();
        ItemQueue.Enqueue(last);
        last.Node.Offset = chainPosList[^1];
        Deal(last, cards.Length - 1);
        ShowTracks();
        foreach (var (place, card) in ItemQueue.Index())
            card.Node.TweenOffset(chainPosList[place], MoveSeconds);
        After(MoveSeconds, () => ItemQueue.Peek().SetEnable(true));
    }

    private void Deal(SnakeChainItem card, int place)
    {
        int step = Taken + place;
        card.Node.Active = step < ChainDataList.Count;
        if (card.Node.Active)
            card.SetData(ChainDataList[step], _buyIndex, this);
    }

    private void ShowTracks()
    {
        foreach (var (track, card) in chainTrackList.Zip(ItemQueue.Skip(1)))
            track.Active = card.Node.Active;
    }
}
