namespace Tovel.Game;

/// <summary>The pet of the daily puzzles: a video brings a letter in up to three words.</summary>
public class DailyPet : CrosswordPet
{
    protected override int MostLetters => 3;

    protected override void CountVideo() => DataManager.PlayerData.dailyGameADCount.Value++;
}
