namespace Tovel.Game;

/// <summary>The place of the video offer before a main level; its switch is off.</summary>
public sealed class ClassicUpgradePreVideoState : BasePreVideoState;
