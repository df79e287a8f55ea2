/*
 * Reads the chapter's progress once, when the window is created, and shows it as a fraction, a bar
 * and the level that opens the chest.
 */
namespace Tovel.Game;

/// <summary>Tells on the home screen how far it is to the next chest.</summary>
public sealed class LevelRewardDialog : UIWindowBase
{
    public Label desText = null!, progressText = null!;
    public Slider progressImage = null!;

    public override IEnumerator EnterAnim(params object[] objs)
    {
        anim?.Play("show");
        yield return Wait.Seconds(0.2f);
        OpenSuccess();
    }

    public void ClickOK() => Close();

    protected override void WhenCreated()
    {
        int won = Player.ClassicLevel.Value - 1;
        Levels.GetSubWorldBoxProgress(won, out int current, out int total, false);
        progressText.Text = $"{current}/{total}";
        // An empty chapter gives 0 instead of a division by zero.
        progressImage.Value = total == 0 ? 0 : (float)current / total;
        // With level 23 won and 3 of 10 done, this names level 30.
        desText.Text = $"Complete <color=#81191C><size=100>LEVEL {won - current + total}</size></color>\nto open!";
    }
}
