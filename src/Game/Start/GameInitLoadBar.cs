using Scripts_Game.Managers;

namespace Tovel.Game;

/// <summary>The loading screen's bar: it follows the goal that the start has reached, and at full opens the main scene.</summary>
public sealed class GameInitLoadBar : Component
{
    public const string SceneName = "Init";

    private const int Steps = 50, MostStepsInAFrame = 5;
    private const float StepsPerSecond = 60, DotSeconds = 0.5f;

    private static readonly string[] texts = ["LOADING.", "LOADING..", "LOADING..."];

    public Node Track = null!;
    public Slider Bar = null!;
    public Label LoadingText = null!;

    private int step;
    private float seconds;
    private bool loadFinish;

    /// <summary>Holds the bar, for a dialog that the player must answer first.</summary>
    public static bool Pause { get; set; }

    public static float CurMaxProgress { get; set; }
    public static bool ShowLoadBar { get; set; }

    /// <summary>How long the player has been waiting; a window also counts the time before and between its frames.</summary>
    public static Func<double> SecondsWaited { get; set; } = () => Clock.RealTime;

    public float currentProgress => (float)step / Steps;

    /// <summary>Whether the published minimum version is above this one; a minimum that cannot be read asks for nothing.</summary>
    public static bool NeedsForcedUpdate(string? required)
    {
        Log.Info("ForceUpdateAppVersion == " + required);
        if (Version.TryParse(required, out var minimum))
        {
            Log.Info($"currentVersion = {Const.Version}, forceUpdateAppVersion = {minimum}");
            return Version.Parse(Const.Version) < minimum;
        }
        // No value is the usual state of things, not an error.
        if (!string.IsNullOrEmpty(required))
        {
            Log.Error("Failed to parse force update app version from the server.");
            CrashReporter.Log("forceUpdateAppVersion error! == " + required);
        }
        return false;
    }

    // The main scene is read while the bar moves, so that it stands as soon as the bar is full.
    protected override void WhenStarted() => ResourceManager.LoadAsync<Template>(ResourceManager.MainScene).Forget();

    protected override void WhenStepped(float _)
    {
        seconds += Clock.RealDelta;
        if (seconds >= DotSeconds)
            LoadingText.Text = texts[((int)(seconds / DotSeconds) - 1) % texts.Length];
        if (Pause || loadFinish)
            return;
        if (ShowLoadBar)
            (Track.Active, ShowLoadBar) = (true, false);
        // The picture of the very first frame is kept for the next start, which must not begin further on than it is.
        if (seconds > 0)
            Advance();
        if (step == Steps)
            Finish();
    }

    // One step a frame; the steps of frames that loading has swallowed are made up for.
    private void Advance()
    {
        var due = Math.Clamp((int)(SecondsWaited() * StepsPerSecond), step + 1, Math.Min(step + MostStepsInAFrame, Steps));
        while (step < due && currentProgress <= CurMaxProgress)
            step++;
        Bar.Value = currentProgress;
    }

    private void Finish()
    {
        loadFinish = true;
        if (NeedsForcedUpdate(FireBaseSDK.GetString("ForceUpdateAppVersion")))
            UIManager.OpenUIAsync("ForceUpdateDialog.prefab");
        else
            OpenMainScene().Forget();
    }

    // After a slow start the bar is full at once, and a new player's first level may not be there yet.
    private async Task OpenMainScene()
    {
        if (DataManager.ProcessData.firstGoToGameScene)
        {
            await StartupSteps.WaitFor("the first level", done => AppEngine.GetSystem<ClassicUpgradeLevelSystem>().LoadLevel(1, _ => done()));
            CoverFirstBoard().Forget();
        }
        ResourceManager.LoadMainScene(StoreNotices.Begin);
    }

    // No curtain hides the first board while it is being set up, so this screen's picture outstays it by those few frames.
    private async Task CoverFirstBoard()
    {
        const float LongestStay = 2, SettingUpSeconds = 0.2f;
        var cover = new Node("FirstCover") { Order = new(DrawLayer.UI2, 800) };
        foreach (var part in Node.Children.ToList())
            part.MoveTo(cover);
        for (var until = Clock.RealTime + LongestStay; DataManager.ProcessData.firstGoToGameScene && Clock.RealTime < until;)
            await Clock.Delay(0);
        await Clock.Delay(SettingUpSeconds);
        await cover.TweenAlpha(0, 0.15f);
        cover.Destroy();
    }
}
