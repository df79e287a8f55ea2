/*
 * Draws the jigsaw's entrance from the state that SpringActivityManager holds, keeping no count of
 * its own. Refresh sets the visibility, the bar and the number of pieces ready; AddFlowerAnim
 * refreshes and then lets the flowers fall if the entrance is on show.
 */
using Framework;
using Game.Activity;

namespace Tovel.Game;

/// <summary>The entrance to the jigsaw, into which the flowers of a win fall.</summary>
public sealed class SpringActivityEntrance : Component
{
    private const float FlowerSeconds = 0.2f;

    public Slider ImgProgress = null!;
    public Label caption = null!, LabelRewardCount = null!;
    public Node[] AnimList = [];

    private static SpringActivityManager Jigsaw => AppEngine.GetSystem<SpringActivityManager>();

    /// <summary>Shows itself while an event has the jigsaw.</summary>
    public void Refresh()
    {
        Node.Active = MarketingActivityControl.IsSystemOpenAndLevelReady(MarketingRelativeSystem.Jigsaw);
        var flowers = Jigsaw.GetContext();
        bool finished = Jigsaw.IsJigsawFinish();
        caption.Text = finished ? "Finish" : "Jigsaw";
        ImgProgress.Node.Active = !finished;
        // The bar has the remainder and the label the whole pieces: 20 available flowers at six a
        // piece give 2/6 here and 3 below. Without the cast the integer division would give 0.
        ImgProgress.Value = (float)(flowers.availableFlowerCount % flowers.costFlowerOneTime) / flowers.costFlowerOneTime;
        LabelRewardCount.Text = $"{flowers.availableBlockCount}";
        LabelRewardCount.Node.Parent!.Active = flowers.availableBlockCount > 0 && !finished;
    }

    public void AddFlowerAnim()
    {
        Refresh();
        // Refresh has just set the visibility, so it has to run before this test.
        if (Node.Shown)
            StartRoutine(DropFlowers());
    }

    public void OnClick() => Jigsaw.ShowWindow();

    private IEnumerator DropFlowers()
    {
        foreach (var flower in AnimList)
        {
            yield return Wait.Seconds(FlowerSeconds);
            flower.Active = true;
        }
        yield return Wait.Seconds(1);
        foreach (var flower in AnimList)
            flower.Active = false;
    }
}
