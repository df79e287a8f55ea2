using System.Numerics;

namespace Tovel.Game;

/// <summary>The frame of the main board: along a row, where that is drawn, or down the vertical word.</summary>
public sealed class ClassicUpgradeWordFocusBox : BaseWordFocusBox
{
    public override void MoveTo(BaseWord word, bool ani)
    {
        var first = word.ValidCells[0].Hint2Pos;
        var reach = Vector2.Abs(word.ValidCells[^1].Hint2Pos - first) * Screen.UnitsPerWorld;
        Frame(first, Node.Size + reach, ani);
        SetWordSpit(word);
        ShowVerticalFocusBox(word is ClassicUpgradeVerticalWord);
    }

    /// <summary>The marks between the parts of an answer only fit a row.</summary>
    public void ShowVerticalFocusBox(bool show)
    {
        if (show)
            wordSpit.ForEach(mark => mark.Node.Active = false);
    }
}
