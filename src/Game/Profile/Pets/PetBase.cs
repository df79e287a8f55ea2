namespace Tovel.Game;

/// <summary>One thing that a pet does.</summary>
public abstract class PetBase(Figure targetSkeleton, PetStatesManager manager)
{
    public enum PetStates
    {
        Idle = 0,
        click = 1,
        hint = 2,
    }

    protected const string PetCommonAnim_idle = "idle";
    protected const string PetCommonAnim_click = "click";
    protected const string PetCommonAnim_hint = "hint";

    private int turn;

    public abstract void Enter();

    /// <summary>The end of a gesture that was cut short must not end the next one.</summary>
    public void Leave() => turn++;

    protected void Loop(string clip) => targetSkeleton.Play(clip);

    protected void PlayOnce(string clip)
    {
        int mine = turn;
        targetSkeleton.Play(clip, () =>
        {
            if (mine == turn)
                manager.TransTo(PetStates.Idle);
        });
    }
}

/// <summary>The pet at rest.</summary>
public sealed class PetIdle(Figure figure, PetStatesManager manager) : PetBase(figure, manager)
{
    public override void Enter() => Loop(PetCommonAnim_idle);
}

/// <summary>Its answer to a tap.</summary>
public sealed class PetClick(Figure figure, PetStatesManager manager) : PetBase(figure, manager)
{
    public override void Enter() => PlayOnce(PetCommonAnim_click);
}

/// <summary>Its gesture for a hint or a cheer.</summary>
public sealed class PetSkill1(Figure figure, PetStatesManager manager) : PetBase(figure, manager)
{
    public override void Enter() => PlayOnce(PetCommonAnim_hint);
}
