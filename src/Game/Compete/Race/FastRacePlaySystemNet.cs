/*
 * Carries the race's requests to the server and puts the answers into DataManager.FastRaceData or
 * hands them to a callback. Each request goes out through Post, which passes on null when the
 * answer isn't accepted. GetConfig comes first: it settles the race id, and its event lets the
 * play system ask for a room or upload the score. CreateRoom stores the room id and group that the
 * score, rank and reward messages then send along.
 */
namespace Tovel.Game;

/// <summary>The six messages of the race. A call that fails in any way answers null, and changes nothing.</summary>
public sealed class FastRacePlaySystemNet
{
    private static FastRaceData Race => DataManager.FastRaceData;

    private static string DeviceId => PlayerLoginSystem.Current.AFID.Value;

    public void GetConfig() =>
        Post<RepFastRaceConfigPacket>(URLSetting.SERVER_FastRaceConfig_URL, new RequestConig { acId = Race.ActivityID, deviceId = DeviceId }, reply =>
        {
            if (reply?.data is not { } config)
                return;
            // Must be stored before the calls below, since both check ConfigInit: without a config
            // NewActivityStart would skip offering the boost, and RefreshFRStar would do nothing.
            Race.RepFastRaceConfigPacketData = config;
            // Another race id drops the old room and score, so listeners to the event below find
            // RoomId 0 and can ask for a new room.
            if (Race.ActivityID != config.acId)
                Race.NewActivityStart(config.acId);
            Race.RefreshFRStar();
            EventDispatcher.TriggerEvent(GlobalEvents.FRConfigInited);
        });

    public void CreateRoom(Action<FastRaceRoomRepData?> callback)
    {
        var request = new RequestRoom
        {
            acId = Race.ActivityID,
            level = Player.ClassicLevel.Value,
            name = PlayerInfoSystem.Current.GetPlayerName(),
            headImg = PlayerInfoSystem.Current.GetPlayerHeadUrl(),
            deviceId = DeviceId,
            wisdom = Player.Cup.Value,
            signDays = Player.SignDays.Value,
            classicLevel = Player.ClassicLevel.Value,
        };
        Post<FastRaceRoomRepPack>(URLSetting.SERVER_FastRaceRoom_URL, request, reply =>
        {
            // Only status 1 counts as joined; with any other the stored room stays as it was and
            // the callback gets null.
            var room = reply?.data is { status: RaceStatus.Running } joined ? joined : null;
            if (room != null)
                (Race.RoomId, Race.RoomGroup) = (room.roomId, room.roomGroup);
            // Comes after the room is stored, because the play system's callback gives up while
            // RoomId is still 0.
            callback(room);
        });
    }

    /// <summary>
    /// Head and frame ids are kept as text; one that doesn't parse as a number is sent as 0.
    /// </summary>
    public void UploadScore(int Score, string HeadImg, Action<UploadScoreRepData?> callback)
    {
        var request = new RequestUploadScore
        {
            acId = Race.ActivityID,
            roomId = Race.RoomId,
            roomGroup = Race.RoomGroup,
            name = PlayerInfoSystem.Current.GetPlayerName(),
            headImg = HeadImg,
            score = Score,
            deviceId = DeviceId,
            tittleId = Player.currentTitleId.Value,
            classicLevel = Player.ClassicLevel.Value,
            signDays = Player.SignDays.Value,
            curHeadId = int.TryParse(Player.CurHeadID.Value, out int head) ? head : 0,
            curHeadFrameId = int.TryParse(Player.CurHeadFrameID.Value, out int frame) ? frame : 0,
            wisdom = Player.Cup.Value,
        };
        Post<UploadScoreRep>(URLSetting.SERVER_FastRaceUploadScore_URL, request, reply => callback(reply?.data));
    }

    public void GetRankList(Action<RanListInfo?> callback) =>
        Post<RankList>(URLSetting.SERVER_FastRaceRankList_URL, AboutRoom<RankConfig>(ServerCode.GetFastRaceList), reply =>
        {
            // The rank is the position in the list: index 0 becomes 1.
            foreach (var (index, row) in (reply?.data?.rankingList ?? []).Index())
                row.rank = index + 1;
            callback(reply?.data);
        });

    public void GetPlayerRank(Action<MyRankIndex?> callback) =>
        Post(URLSetting.SERVER_FastRaceMyRank_URL, AboutRoom<RankConfig>(ServerCode.GetFastRaceRank), callback);

    /// <summary>
    /// The reply carries no data of its own, so an accepted answer is itself the sign that the
    /// claim went through.
    /// </summary>
    public void Reward(Action<bool> callback) =>
        Post<RewardRep>(URLSetting.SERVER_FastRaceGetReward_URL, AboutRoom<RequestReward>(ServerCode.GetFastRaceReward),
            reply => callback(reply != null));

    private static T AboutRoom<T>(ServerCode message) where T : RankConfig, new() =>
        new() { mId = (int)message, acId = Race.ActivityID, roomId = Race.RoomId, roomGroup = Race.RoomGroup, deviceId = DeviceId };

    private static void Post<T>(string url, BaseRequestParam request, Action<T?> callback) where T : BaseResponse =>
        WebRequestPostUtility.Instance.PostJson(url, answer => callback(answer.Accepted<T>()), Json.Write(request),
            PlayerLoginSystem.Current.GetFastRaceHeaders());
}
