namespace Tovel.Game;

/// <summary>Puts the volume's own world behind its levels and their crosswords.</summary>
public sealed class CrossScenery : BoardScenery
{
    protected override string? Picture => AppEngine.GetSystem<EliteSystem>().GetCurrentWorld()?.img;
}
