/*
 * Sends named app events to the social network, either dropping or holding those that come before
 * it is initialised. SendIfReady drops them; SendWhenReady queues them, and SendWaiting looks
 * again after each delay until it can empty the queue in order.
 */
namespace Tovel.Game;

/// <summary>App events for the social network, which takes none before it has been initialised.</summary>
public static class SocialEvents
{
    // The network's standard events.
    public const string ActivatedApp = nameof(ActivatedApp);
    /// <summary>
    /// The identifier itself is the text sent, so renaming a constant renames its event.
    /// </summary>
    public const string AddedPaymentInfo = nameof(AddedPaymentInfo);
    public const string InitiatedCheckout = nameof(InitiatedCheckout);
    public const string Rated = nameof(Rated);
    public const string AchievedLevel = nameof(AchievedLevel);

    private const int MostWaiting = 500;

    private static readonly Queue<string> waiting = [];

    private static bool Ready => FaceBookSDK.Social?.IsInitialized == true;

    public static void SendIfReady(string name)
    {
        if (Ready)
            Analytics.Try(name, () => FaceBookSDK.Social!.LogAppEvent(name));
    }

    public static void SendWhenReady(string name)
    {
        if (Ready)
        {
            SendIfReady(name);
            return;
        }
        // Only the first event in an empty queue starts the timer, which keeps a single chain of
        // checks running.
        if (waiting.Count == 0)
            Clock.After(1, SendWaiting);
        // With 500 waiting, further events are dropped.
        if (waiting.Count < MostWaiting)
            waiting.Enqueue(name);
    }

    private static void SendWaiting()
    {
        if (!Ready)
            Clock.After(1, SendWaiting);
        while (Ready && waiting.TryDequeue(out var name))
            SendIfReady(name);
    }
}
