namespace Tovel.Game;

/// <summary>Offers a booster for a video before a level. Arguments: the item, and the place that makes the offer.</summary>
public class BasePreVideoDialog : UIWindowBase, IPreLevelOffer
{
    protected const AdManager.RewardVideoCallPlace Place = AdManager.RewardVideoCallPlace.ClassicPre;

    public Picture iconImg = null!;
    public Label countText = null!, desText = null!;

    public bool VideoReward { get; protected set; }

    /// <summary>A video or a payment is under way, and will close the window itself.</summary>
    protected bool Busy { get; set; }

    protected AdManager.RewardVideoCallPlace videoFlag => Arg(1, Place);

    public override bool ResponseClick => base.ResponseClick && !Busy;

    public override void OnOpen()
    {
        base.OnOpen();
        MainSceneDirector.Instance?.GetVisibleRoot()?._imageMask.Show();
        EventDispatcher.TriggerEvent(GlobalEvents.MoveBeeCountBar, true);
        if (Arg<InventoryInfo>(0) is not { } reward)
            return;

        countText.Text = $"x{reward.count}";
        desText.Text = reward.type switch
        {
            InventoryType.Bee when reward.count == 1 => "1 Free Bee",
            InventoryType.Bee => $"{reward.count} Free Bees",
            InventoryType.Ball => $"{reward.count} Free Disco Ball",
            _ => desText.Text,
        };
        if (InventoryData.GetInventoryConfig(reward.type) is { } item)
            _ = ResourceManager.LoadAsync<Art>(item.Sprite + ".png", icon => iconImg.Art = icon ?? iconImg.Art);
    }

    public void OnClickWatchVideo()
    {
        if (!ResponseClick)
            return;
        ADAnalyze.ADBtnShow(videoFlag.ToString(), "click");
        if (!AdManager.HasVideoOrApologise(Place))
            return;
        Busy = true;
        AdManager.ShowRewardVideo(Place, () => VideoReward = true, Finish);
    }

    /// <summary>Closes within the frame: the board grants at the close, and no kill may come between earning and getting.</summary>
    protected void Finish() => UIManager.CloseUIWindow(this, isPlayAnim: false);
}
