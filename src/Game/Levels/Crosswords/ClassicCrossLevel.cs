using System.Text.Json.Serialization;

namespace Tovel.Game;

/// <summary>A crossword of the calendar or of an event, as its file describes it.</summary>
public class ClassicCrossLevel
{
    public int ID;
    public int SizeRow;
    public int SizeCol;
    public List<ClassicCrossQuestion> Questions = [];

    /// <summary>Groups of circled squares, by their tag.</summary>
    public Dictionary<string, List<CellPos>>? CircleCells = [];

    /// <summary>"COMMON" means that there is none.</summary>
    public string Theme = "";

    /// <summary>Whether every answer stands inside the grid, agrees with those that cross it, and is there once.</summary>
    [JsonIgnore] public bool IsSound
    {
        get
        {
            var squares = new Dictionary<(int, int), char>();
            var clues = Questions.FindAll(clue => clue.Answer != "");
            return clues.Count > 0 && clues.DistinctBy(clue => clue.Answer.ToUpperInvariant()).Count() == clues.Count
                && clues.DistinctBy(clue => clue.Seq).Count() == clues.Count
                && clues.TrueForAll(clue => clue.Answer.ToUpperInvariant().Index().All(letter => Agrees(clue, letter.Index, letter.Item)));

            bool Agrees(ClassicCrossQuestion clue, int step, char letter)
            {
                var place = clue.Horizontal ? (clue.Row, clue.Col + step) : (clue.Row + step, clue.Col);
                squares.TryAdd(place, letter);
                return place is var (row, column) && row >= 0 && row < SizeRow && column >= 0 && column < SizeCol && squares[place] == letter;
            }
        }
    }

    public string? GetCellCircleTag(int row, int col) =>
        CircleCells?.FirstOrDefault(group => group.Value.Exists(cell => cell.row == row && cell.col == col)).Key;

    public List<ClassicCrossQuestion> GetCircleCellRelatedQues(string circleTag) =>
        Questions.FindAll(clue => !string.IsNullOrEmpty(clue.RelatedCircleTag) && clue.RelatedCircleTag.Contains(circleTag));

    public List<ClassicCrossQuestion> GetRelatedQues(ClassicCrossQuestion clue) => GetRelatedQues(clue.RelatedQues);

    public List<ClassicCrossQuestion> GetRelatedQues(string? labels)
    {
        string[] wanted = labels?.Split(';') ?? [];
        return Questions.FindAll(clue => wanted.Contains(clue.Seq));
    }

    /// <summary>Takes pictures and videos from the game's own content. What is missing stays missing: the answer is always true.</summary>
    public void LoadLocalRes(Action<bool>? callback) => LoadPackagedMedia(callback).Forget();

    public void LoadWebRes(Action<bool>? callback) => ClueMedia.FetchAll(Media(), callback);

    private IEnumerable<ClueMedia.Fetch> Media()
    {
        foreach (var clue in Questions)
        {
            if (clue.HasPicture) yield return ClueMedia.Picture(clue);
            if (!string.IsNullOrEmpty(clue.VideoName)) yield return ClueMedia.Video(clue.VideoName);
        }
    }

    private async Task LoadPackagedMedia(Action<bool>? callback)
    {
        await ClueMedia.LoadPackaged(Questions);
        callback?.Invoke(true);
    }
}

/// <summary>A square of a crossword, counted from 0.</summary>
public class CellPos
{
    public int row;
    public int col;
}
