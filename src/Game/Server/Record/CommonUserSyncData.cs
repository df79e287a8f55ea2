using System.Globalization;

namespace Tovel.Game;

/// <summary>The dollar prices that the player has paid since the last event began.</summary>
public sealed class CommonUserSyncData : BaseSyncHandData
{
    public List<float> CommonBuySeq = [];

    public void AddPrice(string? price)
    {
        if (!float.TryParse(price, NumberStyles.Float, CultureInfo.InvariantCulture, out var dollars))
            return;
        CommonBuySeq.Add(dollars);
        OnDataChange();
    }

    public int CountBuySeq() => CommonBuySeq.Count;

    /// <summary>Only for a player who has bought something.</summary>
    public float MaxBuySeq() => CommonBuySeq.Max();

    public void ClearBuySeq()
    {
        CommonBuySeq.Clear();
        OnDataChange();
    }

    public override BaseSyncHandData Clone() => new CommonUserSyncData { CommonBuySeq = [.. CommonBuySeq] };

    public override bool IsEqual(BaseSyncHandData? other) => other is CommonUserSyncData data && data.CommonBuySeq.Count == CommonBuySeq.Count;
}
