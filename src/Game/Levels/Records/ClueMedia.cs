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
