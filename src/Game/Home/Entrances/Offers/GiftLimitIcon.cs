namespace Tovel.Game;

/// <summary>The entrance to the limited gift, which gives way to the gift for a first purchase.</summary>
public sealed class GiftLimitIcon : BaseEntranceBtn
{
    public Label timeText = null!;

    /// <summary>The window that fits the number of gifts on offer.</summary>
    public static string OfferWindow => DataManager.businessGiftData.Window;

    private static BusinessSystem Business => AppEngine.GetSystem<BusinessSystem>();

    public override void OnEnter()
    {
        base.OnEnter();
        Refresh();
        Business.timeLoop -= ShowTime;
        Business.timeLoop += ShowTime;
    }

    public override void OnLeave()
    {
        base.OnLeave();
        Business.timeLoop -= ShowTime;
    }

    public override void Refresh() =>
        ShowFor(OfferWindow, parentCtrl?.GetHomeUi<GiftIceBreakIcon>()?.Node.Active != true && Business.GiftLimitEnable());

    public void OnClick() => UIManager.OpenUIAsync(OfferWindow);

    private void ShowTime(string left, int seconds)
    {
        timeText.Text = left;
        Refresh();
    }
}
