using System.Text.Json.Serialization;

namespace Tovel.Game;

/// <summary>The worlds of the main line in the order of play. Level numbers follow from that order alone.</summary>
public class ClassicWorldContainer
{
    public List<ClassicWorldEntity> dataList = [];
    public string reportStr = "";

    /// <summary>The name of this version of the worlds, for reports.</summary>
    public string ABTestBISymbel = "";

    /// <summary>One past the last level number.</summary>
    [JsonIgnore] public int MaxLevel;

    /// <summary>Gives every world, sub-world and package its level numbers.</summary>
    public void Load()
    {
        int next = 1;
        foreach (var world in dataList) world.WordLoad(ref next);
        MaxLevel = next;
    }

    public bool HasLevel(int level) => MaxLevel >= level;

    /// <summary>A level that no sub-world holds gets the last world, that world's first sub-world if any, and false.</summary>
    public bool GetLevelInfo(int level, out ClassicWorldEntity? world, out ClassicSubWorldEntity? subWorld, out ClassicPackage? package)
    {
        foreach (var candidate in dataList)
        {
            subWorld = candidate.SubWorldList.Find(sub => sub.GetLevelIdDict().ContainsKey(level));
            if (subWorld == null) continue;
            world = candidate;
            package = subWorld.Packages.Find(each => each.ContainsLevel(level));
            return true;
        }
        world = dataList.LastOrDefault();
        subWorld = world?.SubWorldList.FirstOrDefault();
        package = null;
        return false;
    }
}
