/*
 * Keeps a count for each id and reports additions through OnDataChange, while copying and
 * comparing work on the entire dictionary.
 */
namespace Tovel.Game;

/// <summary>Counts by id, kept whole in one field.</summary>
public class SubCountData : BaseSyncHandData
{
    public Dictionary<string, int> idCountDic = [];

    public virtual void AddData(string id, int count)
    {
        if (count <= 0)
            return;
        idCountDic[id] = GetCount(id) + count;
        OnDataChange();
    }

    public int GetCount(string id) => idCountDic.GetValueOrDefault(id);

    /// <summary>
    /// Copies the dictionary, so later additions on one side do not show on the other.
    /// </summary>
    public void SetCloneData(SubCountData? target)
    {
        if (target != null)
            idCountDic = new(target.idCountDic);
    }

    /// <summary>
    /// With equal sizes, finding each own pair in the other proves both the same, whatever their
    /// order.
    /// </summary>
    public override bool IsEqual(BaseSyncHandData? other) =>
        other is SubCountData counts && counts.idCountDic.Count == idCountDic.Count && idCountDic.All(counts.idCountDic.Contains);
}
