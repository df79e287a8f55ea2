namespace Tovel.Game;

/// <summary>Sorts players into layers. Until they are told apart, everybody fits the pattern that fits all.</summary>
public static class UserLayerSystem
{
    public static void Init() { }

    public static string GetMostSimilarId(List<string> ids) => ids.Find(id => id.All(digit => digit == '9')) ?? "";
}
