namespace Tovel.Game;

/// <summary>Puts a world's picture, such as "worlds/harbour@morning", behind a screen that has the main button at its foot.</summary>
public static class WorldPicture
{
    private static readonly Lazy<Dictionary<string, float>> lifts = new(ReadLifts);

    public static void Show(Backdrop backdrop, string name)
    {
        backdrop.Art = Art.Named(name);
        backdrop.Lift = lifts.Value.GetValueOrDefault(Path.GetFileName(name.Split('@')[0])) + (backdrop.Node.Get<BannerRoom>()?.Given ?? 0);
    }

    private static Dictionary<string, float> ReadLifts() => (Catalog.Text("world-lifts.txt") ?? "").Split('\n')
        .Select(line => line.Split('=', StringSplitOptions.TrimEntries))
        .Where(halves => halves.Length == 2 && float.TryParse(halves[1], out _))
        .ToDictionary(halves => halves[0], halves => float.Parse(halves[1]));
}
