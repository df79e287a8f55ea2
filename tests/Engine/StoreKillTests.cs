/*
 * Checks that the store survives being killed at random moments while it writes. A hundred phases
 * run WriteUntilKilled one after the other on the same store, and a last phase counts the rounds.
 * CheckedRound opens each phase by judging what the kill before it left behind.
 */
using System.Diagnostics;

namespace Tovel.Tests;

/// <summary>A class of its own, so that its hundred processes run beside the other tests.</summary>
public class StoreKillTests
{
    const int Keys = 40;

    [Fact]
    public void A_hundred_kills_in_the_middle_of_writing_each_leave_a_whole_state() =>
        Play.Engine([.. Enumerable.Repeat(WriteUntilKilled, 100), _ => Assert.True(CheckedRound() >= 100)]);

    static void WriteUntilKilled(Driver game)
    {
        int round = CheckedRound();
        using var flushed = PrivateFiles.Open(FlushedFile, FileMode.OpenOrCreate);
        // Started after the first flush, so each phase adds at least one lasting round and a
        // hundred phases reach round 100. The wait is 0 to 20 ms.
        var killer = new System.Threading.Thread(() =>
        {
            var until = TimeSpan.FromMilliseconds(Random.Shared.NextDouble() * 20);
            for (var watch = Stopwatch.StartNew(); watch.Elapsed < until;) System.Threading.Thread.Yield();
            game.Kill();
        });
        for (bool first = true; ; first = false)
        {
            round++;
            for (int key = 0; key < Keys; key++) Store.SetText($"key {key}", TextOf(round));
            Store.SetInt("round", round);
            if (first || round % 3 == 0)
            {
                Store.Flush();
                // Written after Flush returns, so the number in this file cannot run ahead of what
                // was flushed.
                RandomAccess.Write(flushed.SafeFileHandle, BitConverter.GetBytes(round), 0);
            }
            if (first) killer.Start();
            Stage.Frame(0.1f);
        }
    }

    static string FlushedFile => Path.Combine(Store.Folder, "flushed");

    /// <summary>
    /// The length changes with the round, from 2000 to 5000 characters: round 10 gives 10 % 7 = 3,
    /// so 3500.
    /// </summary>
    static string TextOf(int round) => round == 0 ? "" : $"{round}".PadRight(2000 + round % 7 * 500, '.');

    /// <summary>All keys are of one round, and that is not older than the last flush.</summary>
    static int CheckedRound()
    {
        int round = Store.GetInt("round");
        Assert.Null(Store.TakeNotice());
        for (int key = 0; key < Keys; key++) Assert.True(TextOf(round) == Store.GetText($"key {key}"), $"Key {key} is not of round {round}.");
        if (File.Exists(FlushedFile)) Assert.InRange(round, BitConverter.ToInt32(File.ReadAllBytes(FlushedFile)), int.MaxValue);
        return round;
    }
}
