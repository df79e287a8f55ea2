namespace Tovel.Game;

/// <summary>One day in the strip of the older sign-in.</summary>
public sealed class SignItem : Component
{
    public Label title = null!;
    public Node box1 = null!, box2 = null!, unknownBox1 = null!, unknownBox2 = null!;
    public Colour todayColor, otherColor;

    /// <summary>Both days count from 0; <paramref name="look"/> is 1 for the small chest and 2 for the big one.</summary>
    public void Init(int day, int today, int look)
    {
        box1.Active = unknownBox1.Active = look == 1 && day >= today;
        box2.Active = unknownBox2.Active = look == 2 && day >= today;
        title.Text = day == today ? "Today" : day == today + 1 ? "Tomorrow" : $"Day {day + 1}";
        title.Colour = day == today ? todayColor : otherColor;
        if (day <= today)
            Play(day < today ? "yesterday" : "todaynow");
    }

    public void GoYesterday()
    {
        Play("goyesterday");
        PlaySound("sign_paper.wav");
    }

    public void GoToday()
    {
        Play("gotoday");
        After(0.3f, () => PlaySound("sign_box_out.wav"));
    }

    private void Play(string clip) => Node.Get<Animator>()?.Play(clip);
}
