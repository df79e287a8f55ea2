/*
 * Setters here replace one coordinate or the alpha of a node's value and write the rest back
 * unchanged. Shuffle reorders a list in place, and TakeAt is the removing step beneath the random
 * picks of SeededDraws and XUtils.
 */
namespace Tovel.Game;

/// <summary>Small operations on nodes and lists.</summary>
public static class PluginExtension
{
    public static void SetLocalX(this Node? transform, float x)
    {
        // A null or gone node is skipped without an error.
        if (transform is { Gone: false })
            transform.LocalPosition = transform.LocalPosition with { X = x };
    }

    public static void SetLocalY(this Node transform, float y) => transform.LocalPosition = transform.LocalPosition with { Y = y };

    public static void SetRectTransformLocalY(this Node rectTransform, float y) => rectTransform.Offset = rectTransform.Offset with { Y = y };

    public static void SetColorAlpha(this Picture graphic, float alpha) => graphic.Tint = graphic.Tint.WithAlpha(alpha);

    public static void SetColorAlpha(this Label graphic, float alpha) => graphic.Colour = graphic.Colour.WithAlpha(alpha);

    public static void Shuffle<T>(this IList<T> list, int? seed = null)
    {
        var random = seed == null ? CusRandom.Shared : new Random(seed.Value);
        // Swaps from the end down; last + 1 lets an item stay where it is. The same seed and list
        // length repeat the same swaps.
        for (var last = list.Count - 1; last > 0; last--)
        {
            var other = random.Next(last + 1);
            (list[other], list[last]) = (list[last], list[other]);
        }
    }

    internal static T TakeAt<T>(this List<T> list, int index)
    {
        var item = list[index];
        list.RemoveAt(index);
        return item;
    }
}
