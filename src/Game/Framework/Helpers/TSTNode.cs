/*
 * Stores words letter by letter for exact lookup. Put and Get share Walk, which adds missing
 * branches only for Put. An empty key reaches no branch, so Put ignores it and Get answers false.
 */
namespace Tovel.Game;

/// <summary>A ternary search tree of words; case counts.</summary>
public sealed class TSTNode
{
    private sealed class Branch(char c)
    {
        public readonly char c = c;
        public Branch? left, mid, right;
        public bool isLeaf;
    }

    private Branch? root;

    public void Put(string key) => Walk(key, grow: true)?.isLeaf = true;

    public bool Get(string? key) => Walk(key ?? "", grow: false) is { isLeaf: true };

    private Branch? Walk(string key, bool grow)
    {
        // The ref points at the field that holds the branch, so assigning to place links a new
        // branch into its parent.
        ref var place = ref root;
        for (var d = 0; d < key.Length;)
        {
            if (grow)
                place ??= new Branch(key[d]);
            if (place == null)
                break;
            // Only a matching letter moves d on; left and right look for the same letter among its
            // alternatives.
            if (key[d] != place.c)
                place = ref key[d] < place.c ? ref place.left : ref place.right;
            else if (++d < key.Length)
                place = ref place.mid;
            else
                return place;
        }
        return null;
    }
}
