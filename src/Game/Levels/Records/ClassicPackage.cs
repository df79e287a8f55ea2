using System.Text.Json.Serialization;

namespace Tovel.Game;

/// <summary>A few levels in a row that end with a card level.</summary>
public class ClassicPackage
{
    public int ID;
    public string Des1 = "";
    public string Des2 = "";
    public int CardPieceMode;
    public string CardID = "";
    public int CardLevelID;
    public List<int> LevelIDs = [];

    [JsonIgnore] public int StartLevelIndex;
    [JsonIgnore] public int EndLevelIndex;
    [JsonIgnore] public KnowledgeCardEntity? _CardEntity;

    [JsonIgnore] public int PieceCount => LevelIDs.Count + 1;

    public bool ContainsLevel(int level) => StartLevelIndex <= level && level <= EndLevelIndex;

    public bool ContainsLevelID(int id) => id == CardLevelID || LevelIDs.Contains(id);

    /// <summary>The place of a level in this package, counted from 1.</summary>
    public int GetLevelSerialNum(int level) => level - StartLevelIndex + 1;
}
