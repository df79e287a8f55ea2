namespace Tovel.Services;

/// <summary>What fills the screen in place of an ad. A video may be left early, without its reward; an interstitial only at its end.</summary>
public sealed class PlaceholderAd : Component
{
    public float videoSeconds, interSeconds;
    public Art[] pets = [];
    public Figure pet = null!;
    public Label count = null!, words = null!;
    public Slider progress = null!;
    public Node waiting = null!, done = null!, close = null!;
    public Button onward = null!;
    public string videoWords = "", earnedWords = "", interWords = "";

    private Action? watched, closed;
    private float seen;
    private bool paused;

    public AdInfo Ad { get; private set; } = new(AdType.Inter, "");

    private bool IsVideo => Ad.Type == AdType.Reward;
    private float Length => IsVideo ? videoSeconds : interSeconds;
    private bool Over => seen >= Length;

    public void Begin(AdInfo ad, int creative, Action whenWatched, Action whenClosed)
    {
        (Ad, watched, closed) = (ad, whenWatched, whenClosed);
        pet.Art = pets[creative % pets.Length];
        words.Text = IsVideo ? videoWords : interWords;
        Input.ListenForKeys(this, UseKey);
        ShowTime();
    }

    public void Close()
    {
        if (Gone)
            return;
        Node.Destroy();
        closed?.Invoke();
    }

    protected override void WhenAppPaused(bool isPaused) => paused = isPaused;

    protected override void WhenStepped(float seconds)
    {
        // Again and again, since a board that is made behind the ad would otherwise hear the keys first.
        Input.ListenForKeys(this, UseKey);
        if (Over || paused || closed == null)
            return;
        seen += Clock.RealDelta;
        ShowTime();
        if (!Over)
            return;
        pet.Play("cheer");
        if (!IsVideo)
            return;
        words.Text = earnedWords;
        watched?.Invoke();
    }

    private void ShowTime()
    {
        count.Text = MathF.Ceiling(Length - seen).ToString("0");
        progress.Value = Math.Min(1, seen / Length);
        waiting.Active = !Over;
        done.Active = onward.Node.Active = Over;
        close.Active = Over || IsVideo;
    }

    /// <summary>No key reaches the game below, but those of the window itself.</summary>
    private bool UseKey(KeyPress press)
    {
        if (!press.Repeat && (press.Key == Key.Escape ? close.Active : Over && press.Key is Key.Enter or Key.Space))
            Close();
        return press.Key is not (Key.F9 or Key.F11);
    }
}
