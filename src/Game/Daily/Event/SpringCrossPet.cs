namespace Tovel.Game;

/// <summary>The pet of an event's crossword. It never gives an answer away.</summary>
public sealed class SpringCrossPet : DailyPet
{
    public override void ShowAnswerTip(string answer)
    {
    }

    public override void ShowCellTip(string cellAnswer)
    {
    }
}
