/*
 * Fills one recycled row of the card list. ReCreatView shows at once what the player's own record
 * holds, then asks KnowCardIdManager for the picture and texts, which Fill puts in when they
 * arrive. Whether a story is open is kept in that manager by card id, not in the row, so it
 * outlasts the row being given another card. ShowStory ends by measuring the row and reporting its
 * height to the dialog, so bindListener has to come before ReCreatView, or that report reaches
 * nobody.
 */
namespace Tovel.Game;

/// <summary>One card of the feed: its picture and a few words, its likes, and a story that opens at a tap.</summary>
public sealed class KnowledgeCardViewItem : Component
{
    private const float FlySeconds = 2;

    public Node storyPanel = null!, openBtn = null!, newFlagImage = null!, defaultImage = null!, heartImage = null!;
    public Picture photoImage = null!;
    public Label creatTimeText = null!, praiseNumText = null!, titleText = null!, desText_1 = null!, desText_2 = null!;

    private KnowledgeCardDialog? owner;
    private LocalKnowledgeCard _localKnowledgeCard = new();

    private string cardId => _localKnowledgeCard.cardID;

    private static KnowCardIdManager Cards => KnowCardIdManager.getInstance();

    public void bindListener(KnowledgeCardDialog list) => owner = list;

    /// <summary>Shows a card in place of the one that has scrolled out of sight.</summary>
    public void ReCreatView(LocalKnowledgeCard card)
    {
        _localKnowledgeCard = card;
        creatTimeText.Text = XUtils.GetTimeDes(card.creatTime);
        praiseNumText.Text = $"{card.Praise_points}";
        newFlagImage.Active = card.isNew == 0;
        if (card.isNew == 0)
            Cards.addLocalKnowledgeCard(card);
        heartImage.Active = card.isClickHeart == 1;
        defaultImage.Active = true;
        photoImage.Art = null;
        // Emptied before ShowStory, which reads desText_2: the open button stays hidden until this
        // card's own story has been filled in.
        titleText.Text = desText_1.Text = desText_2.Text = "";
        ShowStory();
        Cards.LoadKnowledgeCard(cardId, entity =>
        {
            // The answer may come after the row is gone or shows another card; comparing the
            // record keeps a late picture off the wrong card.
            if (!Gone && entity != null && card == _localKnowledgeCard)
                Fill(entity);
        });
    }

    public void clickLike()
    {
        // The heart's visibility is the state that is toggled: with it hidden and 57 points, a tap
        // gives 58 and isClickHeart 1, and the next tap gives 57 and 0.
        bool likes = !heartImage.Active;
        heartImage.Active = likes;
        _localKnowledgeCard.isClickHeart = likes ? 1 : 0;
        _localKnowledgeCard.Praise_points += likes ? 1 : -1;
        praiseNumText.Text = $"{_localKnowledgeCard.Praise_points}";
        newFlagImage.Active = false;
        PlaySound("tip_appear.wav");
        if (!likes)
            return;
        GameAnalyze.LogblogClick(cardId, "1");
        BoardShortcuts.Load<Template>("Heart_Fly.prefab", template =>
        {
            if (!Gone && template?.Make(heartImage) is { } heart)
                After(FlySeconds, heart.Destroy);
        });
    }

    public void showStoryPanel()
    {
        GameAnalyze.LogblogClick(cardId, "3");
        Cards.addId(KnowCardIdManager.showCard, cardId);
        TurnStory();
    }

    public void hideStoryPanel()
    {
        Cards.removeCardId(KnowCardIdManager.showCard, cardId);
        TurnStory();
    }

    private void TurnStory()
    {
        PlaySound("blog_itemclick.wav");
        newFlagImage.Active = false;
        _localKnowledgeCard.isNew = 1;
        ShowStory();
    }

    private void ShowStory()
    {
        storyPanel.Active = Cards.isOperationKnowCard(KnowCardIdManager.showCard, cardId);
        openBtn.Active = !storyPanel.Active && desText_2.Text != "";
        Measure();
    }

    private void Fill(KnowledgeCardEntity entity)
    {
        defaultImage.Active = entity.Image == null;
        photoImage.Art = entity.Image;
        titleText.Text = entity.CardTheme.ToUpperInvariant();
        desText_1.Text = entity.Description;
        desText_2.Text = entity.Story;
        ShowStory();
    }

    private void Measure()
    {
        // The layout has to be settled first, or the height would still be that of the former
        // contents.
        Layout.Now(Node);
        owner?.Resize(cardId, Node.Height);
    }
}
