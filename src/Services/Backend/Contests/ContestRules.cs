namespace Tovel.Services;

/// <summary>How the local backend holds its contests: server/config/Contests.json in the store folder, else the shipped contests.json.</summary>
public sealed class ContestRules
{
    public Contest race = new(), weekly = new(), lifetime = new();

    public static ContestRules Current =>
        BackendFiles.Read<ContestRules>("config", "Contests") ?? Json.Read<ContestRules>(Catalog.Text("contests.json") ?? "{}") ?? new();
}

/// <summary>One contest: a round begins every week from <see cref="first"/> on, and lasts <see cref="days"/>.</summary>
public sealed class Contest
{
    private const int Week = 7;

    public bool open;
    public DateTime first;
    public int days = Week;

    /// <summary>The player's level from which a round is open to him.</summary>
    public int fromLevel;

    /// <summary>How long stars count double in a race, and the minutes until they may again.</summary>
    public int doubleStarSeconds, doubleStarCDMins;

    /// <summary>How many simulated players take part, and about what the best of them reaches in a round.</summary>
    public int rivals, bestScore;

    /// <summary>What a level brings them, more or less.</summary>
    public int perLevel = 1;

    public List<CupWeeklyReward> rewards = [];

    /// <summary>The round that began last, counted from 1.</summary>
    public int Round() => Math.Max(1, (int)((LocalBackend.Now - first).TotalDays / Week) + 1);

    public DateTime StartOf(int round) => first.AddDays((round - 1) * Week);

    public DateTime EndOf(int round) => StartOf(round).AddDays(days);

    public bool Runs(int round) => LocalBackend.Now >= StartOf(round) && !HasEnded(round);

    public bool HasEnded(int round) => LocalBackend.Now >= EndOf(round);

    public bool Admits(Account? account) => fromLevel <= 1 || CloudRecord.NumberOf(account, nameof(PlayerSyncData.classicLevel)) >= fromLevel;

    /// <summary>How much of a round has passed, from 0 to 1.</summary>
    public double ShareOf(int round) => Math.Clamp((LocalBackend.Now - StartOf(round)).TotalDays / days, 0, 1);

    public CupWeeklyReward RewardOf(int place) => rewards.Where(tier => tier.rank >= place).MinBy(tier => tier.rank) ?? new();

    public static int SecondsUntil(DateTime time) => (int)Math.Ceiling((time - LocalBackend.Now).TotalSeconds);
}
