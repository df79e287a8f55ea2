namespace Tovel.Game;

/// <summary>Fetches the pictures and videos of a level's clues from the content server.</summary>
internal static class ClueMedia
{
    public delegate void Fetch(Action<bool> done);

    public static Fetch Picture(PicturedQuestion clue) => done => EngineCommUtil.LoadBundleCacheImage(clue.SpriteName, picture =>
    {
        if (picture != null) clue.ImageSprite = picture;
        done(picture != null);
    });

    public static Fetch Video(string name) => done => EngineCommUtil.LoadVideo(name, done);

    /// <summary>Takes pictures and videos from the game's own content; what is missing stays missing.</summary>
    public static async Task LoadPackaged(IEnumerable<PicturedQuestion> clues)
    {
        foreach (var clue in clues)
        {
            if (clue.HasPicture) clue.ImageSprite = await ResourceManager.LoadAsync<Art>(clue.SpriteName, false);
            if (SafeFile.IsPlainName(clue.VideoName)) await CacheVideo(clue.VideoName);
        }
    }

    private static Task CacheVideo(string name)
    {
        string cached = Path.Combine(FileUtils.VideoPathName, name);
        return File.Exists(cached) ? Clock.Delay(0.1f) : Work.Run(() => Copy(Path.Combine(Assets.Folder, "video", name), cached));
    }

    private static void Copy(string from, string to)
    {
        try
        {
            SafeFile.Write(to, File.ReadAllBytes(from));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The video {Path.GetFileName(from)} could not be copied: {e.Message}");
        }
    }

    /// <summary>Starts all fetches and answers once: true after the last success, false at the first failure.</summary>
    public static void FetchAll(IEnumerable<Fetch> fetches, Action<bool>? callback)
    {
        var all = fetches.ToList();
        int open = all.Count;
        if (open == 0) callback?.Invoke(true);
        foreach (var fetch in all)
        {
            fetch(success =>
            {
                if (success && --open > 0) return;
                var answer = callback;
                callback = null;
                answer?.Invoke(success);
            });
        }
    }
}
