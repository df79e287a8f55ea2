using System.Numerics;
using System.Text.RegularExpressions;

namespace Tovel.Game;

/// <summary>The clue of the main board, for which the board makes room when its picture opens.</summary>
public sealed partial class ClassicUpgradeQuestionDisplay : PicturedQuestionDisplay, ITapped
{
    /// <summary>How far a box may reach into the margin under the last row.</summary>
    private const float Overlap = 20;

    private ClassicUpgradeCellManager Board => (ClassicUpgradeCellManager)GameManager.CellManager;

    public override void Init()
    {
        base.Init();
        // In a chain only one row is open at a time, and the arrows have nowhere to go.
        foreach (var arrow in new[] { leftBtn, rightBtn })
            arrow?.Node.Alpha = Board.LevelMode == UpgradeLevelMode.themed ? 0.3f : 1;
    }

    public override void OnClickPrev()
    {
        if (Board.LevelMode != UpgradeLevelMode.themed)
            base.OnClickPrev();
    }

    public override void OnClickNext()
    {
        if (Board.LevelMode != UpgradeLevelMode.themed)
            base.OnClickNext();
    }

    /// <summary>A tap on the keyword with which a clue begins explains it.</summary>
    public void OnClickText_Des(Vector2 point)
    {
        bool marked = Board.LevelMode == UpgradeLevelMode.themed || (Board.LevelMode == UpgradeLevelMode.bomb && curWord?.Index == 0);
        if (!marked || questionText is not { } label || FirstWord().Match(label.PlainText) is not { Success: true } word)
            return;
        var first = label.CharacterBox(word.Index);
        var last = label.CharacterBox(word.Index + word.Length - 1);
        if (new Box(first.Left, first.Bottom, last.Right, first.Top).Contains(label.Node.FromLayout(point)))
            ThemeNotice.Show(word.Groups[1].Value);
    }

    void ITapped.Tapped(Pointer pointer) => OnClickText_Des(pointer.Position);

    public override void OnPicBoxClosed()
    {
        // The next word's box may have opened while this one was closing.
        if (picBox.IsShown() || videoBox.IsShown())
            return;
        Board.OpenOrCloseThemeTitle(true);
        Board.ChangeScrollRect(0);
    }

    protected override void MakeRoom(ClassicWordPicBox box)
    {
        Board.OpenOrCloseThemeTitle(false);
        Board.ChangeScrollRect(box.Height - Overlap);
    }

    [GeneratedRegex(@"\[?(\w+)\]?")]
    private static partial Regex FirstWord();
}
