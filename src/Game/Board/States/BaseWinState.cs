namespace Tovel.Game;

/// <summary>The last state, in which a mode opens its win window.</summary>
public class BaseWinState : BaseFSMState;
