/*
 * Holds pet ids with a number for each, starting with the first pet owned and chosen; AddPet
 * reports its change through OnDataChange.
 */
namespace Tovel.Game;

/// <summary>The pets that the player owns, and the one that comes along.</summary>
public sealed class PetData : BaseSyncHandData
{
    public const string FirstPet = "1000001";

    public string currentPetId = FirstPet;
    public Dictionary<string, int> petItems = new() { [FirstPet] = 1 };
    public bool hasNewPet;

    public void AddPet(string petId)
    {
        hasNewPet = true;
        // A pet already owned keeps its number, though the flag is still raised and the listener
        // still told.
        petItems.TryAdd(petId, 1);
        OnDataChange();
    }

    public override BaseSyncHandData Clone() => new PetData { currentPetId = currentPetId, petItems = new(petItems), hasNewPet = hasNewPet };

    public override bool IsEqual(BaseSyncHandData? other) => other is PetData pets && pets.petItems.Count == petItems.Count;
}
