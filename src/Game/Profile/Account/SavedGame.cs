/*
 * Fills one side of the record comparison with figures, and with the name and picture of the world
 * its level lies in.
 */
namespace Tovel.Game;

/// <summary>One of two records between which the player chooses.</summary>
public sealed class SavedGame : Component
{
    /// <summary>Level, trophies, coins and the four hints.</summary>
    public Label[] figures = [];
    public Label worldName = null!;
    public Picture worldImage = null!;

    public void Show(params int[] numbers)
    {
        // Zip stops at the shorter list; the first figure is then overwritten with its "Level"
        // wording.
        foreach (var (text, number) in figures.Zip(numbers))
            text.Text = number.ToString("N0");
        figures[0].Text = $"Level {numbers[0]}";
        // Clamping gives a record at level 0 the world of level 1.
        if (Levels.GetClassicWorld(Math.Clamp(numbers[0], 1, Const.TotalLevelCount)) is not { } world)
            return;
        worldName.Text = world.Name;
        EngineCommUtil.LoadLocalImage(world.HomeSmall.Replace("{0}", "_unlock"), art =>
        {
            if (art != null && worldImage.Exists())
                worldImage.Art = art;
        });
    }
}
