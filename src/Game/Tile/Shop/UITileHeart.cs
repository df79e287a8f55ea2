namespace Tovel.Game;

/// <summary>The lives of the tile game, and the time until the next one comes.</summary>
public class UITileHeart : Component
{
    private const string Full = "Full";

    public Label heartCount = null!;
    public UICountDown countDown = null!;

    /// <summary>Says that there is room for more.</summary>
    public Node addImage = null!;

    protected static HeartManager Hearts => HeartManager.Instance;

    public virtual void Click()
    {
        if (Hearts.HeartIsMax)
            UIManager.ShowMessage("Your lives are full.");
    }

    protected override void WhenEnabled()
    {
        Hearts.ConsumeHeartAction += Refresh;
        Hearts.RecoverHeartAction += RefreshMore;
        Refresh();
    }

    protected override void WhenDisabled()
    {
        Hearts.ConsumeHeartAction -= Refresh;
        Hearts.RecoverHeartAction -= RefreshMore;
    }

    private void RefreshMore(int count) => Refresh();

    private void Refresh()
    {
        Hearts.CheckTime();
        bool full = Hearts.HeartIsMax;
        heartCount.Text = $"{Hearts.Count}";
        addImage.Active = !full;
        if (full)
            countDown.CodeSetEndTimeText(Full);
        else
            countDown.Show(Hearts.GetRewardTime, null, Full);
    }
}

/// <summary>The same, where a tap offers a life.</summary>
public sealed class UITileHeartGame : UITileHeart
{
    public override void Click()
    {
        base.Click();
        if (!Hearts.HeartIsMax)
            UIManager.OpenUIAsync("UITileStamina.prefab", OpenType.Over);
    }
}
