namespace Tovel.Game;

/// <summary>Keeps its feature's place in the order of start; the feature is closed.</summary>
public sealed class NotificationSystem : ISystem
{
    /// <summary>Whether a notification would reach the player.</summary>
    public bool IsOpen => false;

    public void CheckPlayerClickNotifi() { }

    public void SendNotification() { }

    public void CancelAll() { }

    /// <summary>Plans the reminders of an event's sign-in; there are none while notifications are closed.</summary>
    public static void ChristmasDaily(bool test) { }
}
