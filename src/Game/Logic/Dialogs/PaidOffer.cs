using Place = Tovel.Game.AdManager.RewardVideoCallPlace;

namespace Zumbrile;

/// <summary>A dialog that gives something for a video, or for coins when there is none.</summary>
public abstract class PaidOffer : UIWindowBase
{
    private const float SecondLookSeconds = 2;

    /// <summary>Its parts show a film, or a coin with the price.</summary>
    public Button offer = null!;

    public Node video = null!, coins = null!;
    public Label count = null!;

    protected abstract Place VideoPlace { get; }
    protected abstract BQConsumeLocation Source { get; }
    protected abstract int Price { get; }

    public override void OnOpen()
    {
        base.OnOpen();
        count.Text = $"{Price}";
        offer.Click.Clear();
        offer.Click.Add(Take);
        CheckADs();
    }

    public void CheckADs()
    {
        video.Active = ZumbrileADMgr.CanShowRewardAD(VideoPlace);
        coins.Active = !video.Active;
    }

    protected abstract void Grant(bool byVideo);

    private void Take()
    {
        if (!ResponseClick)
            return;
        if (!video.Active)
        {
            if (GameMgr.Buy(Price, Source, () => Grant(byVideo: false)))
                Close();
            return;
        }
        AdManager.ShowRewardVideo(VideoPlace, () =>
        {
            Grant(byVideo: true);
            Close();
        }, () => Tovel.Game.Timer.Schedule(this, SecondLookSeconds, CheckADs));
    }
}
