using System.Text;

namespace Tovel.Game;

/// <summary>Loads what the knowledge cards show, and remembers whose stories are open, until the card screen is closed.</summary>
public sealed class KnowCardIdManager
{
    /// <summary>The cards whose story is open.</summary>
    public const string showCard = "showCard";

    private static KnowCardIdManager? instance;

    private readonly Dictionary<string, List<string>> ids = new() { [showCard] = [] };
    private readonly List<LocalKnowledgeCard> shownAsNew = [];
    private readonly Dictionary<string, KnowledgeCardEntity> cardCache = [];

    public static KnowCardIdManager getInstance() => instance ??= new();

    public void addId(string operationType, string id)
    {
        if (ids.TryGetValue(operationType, out var list) && !list.Contains(id))
            list.Add(id);
    }

    public bool isOperationKnowCard(string operationType, string id) => ids.GetValueOrDefault(operationType)?.Contains(id) == true;

    public void removeCardId(string operationType, string id) => ids.GetValueOrDefault(operationType)?.Remove(id);

    public void addLocalKnowledgeCard(LocalKnowledgeCard card)
    {
        if (!shownAsNew.Contains(card))
            shownAsNew.Add(card);
    }

    public void resetAllNewFlag() => shownAsNew.ForEach(card => card.isNew = 0);

    public void destory()
    {
        resetAllNewFlag();
        shownAsNew.Clear();
        ids.Clear();
        instance = null;
    }

    /// <summary>Calls back with the card, with or without its picture; or with null when there is none to be had.</summary>
    public void LoadKnowledgeCard(string cardId, Action<KnowledgeCardEntity?>? callback)
    {
        if (cardCache.TryGetValue(cardId, out var known))
        {
            callback?.Invoke(known);
            return;
        }
        // The id came from outside, and becomes the name of a file.
        string file = $"Card_{cardId}.txt";
        if (!SafeFile.IsPlainName(file))
        {
            callback?.Invoke(null);
            return;
        }
        if (Read(CommUtil.LoadCacheCard(file)) is { } cached)
        {
            Complete(cardId, cached, callback);
            return;
        }
        WebRequestGetUtility.Instance.Get($"{PathLevelConst.ServerLevelURL}/Cards/{Uri.EscapeDataString(file)}", answer =>
        {
            var card = answer.Ok ? Read(answer.Text) : null;
            if (card == null)
            {
                Log.Info($"The knowledge card {cardId} can't be had: {answer.Error}");
                callback?.Invoke(null);
                return;
            }
            CommUtil.SaveCacheText(file, Encoding.UTF8.GetBytes(answer.Text));
            Complete(cardId, card, callback);
        });
    }

    private void Complete(string id, KnowledgeCardEntity card, Action<KnowledgeCardEntity?>? callback) => card.LoadImage(_ =>
    {
        cardCache.TryAdd(id, card);
        callback?.Invoke(card);
    });

    private static KnowledgeCardEntity? Read(string? text) => Json.TryRead(text, out KnowledgeCardEntity? card, anyCase: true) ? card : null;
}
