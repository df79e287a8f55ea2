using System.Collections;

namespace Tovel.Game;

/// <summary>Small helpers for texts, random picks and finding children.</summary>
public static class CExtension
{
    private static readonly Random Dice = new(Device.Seed);

    public static void SetText(this Node obj, string text) => obj.Get<Label>().SetText(text);

    public static void SetText(this Label? label, string text)
    {
        if (label is { Gone: false })
            label.Text = text;
    }

    /// <summary>The prefix, then minutes and seconds; whole hours are dropped.</summary>
    public static void SetTimeText(this Label? text, string preFix, int time) => text.SetText($"{preFix}{time / 60 % 60:D2}:{time % 60:D2}");

    /// <summary><paramref name="num"/> different numbers below <paramref name="count"/>, in ascending order.</summary>
    public static List<int> GetRandomInt(int count, int num)
    {
        var numbers = Enumerable.Range(0, count).ToList();
        while (numbers.Count > Math.Max(0, num))
            numbers.RemoveAt(Dice.Next(numbers.Count));
        return numbers;
    }

    /// <summary>That many of its elements, in their order; the list itself when it has no more.</summary>
    public static List<T> GetRandomList<T>(List<T> list, int num) =>
        num >= list.Count ? list : GetRandomInt(list.Count, num).ConvertAll(index => list[index]);

    /// <summary>The first node with that name or path at any depth.</summary>
    public static Node? FindChild(this Node trans, string goName) =>
        trans.Find(goName) ?? trans.Children.Select(child => child.FindChild(goName)).FirstOrDefault(found => found != null);

    public static T? SearchChild<T>(this Node trans, string goName) where T : Component => trans.FindChild(goName)?.Get<T>();

    public static void StartWaitForEndOfFrame(this Component behaviour, Action? onEndOfFrame)
    {
        behaviour.StartRoutine(Steps());

        IEnumerator Steps()
        {
            yield return Wait.EndOfFrame;
            onEndOfFrame?.Invoke();
        }
    }
}
