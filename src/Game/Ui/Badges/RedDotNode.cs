namespace Tovel.Game;

/// <summary>One badge: a count of new things, and the one who watches it.</summary>
public sealed class RedDotNode(string name, RedDotNode? above)
{
    public string nodeName => name;

    public RedDotNode? parent => above;

    public int pointNum { get; private set; }

    public RedDotSystem.OnPointNumChange? numChangeFunc { get; set; }

    public Dictionary<string, RedDotNode> dicChilds { get; } = [];

    /// <summary>Only leaves are set. The sum goes up to the parent and no further.</summary>
    public void SetCount(int count)
    {
        if (dicChilds.Count > 0)
            return;
        pointNum = count;
        numChangeFunc?.Invoke(this);
        parent?.Recount();
    }

    private void Recount()
    {
        int sum = dicChilds.Values.Sum(child => child.pointNum);
        if (sum == pointNum)
            return;
        pointNum = sum;
        numChangeFunc?.Invoke(this);
    }
}
