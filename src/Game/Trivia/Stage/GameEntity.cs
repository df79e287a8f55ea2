namespace GameBase;

/// <summary>A part of a scene that knows its game manager.</summary>
public abstract class GameEntity : Component
{
    public BaseGameManager Game { get; set; } = null!;
}

/// <summary>A part that belongs to one kind of game.</summary>
public abstract class GameEntity<T> : GameEntity where T : BaseGameManager
{
    protected T GameManager => (T)Game;
}
