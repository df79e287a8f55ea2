using VideZozadazor;

namespace Tovel.Services;

/// <summary>
/// Stands in for speech recognition. Told "say a ripe apple", it hears those words one after another while the game listens, and then
/// finishes; told nothing, it hears silence. "refuse" keeps the microphone from the game, "never" leaves everything unanswered.
/// </summary>
public sealed class LocalSpeech : ISpeech
{
    private const string Service = "voice", Say = "say ";
    private const float WordSeconds = 0.4f, SilenceSeconds = 3;

    private int turn;
    private string heard = "";
    private bool listening;

    private static IVoiceListener? Listener => Stage.Find<IVoiceListener>();

    private static int SayAt => Outside.Get(Service).IndexOf(Say, StringComparison.Ordinal);

    private static string Told => SayAt is >= 0 and var at ? Outside.Get(Service)[(at + Say.Length)..] : "";

    /// <summary>What is told before the words.</summary>
    private static Conduct Conduct => Conduct.Parse(SayAt is >= 0 and var at ? Outside.Get(Service)[..at] : Outside.Get(Service), Web.Reachable);

    public static void Open()
    {
        var speech = new LocalSpeech();
        PlatformUtil.Speech = speech;
        Outside.Changed += name =>
        {
            if (name is not (Service or Outside.Network))
                return;
            TellAvailable();
            if (speech.listening)
                speech.Hear().Forget();
        };
    }

    public void RequestPermission()
    {
        if (Conduct.Never)
            return;
        Clock.After(Conduct.Slow ?? 0.1f, () =>
        {
            TellAvailable();
            Listener?.HandlePermission(Conduct.Refusal is null ? "true" : "false");
        });
    }

    public void StartListen()
    {
        if (Conduct.Refusal is not null)
        {
            RequestPermission();
            return;
        }
        listening = true;
        heard = "";
        Hear().Forget();
    }

    public void StopListen()
    {
        listening = false;
        turn++;
    }

    private static void TellAvailable() => Listener?.AvailableChange(Conduct.Offline ? "false" : "true");

    private async Task Hear()
    {
        int mine = ++turn;
        foreach (string word in Told.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            await Clock.Delay(Conduct.Slow ?? WordSeconds);
            if (mine != turn)
                return;
            heard = $"{heard} {word}".Trim();
            Listener?.ReceiveMsg(heard);
        }
        await Clock.Delay(SilenceSeconds);
        if (mine == turn && !Conduct.Never)
            Listener?.HandleFinish();
    }
}
