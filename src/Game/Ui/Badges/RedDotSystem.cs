/*
 * Builds a tree of RedDotNode from the listed paths, then finds nodes by path to set a watcher or
 * a count. InitSystem has to run first, because until then the root has no children and each
 * lookup ends in null, which both setters ignore.
 */
namespace Tovel.Game;

/// <summary>The tree of badges that say that something new waits behind a button.</summary>
public sealed class RedDotSystem : ISystem
{
    public delegate void OnPointNumChange(RedDotNode node);

    public static readonly IReadOnlyList<string> IsPointTreeList =
    [
        RedDotConst.Menu, RedDotConst.Message, RedDotConst.Email, RedDotConst.Setting, RedDotConst.Decoration, RedDotConst.Activity,
        RedDotConst.Title, RedDotConst.Pet, RedDotConst.Head, RedDotConst.Frame, RedDotConst.Skin,
        RedDotConst.ActivityDaily, RedDotConst.ActivityOneWord, RedDotConst.ActivityElite,
    ];

    private readonly RedDotNode mRootNode = new(RedDotConst.Menu, null);

    public override void InitSystem()
    {
        foreach (string path in IsPointTreeList)
        {
            var node = mRootNode;
            foreach (string segment in path.Split('.').Skip(1))
            {
                // A segment that is already there keeps its node, so Menu.Decoration.Title and
                // Menu.Decoration.Pet share one Decoration, and a second run would lose no counts
                // or watchers.
                node.dicChilds.TryAdd(segment, new RedDotNode(segment, node));
                node = node.dicChilds[segment];
            }
        }

        base.InitSystem();
    }

    /// <summary>A badge has one watcher; this replaces the one before.</summary>
    public void SetRedPointNodeCallBack(string strNode, OnPointNumChange? callBack)
    {
        if (Find(strNode) is { } node)
            node.numChangeFunc = callBack;
    }

    public void SetInvoke(string strNode, int rpNum) => Find(strNode)?.SetCount(rpNum);

    private RedDotNode? Find(string path)
    {
        var node = mRootNode;
        foreach (string segment in path.Split('.').Skip(1))
            node = node?.dicChilds.GetValueOrDefault(segment);
        // An unknown segment turns the walk to null, and it stays null. The root is refused too,
        // so "Menu" takes neither a watcher nor a count from outside.
        return node == mRootNode ? null : node;
    }
}
