namespace Bag;

/// <summary>An item as older versions stored it, under the full name of its class; read once, to move it into the record.</summary>
public class BaseItem
{
    public int Count;
}

public class BaseHint : BaseItem
{
    public bool IsUnlocked;
}

public sealed class Coin : BaseItem;

public sealed class Hint1 : BaseHint;

public sealed class Hint2 : BaseHint;

public sealed class Hint3 : BaseHint;

public sealed class Hint4 : BaseHint;

public sealed class PetItem : BaseItem
{
    public string currentPetId = PetData.FirstPet;
    public Dictionary<string, int> petItems = new() { [PetData.FirstPet] = 1 };
    public bool hasNewPet;
}

public sealed class KnowledgeCardItem : BaseItem
{
    public Dictionary<string, LocalKnowledgeCard> LocalKnowledgeCards = [];
}
