/*
 * Checks that coming back to the game raises AppRestart only after a long enough absence, with a
 * counting command bound in place of the usual ones.
 */
namespace Tovel.Tests;

public class AbsenceTests
{
    [Fact]
    public void Only_a_return_after_more_than_two_hours_counts_as_a_restart() => Play.Game(game =>
    {
        CommandBinder.RemoveBinding(GameEvent.AppRestart);
        CommandBinder.AddBinding<CountRestarts>(GameEvent.AppRestart);
        // The expected counts add up: 119 minutes give none, 121 the first, and 5 leave it at 1.
        foreach (var (minutes, restarts) in new[] { (119, 0), (121, 1), (5, 1) })
        {
            Stage.Focus(false);
            Clock.Shift(TimeSpan.FromMinutes(minutes));
            Stage.Focus(true);
            Assert.Equal(restarts, CountRestarts.Count);
        }
    });

    sealed class CountRestarts : PlainCommand
    {
        public static int Count { get; private set; }

        public override void Execute() => Count++;
    }
}
