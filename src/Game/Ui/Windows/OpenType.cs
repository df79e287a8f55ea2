namespace Tovel.Game;

/// <summary>What an opening window does to the top window of its layer.</summary>
public enum OpenType
{
    /// <summary>Closes it at once and takes its place.</summary>
    Replace,

    /// <summary>Hides it until the new window has closed.</summary>
    Stack,

    /// <summary>Leaves it shown underneath.</summary>
    Over,

    /// <summary>Waits until every window of the layer has closed.</summary>
    Queue,
}
