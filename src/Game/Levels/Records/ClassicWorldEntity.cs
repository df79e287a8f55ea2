using System.Text.Json.Serialization;

namespace Tovel.Game;

/// <summary>A world of the main line: its name, pictures, music and chapters.</summary>
public class ClassicWorldEntity
{
    private const int OpenEndedLevels = 9999;

    public int ID;
    public string Name = "";
    public string Greeting = "";
    public int WorldState;
    public string StoryEnd = "";
    public string HomeImage = "";

    /// <summary>The name of the small picture; {0} stands for "_locked" or "_unlock".</summary>
    public string HomeSmall = "";

    public string HomeMusic = "";
    public string BGMusic = "";
    public List<ClassicSubWorldEntity> SubWorldList = [];

    [JsonIgnore] public int startLevel;
    [JsonIgnore] public int endLevel;

    /// <summary>The world that waits behind the last level.</summary>
    [JsonIgnore] public bool IsOpenEnded => WorldState == -1;

    public void WordLoad(ref int nextLevel)
    {
        startLevel = nextLevel;
        if (IsOpenEnded) nextLevel += OpenEndedLevels;
        else
            foreach (var subWorld in SubWorldList) subWorld.SubWorldLoad(ref nextLevel);
        endLevel = nextLevel - 1;
    }

    public bool ContainLevel(int level) => startLevel <= level && level <= endLevel;

    public int[] GetLevelRegion() => [startLevel, endLevel];

    public ClassicSubWorldEntity? GetSubworld(int id) => SubWorldList.Find(subWorld => subWorld.ID == id);
}
