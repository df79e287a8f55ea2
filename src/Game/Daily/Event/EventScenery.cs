namespace Tovel.Game;

/// <summary>Puts the event's place behind its crosswords.</summary>
public sealed class EventScenery : BoardScenery
{
    protected override string? Picture => EventLooks.Current.Scene;
}
