/*
 * Takes the calls that mark levels, hints, wrong words and ad steps and drops them: the bodies
 * here are empty, so a call only evaluates its arguments and sends no event.
 */
namespace Tovel.Game;

/// <summary>The milestones that boards report.</summary>
public static partial class AOEReport
{
    public static void LevelPass(int level) { }

    public static void UseHint(int hintID) { }

    public static void FirstHint() { }

    public static void ADFunnel(string name) { }

    public static void LogWrongWords(int questionId, string answer, string wrongWord, int index) { }

    public static void IncentiveMorphShow(int tier, int coins) { }

    public static void IncentiveClick(int tier, int coins, int place) { }

    public static void AdCompleteReward(int tier, int coins, double ecpm) { }
}
