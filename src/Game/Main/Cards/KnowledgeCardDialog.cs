namespace Tovel.Game;

/// <summary>
/// The knowledge cards that the player has gained, the latest first. There are none while the crossword line is closed;
/// a developer hands some over as the first argument.
/// </summary>
public sealed class KnowledgeCardDialog : UIWindowBase
{
    private const string Template = "KnowledgeCardDialog.prefab";
    private const float RowGap = 36;

    public Label _fansText = null!;
    public Node nothingDes = null!, TipsContent = null!, FansContent = null!, loading = null!;
    public RecyclingList list = null!;

    /// <summary>The height of a card whose story is closed.</summary>
    public float cardHeight;

    private readonly Dictionary<string, float> heights = [];
    private List<LocalKnowledgeCard> cards = [];
    private bool outgrown;

    /// <summary>The reward that the box tells of; none is settled yet.</summary>
    public string rewardId { get; set; } = "";

    /// <summary>A developer's aid: opens the screen with the first so many cards.</summary>
    [DevCommand("cards")]
    public static void ShowSome(int count = 6)
    {
        var owned = DataManager.PlayerData.KnowledgeCards.Value;
        var some = Enumerable.Range(1, count).Select(id => $"{id}").Select((id, index) =>
            (owned.allCards.Find(card => card.cardID == id) ?? owned.AddKnowledgeCard(5 * (index + 1), id, Dice.Next(50, 100))).ForScreen());
        UIManager.OpenUIAsync(Template, null, some.ToList());
    }

    public override void OnOpen()
    {
        base.OnOpen();
        GameAnalyze.LogblogClick("NULL", "4");
        cards = [.. Enumerable.Reverse(Arg<List<LocalKnowledgeCard>>(0) ?? Levels.GetOwnCards())];
        nothingDes.Active = cards.Count == 0;
        Arrange();
        CheckGuide();

        var process = DataManager.ProcessData;
        loading.Active = process.firstOpenKnowledge;
        if (!process.firstOpenKnowledge)
            return;
        process.firstOpenKnowledge = false;
        After(1, () => loading.Active = false);
    }

    public void ClickFans() => ShowTip("CardFansTips.prefab", FansContent, null);

    public void ClickBox() => ShowTip("tips.prefab", TipsContent, tip => tip.Get<TipsItemView>()!.SetData(rewardId));

    public void CloseKnowledgeCard()
    {
        if (!ResponseClick)
            return;
        KnowCardIdManager.getInstance().destory();
        DataManager.PlayerData.KnowledgeCards.Value.ClearAllNewFlag();
        Close();
    }

    public void SetWebText(int current, int max) => _fansText.Text = max is 0 or -1 ? "MAX" : $"{current}/{max}";

    /// <summary>A card is now so high; those below it move once all of this frame are known.</summary>
    public void Resize(string cardId, float height)
    {
        if (Math.Abs(HeightOf(cardId) - height) < 1)
            return;
        heights[cardId] = height;
        outgrown = true;
    }

    protected override void WhenSteppedLate()
    {
        if (!outgrown)
            return;
        outgrown = false;
        Arrange();
    }

    private float HeightOf(string cardId) => heights.GetValueOrDefault(cardId, cardHeight);

    private void Arrange() => list.Show(cards.Count, (row, index) =>
    {
        var card = row.Get<KnowledgeCardViewItem>()!;
        card.bindListener(this);
        card.ReCreatView(cards[index]);
    }, index => HeightOf(cards[index].cardID) + RowGap);

    private void CheckGuide()
    {
        if (!Player.GuideBlogEnter.Value || Player.GuideBlogCard.Value)
            return;
        ClickFans();
        Player.GuideBlogCard.Value = true;
    }

    private void ShowTip(string name, Node place, Action<Node>? fill)
    {
        PlaySound("tip_appear.wav");
        BoardShortcuts.Load<Template>(name, template =>
        {
            if (Gone || template == null)
                return;
            place.DestroyChildren();
            var tip = template.Make(place);
            fill?.Invoke(tip);
        });
    }
}
