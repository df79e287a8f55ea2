namespace Framework;

/// <summary>Small helpers for the features of events.</summary>
public static class Util
{
    public static void DestroyAllChildren(Node node) => node.DestroyChildren();

    /// <summary>How many letters must stand in their places for an answer to be nearly right.</summary>
    public static int GetWordRightNumber(int length) => XUtils.GetWordRightNumber(length);

    /// <summary>Takes one element out of the list.</summary>
    public static T? RandomOneFromList<T>(List<T> list)
    {
        if (list.Count == 0)
            return default;

        var index = Dice.Next(list.Count);
        var pick = list[index];
        list.RemoveAt(index);
        return pick;
    }

    /// <summary>So many distinct elements; the list itself when it has no more.</summary>
    public static List<T> RandomFromList<T>(List<T> list, int count)
    {
        if (count >= list.Count)
            return list;

        var rest = new List<T>(list);
        var picks = new List<T>();
        while (picks.Count < count)
            picks.Add(RandomOneFromList(rest)!);
        return picks;
    }
}
