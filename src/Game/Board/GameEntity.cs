namespace Tovel.Game;

/// <summary>A part of a board scene that knows its game manager.</summary>
public class GameEntity : Component
{
    /// <summary>Covers the entity while a hint is in use.</summary>
    public Node? mask;

    public BaseGameManager GameManager { get; set; } = null!;

    public T? GetGameManager<T>() where T : BaseGameManager => GameManager as T;

    public void ShowMask(bool show)
    {
        if (mask == null)
            return;
        mask.KillTweens();
        mask.TakesTouches = show;
        mask.TweenAlpha(show ? 1 : 0, 0.2f);
    }
}
