namespace Tovel.Game;

/// <summary>Builds the scene of the current game mode.</summary>
public sealed class GamePlay : Component
{
    public void CreatGame(Action<bool>? callback) => callback?.Invoke(true);

    public void DestroyGame() => Node.DestroyChildren();
}
