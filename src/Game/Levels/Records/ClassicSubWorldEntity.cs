/*
 * Describes a chapter and numbers its levels; SubWorldLoad must run before the indexes and the
 * dictionary can be used.
 */
using System.Text.Json.Serialization;

namespace Tovel.Game;

/// <summary>A chapter of a world.</summary>
public class ClassicSubWorldEntity
{
    public int ID;
    public string Name = "";
    public int RewardID;
    public List<ClassicPackage> Packages = [];

    /// <summary>Level ids by level number.</summary>
    [JsonIgnore] public Dictionary<int, int> LevelIdDict = [];

    [JsonIgnore] public int StartLevelIndex;
    [JsonIgnore] public int EndLevelIndex;

    public Dictionary<int, int> GetLevelIdDict() => LevelIdDict;

    /// <summary>
    /// The caller passes the same counter from chapter to chapter. Starting at 1, a package with
    /// two ids takes 1 and 2, its card level 3, and the counter leaves at 4.
    /// </summary>
    public void SubWorldLoad(ref int nextLevel)
    {
        StartLevelIndex = nextLevel;
        LevelIdDict.Clear();
        foreach (var package in Packages)
        {
            package.StartLevelIndex = nextLevel;
            foreach (int id in package.LevelIDs) LevelIdDict[nextLevel++] = id;
            package.EndLevelIndex = nextLevel;
            LevelIdDict[nextLevel++] = package.CardLevelID;
        }
        EndLevelIndex = nextLevel - 1;
    }
}
