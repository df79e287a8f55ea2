namespace Tovel.Sheet;

/// <summary>The home screen in every world.</summary>
static class WorldTour
{
    public static void Play(Visit visit)
    {
        visit.Game.Load();
        foreach (var (index, world) in Longest.Worlds(visit).Index())
        {
            visit.GoHome(world.endLevel - 1);
            visit.Thumbnail(ContactSheet.Worlds, $"{index + 1} {world.Name}");
        }
    }
}
