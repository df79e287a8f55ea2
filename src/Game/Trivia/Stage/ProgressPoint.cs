/*
 * Stands for one question: Init fixes its number, and Trivia_Progress then calls Refresh whenever
 * the current question changes.
 */
namespace Tovel.Game;

/// <summary>A question on the way through a round.</summary>
public sealed class ProgressPoint : Component
{
    public Label selfIndexText = null!;
    public Panel selfPoint = null!;
    public Animator animator = null!;

    private int index;

    public void Init(int index)
    {
        this.index = index;
        selfIndexText.Text = $"{index}";
    }

    public void Refresh(int current)
    {
        // With question 3 current, points 1 and 2 turn leaf, 3 sun and 4 plain; Complete passes
        // the count plus one, so that no point stays sun.
        selfPoint.Hue = index < current ? "leaf" : index == current ? "sun" : "plain";
        animator.Play(index == current ? "current" : "rest");
    }
}
