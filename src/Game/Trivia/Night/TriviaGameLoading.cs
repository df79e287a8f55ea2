/*
 * Show leaves a curtain that is already there alone, so panels needn't ask first; Close hides it
 * only after its half-second animation.
 */
namespace Tovel.Game;

/// <summary>The curtain between the entrance and the round.</summary>
public sealed class TriviaGameLoading : GameBase.GameEntity
{
    private const float RiseSeconds = 0.5f;

    public Animator ani = null!;

    public void Show()
    {
        if (Node.Active)
            return;
        Node.Active = true;
        ani.Play("appear");
    }

    public void Close()
    {
        ani.Play("disappear");
        After(RiseSeconds, () => Node.Active = false);
    }
}
