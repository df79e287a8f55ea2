using System.Numerics;

namespace Tovel.Game;

/// <summary>A page of the jigsaw: one picture, the pieces that cover it, and its words.</summary>
public sealed class PictureContent : Component
{
    private const string Unknown = "???";

    public Label title = null!, des = null!, progress = null!;

    /// <summary>Holds the pieces, of which the first is there from the start. The first child of each is its cover.</summary>
    public Grid grid = null!;

    /// <summary>Jumps from piece to piece, and stops on the one that is uncovered.</summary>
    public PuzzlePiece selectRoot = null!;

    /// <summary>Holds the words about a picture that is whole.</summary>
    public Node Words = null!;

    public TextureMaskGenerator TextureMask = null!;
    public TypewriterEffect DesEffect = null!;

    /// <summary>They take turns from piece to piece.</summary>
    public string[] hues = ["sky"];

    private const float SignShare = 0.42f;

    private readonly List<Node> BlockList = [];
    private JigsawImageContent picture = null!;
    private SpringActivityData data = null!;

    /// <summary>Still covered on screen, in their order.</summary>
    public List<int> LockedBlocks => [.. BlockList.Index().Where(block => block.Item.Children[0].Active).Select(block => block.Index)];

    public void Build(JigsawImageContent picture, SpringActivityData data)
    {
        (this.picture, this.data) = (picture, data);
        int across = (int)Math.Sqrt(picture.size);
        TextureMask.targetImage.Art = ResourceManager.LoadSprite(picture.url);
        (grid.Columns, grid.Cell) = (across, picture.cellSize);
        (selectRoot.Node.Size, selectRoot.Across) = (picture.cellSize, across);
        BlockList.Add(grid.Node.Children[0]);
        while (BlockList.Count < picture.size)
            BlockList.Add(BlockList[0].Copy(grid.Node));
        foreach (var (index, block) in BlockList.Index())
        {
            var cover = block.Children[0];
            var piece = cover.Get<PuzzlePiece>()!;
            (piece.Piece, piece.Across, piece.Hue) = (index, across, hues[(index / across + index % across) % hues.Length]);
            cover.Children[0].Size = new Vector2(picture.cellSize.Y * SignShare);
            cover.Active = !data.UnlockedSet.Contains(index);
        }
        TextureMask.SetMaskTexture(data.Size, data.UnlockedSet);
    }

    /// <summary>A picture whose turn has not come keeps its secret.</summary>
    public void Refresh(bool isNow, bool isLater)
    {
        title.Text = isLater ? Unknown : picture.title;
        des.Text = picture.desc;
        Words.Active = !isNow && !isLater;
        progress.Text = isNow ? $"PROGRESS: {data.UnlockedSet.Count}/{data.Size}" : "";
        progress.Node.Parent!.Active = isNow;
    }

    public void Select(int block)
    {
        selectRoot.Piece = block;
        selectRoot.Node.LayoutPosition = BlockList[block].LayoutBox.Middle;
    }

    public void Uncover(int block)
    {
        BlockList[block].Children[0].Active = false;
        TextureMask.SetMaskTexture(data.Size, data.UnlockedSet);
    }
}
