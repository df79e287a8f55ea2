namespace Tovel.Game;

/// <summary>What a pet does: it idles, and returns to that after each gesture.</summary>
public sealed class PetStatesManager(Figure targetAni)
{
    public enum PetStates
    {
        Idle = 0,
        click = 1,
        hint = 2,
    }

    int gesture;

    public PetStates currentPetStates { get; private set; }

    public void TransTo(PetStates state)
    {
        currentPetStates = state;
        int mine = ++gesture;
        if (state == PetStates.Idle)
        {
            targetAni.Play("idle");
            return;
        }
        targetAni.Play(state.ToString(), () =>
        {
            if (mine == gesture)
                TransTo(PetStates.Idle);
        });
    }
}
