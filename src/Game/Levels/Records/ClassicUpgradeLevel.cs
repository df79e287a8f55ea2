namespace Tovel.Game;

/// <summary>One level of the main line, as its file describes it.</summary>
public class ClassicUpgradeLevel
{
    /// <summary>The id of the content, not the level's number; saved progress belongs to it.</summary>
    public int ID;

    public LevelDifficulty? DDA_Config;
    public UpgradeLevelMode Mode;
    public string Theme = "";
    public List<ClassicUpgradeQuestion> Questions = [];
    public int Version;

    /// <summary>Loads the clue pictures that come with the game; the others are left to <see cref="LoadWebRes"/>.</summary>
    public async Task LoadLocalRes()
    {
        foreach (var clue in Questions.Where(clue => clue.HasPicture && ResourceManager.IsExists(clue.SpriteName)))
            clue.ImageSprite = await ResourceManager.LoadAsync<Art>(clue.SpriteName, true);
    }

    public void LoadWebRes(Action<bool>? callback) =>
        ClueMedia.FetchAll(Questions.Where(clue => clue.HasPicture && clue.ImageSprite == null).Select(ClueMedia.Picture), callback);

    /// <summary>Says why no board can be built from this level, or null when one can.</summary>
    public string? FindFault()
    {
        if (Questions is null or [] || Questions.Contains(null!)) return "it has no clues, or an empty one";
        if (Questions.DistinctBy(clue => clue.ID).Count() != Questions.Count) return "two clues share an id";
        foreach (var clue in Questions)
        {
            if (string.IsNullOrWhiteSpace(clue.Answer) || clue.Question == null) return $"clue {clue.ID} lacks its text or its answer";
            if (!clue.Answer.All(letter => char.IsAsciiLetter(letter) || letter == ' ')) return $"the answer of clue {clue.ID} can't be typed";
            if (clue.VPos is null or [] || (clue.IsVertical && clue.VPos.Length < 2)) return $"clue {clue.ID} has no place";
            if (!string.IsNullOrEmpty(clue.VideoName) && !SafeFile.IsPlainName(clue.VideoName))
                return $"the video of clue {clue.ID} is not a plain file name";
        }
        foreach (var clue in Questions)
        {
            if (clue.IsVertical && !CrossesRows(clue)) return $"clue {clue.ID} runs through a square that is not there";
            if (Mode != UpgradeLevelMode.themed && clue.LinkIDs != null && !clue.LinkIDs.All(id => Questions.Exists(other => other.ID == id)))
                return $"clue {clue.ID} is linked to a clue that is not there";
        }
        return null;
    }

    private bool CrossesRows(ClassicUpgradeQuestion vertical)
    {
        int column = vertical.VPos[1];
        return column >= 1 && Enumerable.Range(0, vertical.Answer.Length).All(step => Questions.Exists(row =>
            row.ID == vertical.VPos[0] + step && !row.IsVertical && row.Answer.Count(letter => letter != ' ') >= column));
    }
}

/// <summary>How long a level is expected to take.</summary>
public class LevelDifficulty
{
    public int ExpectTimeSec_V3;
}
