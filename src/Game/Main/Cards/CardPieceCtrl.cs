namespace Tovel.Game;

/// <summary>A knowledge card in pieces: each level of its package uncovers one, and the last completes it.</summary>
public sealed class CardPieceCtrl : Component
{
    public const float StepSeconds = 0.6f;

    /// <summary>When the template lists none, all below it.</summary>
    public CardPiece[] pieces = [];

    public Label cardThemeText = null!;

    private Picture? finish;

    public CardPieceMode _cardPieceMode { get; private set; }

    /// <summary>The places in <see cref="pieces"/>, as they are won.</summary>
    public List<int> order { get; private set; } = [];

    /// <summary>Null while the template of that cut isn't preloaded.</summary>
    public static CardPieceCtrl? Make(KnowledgeCardEntity card, CardPieceMode mode, Node parent)
    {
        var made = PreLoadManager.GetPreLoad<Template>(PreLoadConst.preload_Prefab, TemplateOf(mode))?.Make<CardPieceCtrl>(parent);
        made?.Init(card, mode);
        return made;
    }

    public static string TemplateOf(CardPieceMode mode) => mode switch
    {
        CardPieceMode.one => "CardPieces_One.prefab",
        CardPieceMode.two_12 or CardPieceMode.two_21 => "CardPieces_Two.prefab",
        CardPieceMode.three_123 or CardPieceMode.three_132 => "CardPieces_Three.prefab",
        CardPieceMode.circle_four_1423 => "CardPieces_CircleFour.prefab",
        >= CardPieceMode.four_1243 and <= CardPieceMode.four_4231 => "CardPieces_Four.prefab",
        >= CardPieceMode.five_14235 and <= CardPieceMode.five_12345 => "CardPieces_Five.prefab",
        >= CardPieceMode.six_163425 and <= CardPieceMode.six_123456 => "CardPieces_Six.prefab",
        _ => "",
    };

    public void Init(KnowledgeCardEntity card, CardPieceMode mode)
    {
        if (pieces.Length == 0)
            pieces = [.. Node.AllBelow<CardPiece>()];
        _cardPieceMode = Fitting(mode, pieces.Length);
        order = GetOrder(_cardPieceMode);
        foreach (var (index, piece) in order.Index())
            pieces[piece].Node.Index = index;
        foreach (var piece in pieces)
            piece.Init(card.Image);
        cardThemeText.Text = card.CardTheme.ToUpperInvariant();
        finish = Node.Find("PieceFinish/Img_Mask/Img_Puzzle")?.Get<Picture>();
        finish?.Art = card.Image;
    }

    /// <summary>Shows the pieces that were won before.</summary>
    public void SetProgress(int gotCount)
    {
        foreach (var (index, piece) in order.Index())
            pieces[piece].Node.Active = index < gotCount;
    }

    /// <summary>Uncovers the piece of that number, counted from 1.</summary>
    public void PlayGotAni(int gotCount, Action? callback)
    {
        if (gotCount > 0 && gotCount <= order.Count)
            pieces[order[gotCount - 1]].PlayAppearAni(callback);
        else
            callback?.Invoke();
    }

    public void PlayFinishAni(Action? callback)
    {
        if (finish == null)
        {
            callback?.Invoke();
            return;
        }
        Node.Get<Animator>()?.Play("finish");
        After(StepSeconds, () => callback?.Invoke());
    }

    /// <summary>A cut into another number of pieces than the template has gives way to the first that fits.</summary>
    private static CardPieceMode Fitting(CardPieceMode mode, int count)
    {
        if (count is < 1 or > 6 || GetOrder(mode).Count == count)
            return mode;
        return count == 1 ? CardPieceMode.one : (CardPieceMode)(count * 100);
    }

    private static List<int> GetOrder(CardPieceMode mode) => mode switch
    {
        CardPieceMode.one => [0],
        _ when Enum.IsDefined(mode) => [.. $"{mode}".Where(char.IsAsciiDigit).Select(digit => digit - '1')],
        _ => [],
    };
}
