/*
 * Sends the weekly cup's requests through GameServer and turns the answers into stored state or a
 * callback's argument. GetConfig writes the period into DataManager.CupWeeklyData, brings the
 * player's cup id and score in line with it, and then wakes the play system. UploadScore sends
 * that same id, so it relies on an earlier config, and it asks for a new one when the server
 * answers with another period.
 */
namespace Tovel.Game;

/// <summary>The six messages of the weekly cup. A call that fails answers null.</summary>
public sealed class CupWeeklyPlaySystemNet(CupWeeklyPlaySystem frps)
{
    private static string DeviceId => PlayerLoginSystem.Current.AFID.Value;

    public void GetConfig() => GameServer.Post(new CupWeeklyRequestConig { deviceId = DeviceId }, answer =>
    {
        var cup = DataManager.CupWeeklyData;
        // A null reading matches neither case and leaves ConfigInit as it was; a reply without
        // success or without data clears it.
        switch (answer.Read<CupWeeklyRepConfigPacket>())
        {
            case { code: BaseResponse.Success, data: { } period }:
                cup.RepFastRaceConfigPacketData = period;
                // The score belongs to one period: a new id sets it back to 0, the same id keeps
                // it.
                if (Player.cupMonID.Value != period.acId)
                    (Player.cupMonID.Value, Player.cupMonScore.Value) = (period.acId, 0);
                cup.ConfigInit = true;
                frps.OnConfigLoad();
                break;
            case not null:
                cup.ConfigInit = false;
                break;
        }
    });

    public void UploadScore(int Score, string HeadImg, Action<CupWeeklyUploadScoreRepData?>? callback)
    {
        var request = new CupWeeklyRequestUploadScore
        {
            acId = Player.cupMonID.Value,
            name = PlayerInfoSystem.Current.GetPlayerName(),
            headImg = HeadImg,
            score = Score,
            deviceId = DeviceId,
            tittleId = Player.currentTitleId.Value,
        };
        GameServer.Post(request, answer =>
        {
            var counted = answer.Accepted<CupWeeklyUploadScoreRep>()?.data;
            // The callback below doesn't wait for the new config, so it may run while the old id
            // is still stored.
            if (counted != null && counted.acId != Player.cupMonID.Value)
                GetConfig();
            callback?.Invoke(counted);
        });
    }

    public void GetRankList(Action<CupWeeklyRanListInfo?> callback) => GameServer.Post(new CupWeeklyRankConfig(), answer =>
    {
        var list = answer.Accepted<CupWeeklyRankList>()?.data;
        // The rank is the position in the list, so the first row gets 1; without a list the loop
        // has nothing to do.
        foreach (var (index, row) in (list?.rankingList ?? []).Index())
            row.rank = index + 1;
        callback(list);
    });

    public void GetRewards(Action<List<CupWeeklyReward>?> callback) =>
        GameServer.Post(new BaseRequestParam(ServerCode.CupMonlyRewards), answer => callback(answer.Accepted<CupWeeklyRewards>()?.data));

    /// <summary>An empty result says that there is none; null, that the server has not said.</summary>
    public void FindReward(Action<CupWeeklyFindData?> callback) => GameServer.Post(new BaseRequestParam(ServerCode.CupMonlyFind),
        answer => callback(answer.Accepted<CupWeeklyFindBack>() is { } reply ? reply.data ?? new() : null));

    public void GetReward(int period) => GameServer.Post(new CupWeeklyClaim { acId = period });
}
