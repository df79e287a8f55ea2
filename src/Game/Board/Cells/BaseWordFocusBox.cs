using System.Numerics;

namespace Tovel.Game;

/// <summary>The frame around the current word, across or down, with a mark wherever its answer splits into parts.</summary>
public class BaseWordFocusBox : Component
{
    public float padding = 10;

    protected readonly List<WordSpit> wordSpit = [];
    protected float cellSize;

    /// <summary>The frame itself, which grows from the upper left corner of the first square.</summary>
    protected Node content => Node.Children[0];

    public virtual void Init(float cellSize)
    {
        this.cellSize = cellSize;
        Node.Active = false;
        Node.Size = new Vector2(cellSize + 2 * padding);
        Node.LocalPosition = Vector2.Zero;
        content.Below<Panel>()?.Radius = cellSize * 0.22f + padding;
    }

    public virtual void MoveTo(BaseWord word, bool ani)
    {
        var first = word.Cells[0].Hint2Pos;
        Frame(first, Node.Size + Vector2.Abs(word.LastCell!.Hint2Pos - first) * Screen.UnitsPerWorld, ani);
        SetWordSpit(word);
    }

    public virtual void SetWordSpit(BaseWord word)
    {
        foreach (var mark in wordSpit)
            mark.Node.Active = false;
        foreach (var (index, offset) in word.Splits.Index())
        {
            if (index == wordSpit.Count)
                wordSpit.Add(PreLoadManager.GetPreLoad<Template>(PreLoadConst.preload_Prefab, "WordSpit.prefab")!.Make<WordSpit>(Node));
            var mark = wordSpit[index];
            mark.Node.Active = true;
            var middle = (word.Cells[offset - 1].Hint2Pos + word.Cells[offset].Hint2Pos) / 2;
            mark.Node.LocalPosition = (middle - word.Cells[0].Hint2Pos) * Screen.UnitsPerWorld;
            mark.Node.Turn = word.IsHorizontal ? 0 : -90;
            mark.SetSize(cellSize);
        }
    }

    /// <summary>Puts the box on the world position of a first square, and gives the frame its size.</summary>
    protected void Frame(Vector2 position, Vector2 size, bool ani)
    {
        Node.KillTweens();
        content.KillTweens();
        if (ani)
        {
            Node.TweenWorld(position, 0.3f);
            content.TweenSize(size, 0.3f);
        }
        else
        {
            Node.WorldPosition = position;
            content.Size = size;
        }
    }
}
