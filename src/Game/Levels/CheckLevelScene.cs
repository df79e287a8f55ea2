namespace Tovel.Game;

/// <summary>Loads one level of the main line after another, until one can't be had.</summary>
public sealed class CheckLevelScene : Component
{
    public int level = 7;

    protected override void WhenStarted() => LoadNext();

    // At the next frame, since a level that is cached answers at once.
    private void LoadNext() => Levels.LoadClassicLevel(level, loaded =>
    {
        if (!loaded)
            return;
        level++;
        Stage.Post(LoadNext);
    });
}
