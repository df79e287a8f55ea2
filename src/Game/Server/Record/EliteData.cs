/*
 * Records for each volume which levels are open or passed and which rewards are claimed, as
 * strings with one character for each place. Changes go through EliteData, which finds the volume,
 * lets it rewrite its string and then calls OnDataChange. A setter called directly on an ElitePref
 * changes the string without that call.
 */
using System.Text.Json.Serialization;

namespace Tovel.Game;

/// <summary>The player's way through the volumes of elite crosswords.</summary>
public sealed class EliteData : BaseSyncHandData
{
    public Dictionary<int, ElitePref> elitedata = [];

    public ElitePref GetElitePref(int id)
    {
        // An unknown volume is created and stored, so even a first read calls OnDataChange.
        if (!elitedata.ContainsKey(id))
            AddElitePref(id, new ElitePref());
        return elitedata[id];
    }

    public void AddElitePref(int id, ElitePref elitePref)
    {
        elitedata[id] = elitePref;
        OnDataChange();
    }

    public void SetRewardRewarded(int id, int rewardIndex) => Change(id, volume => volume.SetRewardRewarded(rewardIndex));

    public void SetLevelUnlock(int id, int levelIndex) => Change(id, volume => volume.SetLevelUnlock(levelIndex));

    public void SetLevelPass(int id, int levelIndex) => Change(id, volume => volume.SetLevelPass(levelIndex));

    private void Change(int id, Action<ElitePref> change)
    {
        change(GetElitePref(id));
        OnDataChange();
    }
}

/// <summary>One volume: a character for each level (0 locked, 1 open, 2 passed) and for each reward (1 claimed).</summary>
public sealed class ElitePref
{
    public const char Locked = '0', Unlocked = '1', Passed = '2';

    /// <summary>
    /// Twelve levels, of which the first two are open from the start.
    /// </summary>
    public string levelStatus = "110000000000";
    public string rewardStatus = "000";

    /// <summary>
    /// Worked out from levelStatus, so it is kept out of the JSON.
    /// </summary>
    [JsonIgnore] public bool IsBegun => levelStatus.Contains(Passed);

    [JsonIgnore] public bool IsFinished => NextLevel < 0;

    /// <summary>The first level that is open, else the first locked one; -1 when all are passed.</summary>
    [JsonIgnore] public int NextLevel => levelStatus.IndexOf(Unlocked) is >= 0 and var open ? open : levelStatus.IndexOf(Locked);

    public void SetLevelUnlock(int levelIndex) => levelStatus = With(levelStatus, levelIndex, Unlocked);

    public void SetLevelPass(int levelIndex) => levelStatus = With(levelStatus, levelIndex, Passed);

    public void SetRewardRewarded(int rewardIndex) => rewardStatus = With(rewardStatus, rewardIndex, '1');

    /// <summary>
    /// Builds a new string with one place changed: "110", index 2 and '2' give "112". An index
    /// outside the text changes nothing.
    /// </summary>
    private static string With(string text, int index, char mark) => string.Concat(text.Select((old, at) => at == index ? mark : old));
}
