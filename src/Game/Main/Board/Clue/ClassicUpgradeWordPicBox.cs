namespace Tovel.Game;

/// <summary>The picture box of the main board.</summary>
public sealed class ClassicUpgradeWordPicBox : ClassicWordPicBox;
