/*
 * Keeps one entry for each card id gained through AddKnowledgeCard and counts repeats on that
 * entry. The methods that change cards set needSync on them before calling OnDataChange, so a
 * listener finds the marks in place. ForScreen copies an entry into the shape that the card screen
 * uses.
 */
namespace Tovel.Game;

/// <summary>The knowledge cards that the player has gained.</summary>
public sealed class KnowledgeCardData : PrefObject
{
    public List<KnowledgeCard> allCards = [];

    public KnowledgeCard AddKnowledgeCard(int level, string cardId, int praise)
    {
        // Level, praise and time are taken only when the id is new. Gaining the same id twice
        // leaves one entry with count 2 and the first level.
        var card = allCards.Find(owned => owned.cardID == cardId);
        if (card == null)
        {
            card = new() { cardID = cardId, level = level, praise = praise, creatTime = ServerTime.ToString("g") };
            allCards.Add(card);
        }
        card.count++;
        card.needSync = true;
        OnDataChange();
        return card;
    }

    public void ClearAllNewFlag()
    {
        foreach (var card in allCards.Where(card => card.isNew == 0))
        {
            card.isNew = 1;
            card.needSync = true;
        }
        OnDataChange();
    }

    /// <summary>
    /// The list is new but the card objects are shared: a later count++ shows in both copies, an
    /// added card in only one.
    /// </summary>
    public override PrefObject Clone() => new KnowledgeCardData { allCards = [.. allCards] };

    public override bool IsEqual(PrefObject? other) => other is KnowledgeCardData cards && cards.allCards.Count == allCards.Count;

    public override bool Equals(object? obj) => IsEqual(obj as PrefObject);

    /// <summary>
    /// Equality looks only at the number of cards, so the hash uses the same number and equal
    /// objects hash alike.
    /// </summary>
    public override int GetHashCode() => allCards.Count;
}

/// <summary>A gained card; <see cref="isNew"/> is 0 until it has been seen.</summary>
public sealed class KnowledgeCard
{
    public int level;
    public string cardID = "";
    public string creatTime = "";
    public int praise, isNew, isClickHeart, count;
    public bool needSync;

    public LocalKnowledgeCard ForScreen() => new()
    {
        count = count, cardID = cardID, creatTime = creatTime, Praise_points = praise, isNew = isNew, isClickHeart = isClickHeart,
    };
}

/// <summary>A card as the card screen shows it, and as older versions stored it.</summary>
public sealed class LocalKnowledgeCard
{
    public int count;
    public string cardID = "";
    public string creatTime = "";
    public int Praise_points, isNew, isClickHeart;
}
