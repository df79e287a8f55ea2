namespace Tovel.Game;

/// <summary>The notifications of the desktop or the phone, which stand outside the game's window.</summary>
public interface INotifications
{
    /// <summary>Whether one would reach the player.</summary>
    bool Available { get; }

    void AddChannel(string id, string name, string description, int importance);

    /// <summary>Plans one for a local time, and answers its id. One whose time is over is never shown.</summary>
    int Schedule(string channel, string title, string text, DateTime time);

    void Cancel(int id);
}
