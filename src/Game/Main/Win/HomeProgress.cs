namespace Tovel.Game;

/// <summary>The way to the next chest.</summary>
public sealed class HomeProgress : Component
{
    public void ShowProgress(int completedLevelIndex, bool useAni, int boxType) { }
}
