/*
 * Offers static draws for numbers and lists, and instances that draw by weight. The static draws
 * go through one shared SeededDraws, which the weighted draws use as well. An instance is filled
 * with AddWeight and then drawn with StartWeightRandom, whose overloads all end in the one that
 * returns indices and data. That call empties the set, so it must be filled again before the next
 * draw.
 */
namespace Tovel.Game;

/// <summary>Random numbers and picks; an instance is a weighted set that hands out each choice at most once.</summary>
public sealed class CusRandom
{
    private const int FloatSteps = 100000;

    private static readonly SeededDraws draws = new();

    private readonly List<(int Weight, Action<object?>? Action, object? Data)> choices = [];
    private int totalWeight;

    /// <summary>The game's shared source for draws that need no seeding scheme.</summary>
    public static Random Shared => field ??= new Random(Device.Seed);

    public static int RandomInt(int max) => draws.Next(max);

    /// <summary>
    /// max is exclusive and must lie above min, because a difference of 0 makes the source return
    /// any 31-bit number.
    /// </summary>
    public static int Range(int min, int max) => min + RandomInt(max - min);

    /// <summary>
    /// Draws whole steps of 1/100000: from 0.5 to 1.5 it picks an integer from 50000 to 149999 and
    /// divides it.
    /// </summary>
    public static float Range(float min, float max) => Range(Steps(min), Steps(max)) / (float)FloatSteps;

    public static T RandomOneFromList<T>(IReadOnlyList<T> list) => list[RandomInt(list.Count)];

    /// <summary>Also removes the item.</summary>
    public static T RandomOneFromList<T>(ref List<T> list) => draws.TakeFrom(list);

    public static List<T> RandomFromList<T>(List<T> list, int count) => draws.Several(list, count);

    /// <summary>
    /// Gives a shuffled copy; the list passed in keeps its items and order.
    /// </summary>
    public static List<T> RandomList<T>(List<T> list) => draws.Draw(list, list.Count);

    /// <summary>The index of one draw over weights such as "10,30,60"; -1 without any.</summary>
    public static int RandomByWeightStr(string? weightStr)
    {
        if (string.IsNullOrEmpty(weightStr))
            return -1;
        var set = new CusRandom();
        foreach (var weight in weightStr.Split(','))
            set.AddWeight(int.Parse(weight));
        return set.StartWeightRandom();
    }

    public CusRandom AddWeight(int weight, Action<object?>? weightAction = null, object? data = null)
    {
        choices.Add((weight, weightAction, data));
        totalWeight += weight;
        return this;
    }

    public int StartWeightRandom() => StartWeightRandom(1)[0];

    public int[] StartWeightRandom(int count) => StartWeightRandom(count, out _);

    public T? StartWeightRandom<T>() => StartWeightRandom<T>(1)[0];

    public T?[] StartWeightRandom<T>(int count)
    {
        StartWeightRandom(count, out var datas);
        // Data that is missing or of another type becomes the default of T, so for an int a 0 may
        // also mean that nothing was drawn.
        return Array.ConvertAll(datas, data => data is T drawn ? drawn : default);
    }

    /// <summary>Draws without repetition (-1 once nothing is left) and empties the set.</summary>
    public int[] StartWeightRandom(int count, out object?[] datas)
    {
        var indices = new int[count];
        datas = new object?[count];
        for (var i = 0; i < count; i++)
        {
            indices[i] = totalWeight < 1 ? -1 : Draw();
            datas[i] = indices[i] < 0 ? null : choices[indices[i]].Data;
        }
        choices.Clear();
        totalWeight = 0;
        return indices;
    }

    /// <summary>
    /// C# does not specify the result of casting an infinite float to int, so either infinity gets
    /// a fixed value here.
    /// </summary>
    private static int Steps(float value) => float.IsInfinity(value) ? int.MinValue : (int)(value * FloatSteps);

    private int Draw()
    {
        var index = 0;
        // Walks the weights until the rest falls inside one. With 10, 30, 60 and a draw of 25, the
        // first takes 10 off, and 15 is below 30, so the index is 1.
        for (var rest = RandomInt(totalWeight); rest >= choices[index].Weight; index++)
            rest -= choices[index].Weight;
        var (weight, action, data) = choices[index];
        action?.Invoke(data);
        totalWeight -= weight;
        // The entry stays with weight 0 instead of being removed, so later indices still match the
        // order of AddWeight. The walk above steps over a weight of 0.
        choices[index] = (0, action, data);
        return index;
    }
}
