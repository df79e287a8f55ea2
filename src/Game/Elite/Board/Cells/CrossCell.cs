namespace Tovel.Game;

/// <summary>A square of the shelf's crosswords.</summary>
public sealed class CrossCell : CrosswordSquare
{
    private const float VanishSeconds = 0.2f;

    public override void CheckAnswer()
    {
        var selected = curSelectedWord;
        base.CheckAnswer();
        CellManager.CheckMultiWord(selected);
    }

    public override void AutoHintFillCheckAnswer()
    {
        var selected = curSelectedWord;
        base.AutoHintFillCheckAnswer();
        CellManager.CheckMultiWord(selected);
    }

    /// <summary>A letter that flies in doesn't count towards those that its word may get.</summary>
    public override void AutoHintFill()
    {
        SetFilled(true);
        PlayCorrectAni(null);
    }

    public override void Disappear(float delay) => square.TweenScale(0, VanishSeconds).Delay(delay);
}
