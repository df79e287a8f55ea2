namespace Tovel.Game;

/// <summary>A step on the track of the event's crosswords.</summary>
public sealed class CommonRewardStepItem : EventRewardStepItem;
