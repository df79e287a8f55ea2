using System.Reflection;
using System.Runtime.CompilerServices;
using VideZozadazor.Prefs;

namespace Tovel.Tests;

/// <summary>One body of a test, as it is handed to the process that runs it. Methods are named by their metadata tokens.</summary>
sealed record Life(string Folder, int Body, int? Preparation, string Argument, bool WithGame, bool Development, int Seed)
{
    const string LastSignIn = "player_last_sign_date", DayEnd = "23:59:59", LastInvitation = "Trivia.LastPopupTime";

    /// <summary>Windows that would open by themselves: the piggy bank's, and those of an event, whose calendar waits for all its shops.</summary>
    public static readonly string[] HeldBack =
        ["PiggyBankDialog", "ActivityShopUI", "SummerSignInRewardsUI2025", "ActivitySnakeChainGiftDialog", "ThreeYearCakeDialog"];

    /// <summary>Empty when all went well; otherwise what went wrong.</summary>
    public string VerdictFile => Path.Combine(Folder, "verdict.txt");

    static void Main(string[] args) => Json.Read<Life>(args[0])!.Live();

    void Live()
    {
        Console.SetOut(Console.Error);
        Log.Written += entry =>
        {
            if (entry.Level == LogLevel.Warning) Console.Error.WriteLine(entry);
        };
        var game = new Driver(new LaunchOptions { StoreFolder = Path.Combine(Folder, "store"), Development = Development, Seed = Seed });
        game.Killing += () => Judge(game, null);
        try
        {
            // Ads would step into the way of every other feature's test.
            if (Outside.Get(LocalAdMediation.Service) == "") Outside.Set(LocalAdMediation.Service, "nofill");
            if (Preparation is { } preparation) Invoke(preparation, game);
            // So would the daily sign-in. Each life begins with today's taken, until a test has taken or opened one itself.
            if (WithGame && (!Store.Has(LastSignIn) || Store.GetText(LastSignIn).EndsWith(DayEnd)))
                Store.SetText(LastSignIn, $"{Clock.UtcNow:MM/dd/yyyy} {DayEnd}");
            // And the starter box, which opens from a day's second start on.
            BusinessSystem.hadShowIceBreak = true;
            if (WithGame) ((HashSet<string>)LaterWindows.Names).UnionWith(HeldBack);
            // And the quiz, which invites once a day from level 92 on.
            if (WithGame && !Store.Has(LastInvitation)) PrefUtil.SetDate(LastInvitation, Clock.UtcNow);
            if (WithGame) game.Load();
            Invoke(Body, game);
            game.Quit();
            Judge(game, null);
        }
        catch (Exception e)
        {
            Judge(game, e);
        }
        Environment.Exit(0);
    }

    void Judge(Driver game, Exception? failure)
    {
        var logged = game.Errors().Distinct().Take(5).Select(error => $"Logged: {error}");
        File.WriteAllText(VerdictFile, string.Join("\n\n", failure is null ? logged : logged.Prepend(Told(failure))));
    }

    // The frames by which the harness reached the body tell nothing.
    static string Told(Exception failure) => string.Join('\n', failure.ToString().Split('\n')
        .Where(line => !line.Contains("at System.Reflection.") && !line.Contains($"at {typeof(Life)}.")));

    void Invoke(int token, Driver game)
    {
        var method = typeof(Life).Module.ResolveMethod(token)!;
        object? target = method.IsStatic ? null : RuntimeHelpers.GetUninitializedObject(method.DeclaringType!);
        object?[] arguments = [.. method.GetParameters().Select(p => p.ParameterType == typeof(Driver) ? game : Json.Read(Argument, p.ParameterType))];
        method.Invoke(target, BindingFlags.DoNotWrapExceptions, null, arguments, null);
    }
}
