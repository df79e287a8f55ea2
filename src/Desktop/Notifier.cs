/*
 * Find looks for a session bus and a tool once and returns a function that starts that tool anew
 * for each notification, or null if either is missing.
 */
using System.Diagnostics;

namespace Tovel.Desktop;

/// <summary>Speaks to the desktop's notification service, through whichever of its usual tools is installed.</summary>
static class Notifier
{
    /// <summary>Null where there is no such service.</summary>
    public static Action<string, string>? Find()
    {
        if (!OperatingSystem.IsLinux() || !HasSessionBus) return null;
        // After "--" a title that begins with a dash isn't taken for an option.
        if (Has("notify-send")) return (title, text) => Run("notify-send", "--app-name=Tovel", "--", title, text);
        if (Has("busctl"))
        {
            // The letters give the types of the values after "Tovel": the first 0 replaces no
            // earlier notification, the next two are the lengths of empty lists of actions and
            // hints, and -1 leaves the duration to the service.
            return (title, text) => Run("busctl", "--user", "call", "org.freedesktop.Notifications", "/org/freedesktop/Notifications",
                "org.freedesktop.Notifications", "Notify", "susssasa{sv}i", "--", "Tovel", "0", "", title, text, "0", "0", "-1");
        }
        return null;
    }

    static bool HasSessionBus => Environment.GetEnvironmentVariable("DBUS_SESSION_BUS_ADDRESS") is { Length: > 0 }
        || (Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") is { Length: > 0 } folder && File.Exists(Path.Combine(folder, "bus")));

    static bool Has(string tool) =>
        (Environment.GetEnvironmentVariable("PATH") ?? "").Split(':').Any(folder => folder != "" && File.Exists(Path.Combine(folder, tool)));

    static void Run(string tool, params string[] arguments)
    {
        // Redirected to keep the tool's output, such as busctl's reply, off the game's console.
        // Nobody waits for the tool, so a frame isn't held up.
        var start = new ProcessStartInfo(tool, arguments) { RedirectStandardOutput = true, RedirectStandardError = true };
        using var process = Process.Start(start);
    }
}
