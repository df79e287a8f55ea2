/*
 * Frames the chosen word, leaving all but the theme word to the base; a theme word's first part
 * takes the box's own frame, and later parts take copies that the next MoveTo destroys.
 */
using System.Numerics;

namespace Tovel.Game;

/// <summary>The frame of the plain board. A word that changes its column gets one for each part.</summary>
public sealed class ClassicWordFocusBox : ClassicUpgradeWordFocusBox
{
    private readonly List<Node> themeWordFocusList = [];

    public override void MoveTo(BaseWord word, bool ani)
    {
        themeWordFocusList.ForEach(frame => frame.Destroy());
        themeWordFocusList.Clear();
        if (word is not ClassicThemeWord theme)
        {
            base.MoveTo(word, ani);
            return;
        }
        var first = theme.Cells[0].Hint2Pos;
        var parts = theme.Parts.ToList();
        Frame(first, SizeOf(parts[0]), ani);
        foreach (var part in parts.Skip(1))
        {
            var frame = content.Copy(Node);
            frame.LocalPosition = content.LocalPosition + (part[0].Hint2Pos - first) * Screen.UnitsPerWorld;
            frame.Size = SizeOf(part);
            themeWordFocusList.Add(frame);
        }
        SetWordSpit(word);
    }

    /// <summary>
    /// One square gives Node.Size; three squares one world unit apart add 2 * UnitsPerWorld along
    /// their line.
    /// </summary>
    private Vector2 SizeOf(List<BaseCell> part) => Node.Size + Vector2.Abs(part[^1].Hint2Pos - part[0].Hint2Pos) * Screen.UnitsPerWorld;
}
