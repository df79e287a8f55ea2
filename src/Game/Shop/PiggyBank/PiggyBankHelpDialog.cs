namespace Tovel.Game;

/// <summary>Tells how the piggy bank works.</summary>
public sealed class PiggyBankHelpDialog : UIWindowBase;
