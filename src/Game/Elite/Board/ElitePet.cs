namespace Tovel.Game;

/// <summary>The pet of the shelf's crosswords.</summary>
public sealed class ElitePet : CrosswordPet
{
    protected override void CountVideo() => DataManager.PlayerData.crossGameADCount.Value++;
}
