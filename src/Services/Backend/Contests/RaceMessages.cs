/*
 * Answers the game's race requests from stored entrants and the current contest rules. A player
 * asks for the state first, which hands out the id of a round; joining with that id saves an
 * Entrant, and the later requests look that entrant up and get an empty answer or a refusal
 * without it. Joining and uploading need a running round, a claim one that has ended. Places and
 * rewards are worked out anew by Rows on each request, so they follow from the saved scores.
 */
namespace Tovel.Services;

/// <summary>The six functions of the race. Each race has one room.</summary>
internal static class RaceMessages
{
    private const string Kind = "race";
    private const int Room = 1;

    /// <summary>
    /// This goes through ContestRules.Current on each access, so State and Rows keep it in a local
    /// and take their figures from one set of rules.
    /// </summary>
    private static Contest Race => ContestRules.Current.race;

    /// <summary>
    /// With this switch on, State skips both Race.open and the check of who is admitted.
    /// </summary>
    private static bool OpensForAll => Outside.ConductOf(Kind).Has("open");

    private static bool IsOpen => OpensForAll || Race.open;

    /// <summary>
    /// Three cases are tried in order. If Round gives 7 and 7 runs, the answer is round 7 with its
    /// remaining time. If 7 is over and the player's row holds an unclaimed reward, it is 7 again
    /// as OverForPlayer. Otherwise, also once Claim has set the type to 1, it is 8 with the seconds
    /// until that starts.
    /// </summary>
    [Answers("/tovelAcInit"), Answers("/tovelAcInittest")]
    private static RepFastRaceConfigPacketData State(Call call)
    {
        if (!IsOpen || !(OpensForAll || Race.Admits(call.AccountIfAny)))
            return new() { status = RaceStatus.Ended };

        var race = Race;
        int id = race.Round();
        if (race.Runs(id))
        {
            // The panel shows for the first 24 hours of the round: 23 hours after the start
            // showPanel is 1, from 24 hours on it is 0.
            return new()
            {
                status = RaceStatus.Running,
                acId = id,
                countdown = Contest.SecondsUntil(race.EndOf(id)),
                showPanel = LocalBackend.Now < race.StartOf(id).AddDays(1) ? 1 : 0,
                doubleStarSeconds = race.doubleStarSeconds,
                doubleStarCDMins = race.doubleStarCDMins,
            };
        }

        // A new id makes the game forget its room, so the old one stays for as long as a reward waits in it.
        return OwnRow(call, id) is { type: 0, rewardNumV2: > 0 }
            ? new() { status = RaceStatus.OverForPlayer, acId = id }
            : new() { status = RaceStatus.Ended, acId = id + 1, countdown = Contest.SecondsUntil(race.StartOf(id + 1)) };
    }

    [Answers("/tovelAcRoom"), Answers("/tovelAcRoomTest")]
    private static FastRaceRoomRepData Join(Call call)
    {
        var message = call.As<RequestRoom>();
        // An id of another round, or of one that no longer runs, gets an empty answer and saves
        // nothing.
        if (!Runs(message.acId))
            return new();
        // Only the name, picture and trophies are set here. The score is left alone, since
        // TakeScore is what raises it.
        var entrant = Entrant.Of(Kind, message.acId, call.Account);
        (entrant.name, entrant.headImg, entrant.trophies) = (message.name ?? "", message.headImg ?? "", message.wisdom);
        entrant.Save(Kind, message.acId);
        return new() { roomId = Room, roomGroup = "A", status = RaceStatus.Running };
    }

    [Answers("/tovelAcUp"), Answers("/tovelAcUpTest")]
    private static UploadScoreRepData TakeScore(Call call)
    {
        var message = call.As<RequestUploadScore>();
        // The player must have joined this round before: Find, unlike the call in Join, may give
        // nothing, and then the score is dropped.
        if (!Runs(message.acId) || message.roomId != Room || Entrant.Find(Kind, message.acId, call.Account) is not { } entrant)
            return new();
        // The best score counts, so uploads may come late or twice: with 120 saved, 90 changes
        // nothing and 150 replaces it.
        entrant.score = Math.Max(entrant.score, message.score);
        (entrant.name, entrant.headImg, entrant.trophies) = (message.name, message.headImg, message.wisdom);
        (entrant.title, entrant.avatar, entrant.frame) = (message.tittleId, message.curHeadId, message.curHeadFrameId);
        (entrant.level, entrant.signDays) = (message.classicLevel, message.signDays);
        entrant.Save(Kind, message.acId);
        return new() { status = RaceStatus.Running };
    }

    [Answers("/tovelAcGet"), Answers("/tovelAcGetTest")]
    private static RanListInfo List(Call call)
    {
        int id = call.As<RankConfig>().acId;
        // Only an entrant of the round may see its list; for others OwnRow gives null.
        return OwnRow(call, id) == null ? throw new Refusal(Refusal.Unknown) : new() { status = StatusOf(id), rankingList = Rows(id) };
    }

    [Answers("/tovelAcRink"), Answers("/tovelAcRinkTest")]
    private static MyRankInfo Place(Call call)
    {
        int id = call.As<RankConfig>().acId;
        var row = OwnRow(call, id) ?? throw new Refusal(Refusal.Unknown);
        return new() { status = StatusOf(id), rink = row.rank, rewardIdV2 = row.rewardIdV2, rewardNumV2 = row.rewardNumV2, type = row.type };
    }

    [Answers("/tovelAcAward"), Answers("/tovelAcAwardTest")]
    private static string Claim(Call call)
    {
        int id = call.As<RequestReward>().acId;
        // The standings must be final before a reward is taken, so a claim during the round is
        // refused.
        if (Entrant.Find(Kind, id, call.Account) is not { } entrant || !Race.HasEnded(id))
            throw new Refusal(Refusal.Unknown);
        // The flag turns the row's type to 1, which lets State move on to the next round. A
        // repeated claim sets it again and gets the same answer.
        entrant.claimed = true;
        entrant.Save(Kind, id);
        return "";
    }

    private static bool Runs(int id) => IsOpen && id == Race.Round() && Race.Runs(id);

    private static int StatusOf(int id) => Race.HasEnded(id) ? RaceStatus.Ended : RaceStatus.Running;

    /// <summary>
    /// Goes through the whole standings, because an entrant's rank and reward exist only in
    /// relation to the others.
    /// </summary>
    private static RankListInfo? OwnRow(Call call, int id) =>
        Entrant.Find(Kind, id, call.Account) is { } entrant ? Rows(id).Find(row => row.passportId == entrant.id) : null;

    private static List<RankListInfo> Rows(int id)
    {
        var race = Race;
        // Standings decides the order; the rank is the index plus one, so the third entry gets
        // rank 3 and RewardOf(3).
        return [.. Entrant.Standings(Kind, id, race, race.ShareOf(id)).Select((one, index) =>
        {
            // Somebody who joined but never scored keeps a rank and gets an empty reward.
            var reward = one.score > 0 ? race.RewardOf(index + 1) : new();
            return new RankListInfo
            {
                headImg = one.headImg,
                name = one.name,
                passportId = one.id,
                score = one.score,
                type = one.claimed ? 1 : 0,
                rewardIdV2 = reward.rewardId,
                rewardNumV2 = reward.rewardNum,
                tittleId = one.title,
                wisdom = one.trophies,
                rank = index + 1,
                classicLevel = one.level,
                signDays = one.signDays,
                curHeadId = one.avatar,
                curHeadFrameId = one.frame,
            };
        })];
    }
}
