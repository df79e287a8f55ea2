namespace Tovel.Services;

/// <summary>A player in one round of a contest. Those of real accounts lie in server/CONTEST-ROUND/; rivals are worked out.</summary>
internal sealed class Entrant
{
    private const int Avatars = 14, Frames = 14, Titles = 12;

    private static readonly Lazy<List<string>> Names = new(() =>
        (SheetReader.Load("NameConfig_girls.asset") as NameConfig)?.dataList.ConvertAll(row => row.Name) ?? ["Player"]);

    public string id = "", name = "", headImg = "";
    public int score, title, trophies, level, signDays, avatar, frame;
    public bool claimed;

    public static Entrant? Find(string contest, int round, Account account) => BackendFiles.Read<Entrant>($"{contest}-{round}", account.passportId);

    /// <summary>The account's entry, or a new one, looking as the account's record does now.</summary>
    public static Entrant Of(string contest, int round, Account account)
    {
        var record = CloudRecord.Of(account)?.syncData;
        var entrant = Find(contest, round, account) ?? new() { id = account.passportId, headImg = account.handUrl ?? "" };
        entrant.name = account.userName ?? entrant.name;
        entrant.level = Number(nameof(PlayerSyncData.classicLevel));
        entrant.signDays = Number(nameof(PlayerSyncData.signDays));
        entrant.title = Number(nameof(PlayerSyncData.currentTitleId));
        entrant.avatar = Number(nameof(PlayerSyncData.curHeadId));
        entrant.frame = Number(nameof(PlayerSyncData.curHeadFrameId));
        return entrant;

        int Number(string member) => int.TryParse(record?[member]?.ToString(), out int number) ? number : 0;
    }

    /// <summary>Everybody in a round, the best first. The same round always has the same rivals, and their scores only rise.</summary>
    public static List<Entrant> Standings(string contest, int round, Contest rules, double share)
    {
        // Who left all rivals behind the last time meets stronger ones.
        double best = Math.Max(rules.bestScore, Players(contest, round - 1).Select(player => player.score * 1.2).DefaultIfEmpty().Max());
        return [.. Players(contest, round).Concat(Rivals(contest, round, rules, best, share)).OrderByDescending(entrant => entrant.score)];
    }

    public void Save(string contest, int round) => BackendFiles.Write($"{contest}-{round}", id, this);

    private static IEnumerable<Entrant> Players(string contest, int round) =>
        BackendFiles.Names($"{contest}-{round}").Select(name => BackendFiles.Read<Entrant>($"{contest}-{round}", name)).OfType<Entrant>();

    /// <summary>How far a rival is who plays once a day, for so long a part of it from that hour on.</summary>
    private static double Progress(double daysPassed, int days, double hour, double length)
    {
        double sinceFirst = Math.Max(0, daysPassed - hour);
        return (Math.Floor(sinceFirst) + Math.Min(1, sinceFirst % 1 / length)) / days;
    }

    private static IEnumerable<Entrant> Rivals(string contest, int round, Contest rules, double best, double share)
    {
        var dice = new Random(contest.Sum(letter => letter) * 10007 + round);
        string[] names = [.. Names.Value];
        dice.Shuffle(names);
        for (int number = 0; number < rules.rivals; number++)
        {
            // A few play a lot and most a little; some start early, some catch up late.
            double final = best * Math.Pow(dice.NextDouble(), 3) + dice.Next(5, 30);
            double length = 0.04 + 0.12 * dice.NextDouble();
            double progress = Progress(share * rules.days, rules.days, (1 - length) * dice.NextDouble(), length);
            // Won levels bring it, so it rises in steps.
            double step = rules.perLevel * (0.6 + 0.8 * dice.NextDouble());
            int score = (int)(Math.Floor(final * Math.Pow(progress, 0.6 + 0.8 * dice.NextDouble()) / step) * step);
            int level = (int)(final / 30) + dice.Next(30, 400);
            yield return new()
            {
                id = $"rival-{number + 1}",
                name = names[number % names.Length],
                headImg = $"head_{dice.Next(1, 21)}",
                score = score,
                level = level,
                trophies = level * 30,
                signDays = level / dice.Next(4, 12),
                title = dice.Next(0, Titles + 1),
                avatar = dice.Next(1, Avatars + 1),
                frame = dice.Next(0, Frames + 1),
            };
        }
    }
}
