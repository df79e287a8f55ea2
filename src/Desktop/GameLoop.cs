/*
 * Run repeats one round until the stage is asked to quit: take the waiting events, advance the
 * game by the time gone by, paint, let the pointer and text entry follow, and sleep until the next
 * frame is due. Handle deals with the window's own events and passes the rest to Hands. While the
 * stage is paused the round ends after the events, so nothing advances or is painted by it.
 * Signals take the same way out as the window's button, as an event in SDL's queue.
 */
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Tovel.Desktop;

/// <summary>Sixty frames a second, none while minimised, and the desktop's events between them.</summary>
sealed unsafe class GameLoop(Window window, Measuring? measuring)
{
    const double FrameSeconds = 1 / 60.0, LongestFrame = 0.1;
    const int ReminderMilliseconds = 30_000;
    static readonly TimeSpan ShortestSleep = TimeSpan.FromSeconds(10);

    readonly Hands hands = new(window);

    public void Run()
    {
        using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, QuitProperly);
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, QuitProperly);
        var watch = Stopwatch.StartNew();
        double due = 0, last = 0;
        var awake = DateTime.UtcNow;
        while (!Stage.QuitRequested)
        {
            SDL_Event next;
            if (Stage.Paused)
            {
                LocalNotifications.ShowDue();
                // Null leaves the event in the queue for the loop below. Without one, the wait
                // ends after 30 seconds so that due reminders are looked at again.
                SDL_WaitEventTimeout(null, ReminderMilliseconds);
            }
            else if (DateTime.UtcNow - awake > ShortestSleep) WakeUp(DateTime.UtcNow - awake);
            while (SDL_PollEvent(&next)) Handle(next);
            // Noted in paused rounds too, or a long pause would pass for the computer's sleep.
            awake = DateTime.UtcNow;
            if (Stage.Paused) continue;

            double now = watch.Elapsed.TotalSeconds;
            measuring?.BeginFrame();
            // A pause doesn't move "last", so the first frame after 3 seconds of it would get all
            // 3; the limit makes that 0.1.
            Stage.Frame((float)Math.Min(now - last, LongestFrame));
            bool painted = window.Paint();
            measuring?.EndFrame(painted);
            hands.Follow();

            last = now;
            // On time, the next frame is due 1/60 s after the last due time, so small delays don't
            // add up. If due is 1.0 and now is 1.5, due becomes 1.5 and the missed frames are
            // dropped, not caught up in a burst.
            due = Math.Max(due + FrameSeconds, now);
            SDL_DelayNS((ulong)(Math.Max(0, due - watch.Elapsed.TotalSeconds) * 1e9));
        }
    }

    /// <summary>Logging out and Ctrl+C close the game as its window's button does, with its progress saved.</summary>
    static void QuitProperly(PosixSignalContext signal)
    {
        var quit = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_QUIT };
        // Only if the event got into the queue is the signal held back; otherwise it ends the
        // process as usual.
        signal.Cancel = SDL_PushEvent(&quit);
    }

    /// <summary>No desktop tells of its sleep in time, so the game hears of the pause afterwards, with the date at which it began.</summary>
    static void WakeUp(TimeSpan slept)
    {
        // After a sleep from 14:00 to 15:00 the pause is told at 14:00 and the return at 15:00.
        // Both shifts must cancel out, or the game's clock would stay wrong.
        Clock.Shift(-slept);
        Launcher.Pause(true);
        Clock.Shift(slept);
        Launcher.Pause(false);
    }

    void Handle(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT: Stage.RequestQuit(); break;
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED or SDL_EventType.SDL_EVENT_WINDOW_RESIZED:
                window.Resized();
                // Painted at once, since a paused game has no frame that would fill the new
                // surface.
                window.Paint();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MOVED: window.Moved(); break;
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED: window.ShowAll(); break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED: Launcher.Pause(true); break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED: Launcher.Pause(false); break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED: Stage.Focus(true); break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                Input.CancelPointer();
                Stage.Focus(false);
                break;
            case SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED: Speaker.Open(); break;
            default: hands.Handle(e); break;
        }
    }
}
