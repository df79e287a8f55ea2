/*
 * Asks FastRacePlaySystem at the start whether a race runs. If not, the bar gives way to titleText
 * and adds no listeners; if so, it shows the score and follows the events for the boost and for
 * setting the label to 0. ShowDoubleStar changes the buttons and the countdown together, and
 * CountBoost returns to it when the time is up.
 */
namespace Tovel.Game;

/// <summary>Counts the race's stars beside a board, and the time of a boost. Without a race it is hidden.</summary>
public class TournamentBar : Component
{
    public Label starText = null!;
    public Node? OneStarButton, DoubleStarButton;
    public Node? starImg, doubleStarImg;
    public Label? timeText;

    /// <summary>Gives its place to the bar.</summary>
    public Node? titleText;

    private Routine? loop;

    private static FastRaceData Race => DataManager.FastRaceData;

    /// <summary>As hours, minutes and seconds.</summary>
    public static string TimeText(int seconds) => new CountDownTime(seconds) is var left ? $"{left.Hour:D2}:{left.Minute:D2}:{left.Second:D2}" : "";

    /// <summary>Where a star lands.</summary>
    public Node GetStarTransform() => (DoubleStarButton?.Active == true ? doubleStarImg : starImg) ?? Node;

    /// <summary>Shows that many stars; -1 those of the race.</summary>
    public void RefreshStarCount(int count)
    {
        starText.Text = $"{(count < 0 ? Race.Score : count)}";
        Node.Get<Animator>()?.Play("bounce");
    }

    public void RecoverStars() => starText.Text = "0";

    public void ShowDoubleStar(bool show)
    {
        // A true from the caller is not enough: unless today's state is Running, the single star
        // is shown.
        show &= Race.doubleStatData.todayState == FRDStarData.Running;
        OneStarButton?.Active = !show;
        DoubleStarButton?.Active = show;
        // An earlier countdown has to stop first, or two would run side by side after a repeated
        // event.
        loop?.Stop();
        loop = show ? StartRoutine(CountBoost()) : null;
    }

    public void OnClick() => UIManager.OpenUIAsync(FastRaceDialog.WindowNow);

    protected override void WhenStarted()
    {
        bool runs = AppEngine.GetSystem<FastRacePlaySystem>().GameActivityIng();
        Node.Active = runs;
        titleText?.Active = !runs;
        if (!runs)
            return;
        starText.Text = $"{Race.Score}";
        ShowDoubleStar(true);
        EventDispatcher.AddEventListener<bool>(GlobalEvents.DoubleStar, ShowDoubleStar);
        EventDispatcher.AddEventListener(GlobalEvents.RecoverStars, RecoverStars);
    }

    protected override void WhenDestroyed()
    {
        EventDispatcher.RemoveEventListener<bool>(GlobalEvents.DoubleStar, ShowDoubleStar);
        EventDispatcher.RemoveEventListener(GlobalEvents.RecoverStars, RecoverStars);
    }

    private IEnumerator CountBoost()
    {
        // Each pass takes the time left from ServerTime instead of counting down, so late ticks do
        // not add up. The cast drops fractions: 0.9 seconds left is 0 and ends the boost.
        while ((int)(Race.doubleStatData.doubleTime - ServerTime).TotalSeconds is > 0 and var left)
        {
            timeText?.Text = TimeText(left);
            yield return Wait.Seconds(1);
        }
        Race.TodayDoubleStarEnd();
        ShowDoubleStar(false);
    }
}
