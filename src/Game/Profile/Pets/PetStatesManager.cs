/*
 * Switches a pet between states, using one object for each, built on first entry and kept for
 * reuse.
 */
using static Tovel.Game.PetBase;

namespace Tovel.Game;

/// <summary>What a pet does: it idles, and returns to that after each gesture.</summary>
public sealed class PetStatesManager(Figure targetAni)
{
    private readonly Dictionary<PetStates, PetBase> allStates = [];

    public PetStates currentPetStates { get; private set; }

    public void TransTo(PetStates state)
    {
        // On the first call the dictionary is still empty, so nothing is left. currentPetStates
        // changes before Enter runs, so the new state already finds itself current.
        allStates.GetValueOrDefault(currentPetStates)?.Leave();
        currentPetStates = state;
        if (!allStates.ContainsKey(state))
            allStates[state] = Create(state);
        allStates[state].Enter();
    }

    private PetBase Create(PetStates state) => state switch
    {
        PetStates.click => new PetClick(targetAni, this),
        PetStates.hint => new PetSkill1(targetAni, this),
        _ => new PetIdle(targetAni, this),
    };
}
