namespace Tovel.Game;

/// <summary>Counts the race's stars beside a board; the race is closed, so no board has one.</summary>
public sealed class TournamentBar : Component
{
    public Node GetStarTransform() => Node;

    public void RefreshStarCount(int count) { }
}
