namespace Tovel.Game;

/// <summary>Puts the volume's own world behind its crosswords.</summary>
public sealed class CrossScenery : BoardScenery
{
    protected override string? Picture => AppEngine.GetSystem<EliteSystem>().GetCurrentWorld()?.img;
}
