namespace Tovel.Game;

/// <summary>The pet of the main line's crosswords. It never gives an answer away.</summary>
public sealed class ClassicCrossPet : ClassicPet
{
    public override void ShowAnswerTip(string answer)
    {
    }

    public override void ShowCellTip(string cellAnswer)
    {
    }
}
