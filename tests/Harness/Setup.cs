/*
 * Runs the lives of a test one after another, each in its own process, and turns the first failure
 * into a test exception. The public overloads all lead to Run, which makes one temporary folder
 * for all the lives, so a later life can find what an earlier one left there. Bodies cross to the
 * other process as metadata tokens and the argument as JSON; Live starts the process and judges it
 * by its verdict file.
 */
using System.Diagnostics;
using System.Reflection;
using System.Runtime.CompilerServices;
using Xunit.Sdk;

namespace Tovel.Tests;

/// <summary>How the lives of one test begin, and the outer side of running them.</summary>
public sealed record Setup
{
    static readonly TimeSpan TimeLimit = TimeSpan.FromMinutes(3);

    public bool Development { get; init; }
    public int Seed { get; init; } = 1;
    Delegate? Preparation { get; init; }

    public Setup Before(Action prepare) => this with { Preparation = prepare };

    /// <summary>The preparation gets the same argument as the bodies.</summary>
    public Setup Before<T>(Action<T> prepare) => this with { Preparation = prepare };

    public void Game(params Action<Driver>[] lives) => Run(lives, null, withGame: true);

    public void Game<T>(T argument, params Action<Driver, T>[] lives) => Run(lives, argument, withGame: true);

    public void Engine(params Action<Driver>[] lives) => Run(lives, null, withGame: false);

    public void Engine<T>(T argument, params Action<Driver, T>[] lives) => Run(lives, argument, withGame: false);

    void Run(Delegate[] lives, object? argument, bool withGame)
    {
        var folder = Directory.CreateTempSubdirectory("tovel-test-");
        try
        {
            for (int i = 0; i < lives.Length; i++)
            {
                // A second life has to meet what the first one left, so the preparation goes to
                // the first alone.
                int? preparation = i == 0 && Preparation is not null ? TokenOf(Preparation) : null;
                var life = new Life(folder.FullName, TokenOf(lives[i]), preparation, Json.Write(argument), withGame, Development, Seed);
                if (Live(life) is { } failure) throw new XunitException(lives.Length > 1 ? $"In life {i + 1}: {failure}" : failure);
            }
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    /// <summary>Null if the life ended well. It has to say so itself: a process that just ends has failed.</summary>
    static string? Live(Life life)
    {
        // A verdict left by an earlier life must not be read as this one's.
        File.Delete(life.VerdictFile);
        var start = Again.StartInfo(typeof(Life).Assembly, Json.Write(life));
        start.RedirectStandardError = true;
        start.Environment["TZ"] = "UTC";
        using var process = Process.Start(start)!;
        // Drained on a thread of its own: a child that fills the pipe while nobody reads would
        // block and run into the time limit.
        var output = Task.Factory.StartNew(process.StandardError.ReadToEnd, TaskCreationOptions.LongRunning);
        bool ended = process.WaitForExit(TimeLimit);
        if (!ended) process.Kill(entireProcessTree: true);
        string verdict = !ended ? $"It did not end within {TimeLimit}."
            : File.Exists(life.VerdictFile) ? File.ReadAllText(life.VerdictFile)
            : $"The process ended early, with code {process.ExitCode}.";
        // An empty verdict file means success; a missing one is a failure even with exit code 0.
        return verdict == "" ? null : $"{verdict}\n{output.Result}".TrimEnd();
    }

    static int TokenOf(Delegate body)
    {
        // Captured variables become instance fields of the lambda's target, so a body that
        // captures "level" is refused by that name.
        if (body.Target?.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic) is [var captured, ..])
            throw new ArgumentException($"The body runs in another process and can't capture \"{captured.Name}\"; pass it as the argument.");
        if (body.Method.IsDefined(typeof(AsyncStateMachineAttribute))) throw new ArgumentException("The body can't be async; use game.Await(task).");
        return body.Method.MetadataToken;
    }
}
