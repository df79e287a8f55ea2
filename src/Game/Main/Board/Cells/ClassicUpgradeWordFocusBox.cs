namespace Tovel.Game;

/// <summary>The frame of the main board.</summary>
public class ClassicUpgradeWordFocusBox : BaseWordFocusBox;
