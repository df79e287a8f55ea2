namespace Tovel.Game;

/// <summary>Play rests while the shop is open.</summary>
public class BasePopupState : BaseCountState;
