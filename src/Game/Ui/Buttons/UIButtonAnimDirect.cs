namespace Tovel.Game;

/// <summary>The same driver, for a button whose picture takes the touches itself.</summary>
public sealed class UIButtonAnimDirect : UIButtonAnimatorGate;
