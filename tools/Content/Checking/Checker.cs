using Tovel.Engine;

namespace Tovel.Content;

/// <summary>Proves the rules on the levels as they were packed. It reads the bank and the files, and knows nothing of how they were made.</summary>
public static class Checker
{
    public static List<string> Faults(Bank bank, Pack pack, List<Level> levels)
    {
        var rules = new LevelRules(bank);
        return
        [
            .. BankRules.Faults(bank),
            .. levels.SelectMany(level => rules.Faults(level).Select(fault => $"Level {level.Number}: {fault}")),
            .. SequenceRules.Faults(bank, levels),
            .. JourneyRules.Faults(bank, pack, levels),
        ];
    }
}
