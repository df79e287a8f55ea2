namespace Tovel.Game;

/// <summary>The pet of the day's crossword. It never gives an answer away.</summary>
public sealed class DailyCrossPet : DailyPet
{
    public override void ShowAnswerTip(string answer)
    {
    }

    public override void ShowCellTip(string cellAnswer)
    {
    }
}
