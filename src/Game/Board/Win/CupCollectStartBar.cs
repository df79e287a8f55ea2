namespace Tovel.Game;

/// <summary>A heap of won trophies, from which they fly to the bar of the pass.</summary>
public sealed class CupCollectStartBar : Component
{
    public Node cupImg = null!;
    public Label cupCountText = null!;
    public int cupCount;

    public void Show(int count)
    {
        Write(count);
        Node.Active = true;
    }

    public void PlayReduceAni(float duration) => Tween.Count(Node, cupCount, 0, duration, Write).Then(() => Node.Active = false);

    private void Write(int count)
    {
        cupCount = count;
        cupCountText.Text = $"+{count}";
    }
}
