/*
 * Posts the lifetime score without handling a reply, and passes the list's reply through Accepted,
 * whose null reaches the callback too.
 */
namespace Tovel.Game;

/// <summary>The two messages of the lifetime cup.</summary>
public sealed class CupLifePlaySystemNet
{
    public void UploadScore(int Score) => GameServer.Post(new CupLifeRequestUploadScore { score = Score });

    public void GetRankList(Action<CupLifeRanListInfo?> callback) =>
        GameServer.Post(new CupLifeRankConfig(), answer => callback(answer.Accepted<CupLifeRanListInfo>()));
}
