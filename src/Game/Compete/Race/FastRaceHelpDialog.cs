/*
 * Shows the time left in the race, which it hears from the race system's TimeAction between OnOpen
 * and OnClose, so the text is first filled by the next tick and not by opening.
 */
namespace Tovel.Game;

/// <summary>Tells what the race is about, and leads to the first level for it.</summary>
public sealed class FastRaceHelpDialog : UIWindowBase
{
    public const string Window = "WeekendPropagandaDialog.prefab";

    public Label TextTime = null!;

    private static FastRacePlaySystem Race => AppEngine.GetSystem<FastRacePlaySystem>();

    public override void OnOpen()
    {
        base.OnOpen();
        Race.TimeAction += ShowTime;
    }

    public override void OnClose()
    {
        base.OnClose();
        // The race system's countdown runs on after the window closes, and would keep calling this
        // dialog if it stayed subscribed.
        Race.TimeAction -= ShowTime;
    }

    public void ClickPlay()
    {
        if (!ResponseClick)
            return;
        Player.ClassicLevel.ResetLastValue();
        Close();
        HomeTabs.PlayNextLevel();
    }

    private void ShowTime(string time, string hours, string minutes, string seconds) =>
        TextTime.Text = time == CupWeeklyPlaySystem.Finished ? time : $"Ends in {time}";
}
