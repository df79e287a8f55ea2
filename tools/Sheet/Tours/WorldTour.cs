namespace Tovel.Sheet;

/// <summary>The home screen in every world, and the title of a board on its sky.</summary>
static class WorldTour
{
    public static void Play(Visit visit)
    {
        visit.Game.Load();
        var levels = AppEngine.GetSystem<ClassicGameSystem>();
        foreach (var (index, world) in Longest.Worlds(visit).Index())
        {
            visit.GoHome(world.endLevel - 1);
            visit.Thumbnail(ContactSheet.Worlds, $"{index + 1} {world.Name}");
            visit.GoToBoard(Enumerable.Range(world.startLevel, 3).First(level => !levels.IsHardLevel(level)));
            visit.Inspect($"a board in {world.Name}", 0.5);
        }
    }
}
