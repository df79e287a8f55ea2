/*
 * Takes scores and answers with rankings for two contests, keeping one Entrant file per account
 * and round. In the weekly cup TakeScore fills the current period, Leaders ranks it among
 * simulated rivals, and once the next period has begun Result offers the old one until Claim marks
 * it. The lifetime cup is a single round, number 1. The rules are read anew at each use of Cup or
 * AllTime, which refuse a closed contest.
 */
namespace Tovel.Services;

/// <summary>The weekly cup and the lifetime cup.</summary>
internal static class CupMessages
{
    private const string Weekly = "weekly", Lifetime = "lifetime";
    /// <summary>
    /// RowsListed cuts only the lists. Places are counted over the whole standings, so myRank can
    /// be 250 beside 100 rows.
    /// </summary>
    private const int RowsListed = 100, ResultsKept = 8;

    private static Contest Cup => ContestRules.Current.weekly is { open: true } cup ? cup : throw new Refusal(Refusal.Unknown);

    private static Contest AllTime => ContestRules.Current.lifetime is { open: true } cup ? cup : throw new Refusal(Refusal.Unknown);

    // Needs no login: a new player's first trophies come before the account.
    [Answers(ServerCode.CupMonlyConfig)]
    private static CupWeeklyRepConfigPacketData Period(Call call)
    {
        var cup = Cup;
        // A period keeps its number until the next week begins, so with days below 7 the countdown
        // is negative in between.
        return new() { acId = cup.Round(), countdown = Contest.SecondsUntil(cup.EndOf(cup.Round())) };
    }

    /// <summary>
    /// Stores a score only if it is for the current period and beats the stored one, so a repeated
    /// message changes nothing. The answer names the current period either way. A new entrant has
    /// score 0, so a first score of 0 writes no file.
    /// </summary>
    [Answers(ServerCode.CupMonlyUpScore)]
    private static CupWeeklyUploadScoreRepData TakeScore(Call call)
    {
        var message = call.As<CupWeeklyRequestUploadScore>();
        int period = Cup.Round();
        var entrant = Entrant.Of(Weekly, period, call.Account);
        if (message.acId == period && message.score > entrant.score)
        {
            (entrant.score, entrant.name, entrant.headImg, entrant.title) = (message.score, message.name, message.headImg, message.tittleId);
            entrant.Save(Weekly, period);
        }
        return new() { acId = period };
    }

    [Answers(ServerCode.CupMonlyRank)]
    private static CupWeeklyRanListInfo Leaders(Call call)
    {
        var standings = WeeklyStandings(Cup.Round());
        return new() { myRank = PlaceOf(call.Account, standings), rankingList = WeeklyRows(standings) };
    }

    [Answers(ServerCode.CupMonlyRewards)]
    private static List<CupWeeklyReward> Rewards(Call call) => Cup.rewards;

    [Answers(ServerCode.CupMonlyFind)]
    private static CupWeeklyFindData Result(Call call)
    {
        // Asked here and not when a score arrives: the record with the player's new level may still be on its way then.
        if (!Cup.Admits(call.Account))
            return new();
        // The oldest first: each is offered until it is claimed.
        int latest = Cup.Round() - 1;
        // In period 12 this looks at 4 to 11, in period 3 at 1 and 2, and in period 1 the loop
        // does not run.
        for (int period = Math.Max(1, latest - ResultsKept + 1); period <= latest; period++)
        {
            if (Entrant.Find(Weekly, period, call.Account) is not { claimed: false } entrant)
                continue;
            var standings = WeeklyStandings(period);
            int place = PlaceOf(call.Account, standings);
            // The tier with the smallest rank not below the place counts: with tiers 3 and 10,
            // place 5 gets tier 10 and place 11 an empty reward.
            var reward = Cup.RewardOf(place);
            return new()
            {
                my = new() { rank = place, score = entrant.score, acId = period, rewardId = reward.rewardId, rewardNum = reward.rewardNum },
                list = WeeklyRows(standings),
            };
        }
        return new();
    }

    /// <summary>
    /// Sets the mark only for a period before the current one in which the account has an entry;
    /// claiming again gets the same answer.
    /// </summary>
    [Answers(ServerCode.upMonlyGetReward)]
    private static string Claim(Call call)
    {
        int period = call.As<CupWeeklyClaim>().acId;
        if (period >= Cup.Round() || Entrant.Find(Weekly, period, call.Account) is not { } entrant)
            throw new Refusal(Refusal.Unknown);
        entrant.claimed = true;
        entrant.Save(Weekly, period);
        return "";
    }

    [Answers(ServerCode.CupLifeUpLoad)]
    private static string TakeTotal(Call call)
    {
        var entrant = Entrant.Of(Lifetime, 1, call.Account);
        // Overwrites the total even with a lower one, where TakeScore keeps the best.
        entrant.score = call.As<CupLifeRequestUploadScore>().score;
        entrant.Save(Lifetime, 1);
        return "";
    }

    [Answers(ServerCode.CupLifeRankList)]
    private static CupLifeRankListData LeadersOfAllTime(Call call)
    {
        var account = call.Account;
        // With a single round, the contest's days tell how long the rivals keep rising.
        var standings = Entrant.Standings(Lifetime, 1, AllTime, AllTime.ShareOf(1));
        var rows = standings.Take(RowsListed).Select((one, index) => new CupLifeRankListInfo
        {
            passportId = one.id,
            name = one.name,
            headImg = one.headImg,
            score = one.score,
            titleId = one.title,
            rank = index + 1,
            classicLevel = one.level,
            signDays = one.signDays,
            curHeadId = one.avatar,
            curHeadFrameId = one.frame,
        });
        return new() { myRank = PlaceOf(account, standings), rankList = [.. rows] };
    }

    /// <summary>
    /// For an ended period the share is 1, so the rivals stand at their final scores. On equal
    /// scores players come before rivals, as Standings lists them first and its sort is stable.
    /// </summary>
    private static List<Entrant> WeeklyStandings(int period) => Entrant.Standings(Weekly, period, Cup, Cup.ShareOf(period));

    // Whoever has no trophies yet comes after everybody else.
    private static int PlaceOf(Account account, List<Entrant> standings) => standings.TakeWhile(one => one.id != account.passportId).Count() + 1;

    private static List<CupWeeklyRankListInfo> WeeklyRows(List<Entrant> standings) =>
    [
        .. standings.Take(RowsListed).Select((one, index) => new CupWeeklyRankListInfo
        {
            tovelId = one.id,
            name = one.name,
            headImg = one.headImg,
            score = one.score,
            tittleId = one.title,
            rank = index + 1,
            classicLevel = one.level,
            signDays = one.signDays,
            curHeadId = one.avatar,
            curHeadFrameId = one.frame,
        }),
    ];
}
