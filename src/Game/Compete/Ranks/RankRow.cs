namespace Tovel.Game;

/// <summary>One player of a rank list, whichever contest it is.</summary>
public sealed class RankRow
{
    public required string Id { get; init; }

    public string Name { get; init; } = "";

    /// <summary>A picture's name or address, as the player's device sent it.</summary>
    public string HeadImg { get; init; } = "";

    public int Score { get; set; }

    public int Rank { get; set; }

    public int Title { get; init; }

    public int Level { get; init; }

    public int Trophies { get; init; }

    public int SignDays { get; init; }

    public int Avatar { get; init; }

    public int Frame { get; init; }

    /// <summary>What the place wins at the end.</summary>
    public InventoryInfo? Reward { get; set; }

    public bool Claimed { get; init; }

    public bool IsOwn => IsOwnId(Id);

    /// <summary>The lists name players by login; older rooms of the race name them by device.</summary>
    public static bool IsOwnId(string id) => id != "" && (id == PlayerLoginSystem.Current.LoginID.Value || id == PlayerLoginSystem.Current.AFID.Value);

    public static RankRow Of(CupWeeklyRankListInfo row) => new()
    {
        Id = row.tovelId,
        Name = row.name,
        HeadImg = row.headImg,
        Score = row.score,
        Rank = row.rank,
        Title = row.tittleId,
        Level = row.classicLevel,
        Trophies = row.score,
        SignDays = row.signDays,
        Avatar = row.curHeadId,
        Frame = row.curHeadFrameId,
    };

    public static RankRow Of(CupLifeRankListInfo row) => new()
    {
        Id = row.passportId,
        Name = row.name,
        HeadImg = row.headImg,
        Score = row.score,
        Rank = row.rank,
        Title = row.titleId,
        Level = row.classicLevel,
        Trophies = row.score,
        SignDays = row.signDays,
        Avatar = row.curHeadId,
        Frame = row.curHeadFrameId,
    };

    public static RankRow Of(RankListInfo row) => new()
    {
        Id = row.passportId,
        Name = row.name,
        HeadImg = row.headImg,
        Score = row.score,
        Rank = row.rank,
        Title = row.tittleId,
        Level = row.classicLevel,
        Trophies = row.wisdom,
        SignDays = row.signDays,
        Avatar = row.curHeadId,
        Frame = row.curHeadFrameId,
        Reward = row is { rewardIdV2: > 0, rewardNumV2: > 0 } ? new((InventoryType)row.rewardIdV2, row.rewardNumV2) : null,
        Claimed = row.type != 0,
    };

    /// <summary>The player as this device knows him, for a list that lacks him.</summary>
    public static RankRow Own(int score, int rank) => new()
    {
        Id = PlayerLoginSystem.Current.LoginID.Value,
        Score = score,
        Rank = rank,
        Title = Player.currentTitleId.Value,
        Level = Player.ClassicLevel.Value,
        Trophies = Player.Cup.Value,
        SignDays = Player.SignDays.Value,
    };

    /// <summary>
    /// The rows by score, numbered anew, with the player's own at the score that this device knows. A list names only the first so many, so
    /// a player below all of them keeps the place that the server told.
    /// </summary>
    public static List<RankRow> Standings(IEnumerable<RankRow> listed, int ownScore, int ownPlace)
    {
        var rows = listed.ToList();
        var own = rows.Find(row => row.IsOwn);
        bool beyond = own == null;
        if (own == null)
            rows.Add(own = Own(ownScore, ownPlace));
        own.Score = ownScore;
        rows = [.. rows.OrderByDescending(row => row.Score)];
        foreach (var (index, row) in rows.Index())
            row.Rank = index + 1;
        if (beyond && rows[^1] == own)
            own.Rank = Math.Max(own.Rank, ownPlace);
        return rows;
    }
}
