namespace Tovel.Game;

/// <summary>Says for a moment that a reward is still locked.</summary>
public sealed class BattlePassNotice : BaseSideFloatWindow;

/// <summary>Greets the player in a new season.</summary>
public sealed class BattlePassNewSeasonNotice : UIWindowBase;
