namespace Tovel.Game;

/// <summary>The ranking by all trophies ever won: uploads the total at each change, and keeps the last list.</summary>
public sealed class CupLifePlaySystem : ISystem
{
    public CupLifePlaySystemNet net { get; } = new();

    public CupLifeRanListInfo? _lifeRanList { get; private set; }

    private static IntSyncField Trophies => Player.Cup;

    public override void InitSystem()
    {
        base.InitSystem();
        GetRankList(null);
        Trophies.DataUpdateEvent += UpScore;
    }

    public void UpScore() => net.UploadScore(Trophies.Value);

    public void GetRankList(Action<CupLifeRanListInfo?>? callback) => net.GetRankList(list =>
    {
        if (list != null)
        {
            _lifeRanList = list;
            Trophies.ResetLastValue();
        }
        callback?.Invoke(list);
    });
}
