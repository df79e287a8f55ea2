using Scripts_Game.Managers;

namespace Tovel.Game;

/// <summary>The entrance to the prize wheel, at home and on the win window; it wears the wheel's own state.</summary>
public sealed class TurntableEnter : BaseEntranceBtn
{
    private const int OpensAtLevel = 9;

    public Enter_Location enter_Location;
    public Label timeText = null!;
    public Node timeObj = null!, adVideoFlag = null!, freeFlage = null!, lockObj = null!;
    public Picture bgImg = null!;
    public Art normalSpr = null!, goldenSpr = null!;

    /// <summary>What a tap does on the win window.</summary>
    public Action? EventOnClick { get; set; }

    private static TurntableSystem Wheel => AppEngine.GetSystem<TurntableSystem>();

    // Until its level it stands at home as something to look forward to.
    private bool Locked => Node.Get<EntrancePlace>() is { Locked: true };

    public override bool IsValid() => Wheel.CurSection switch
    {
        SectionType.pay => true,
        SectionType.free or SectionType.ad_free => Wheel.IsReady(),
        _ => false,
    };

    public override void OnEnter()
    {
        SetVisible(false);
        base.OnEnter();
    }

    public void SetVisible(bool onlyLock)
    {
        // It hears the time also while it is hidden, since a turn that begins brings it back.
        Wheel.OnTimeUpdate += OnTimeUpdate;
        Wheel.CheckState();
        Node.Active = IsValid();
        if (!Node.Active)
            return;
        Refresh();
        lockObj.Active = false;
    }

    public override void Refresh()
    {
        var section = Wheel.CurSection;
        if (section == SectionType.none)
            return;
        adVideoFlag.Active = freeFlage.Active = section == SectionType.ad_free;
        bgImg.Art = section == SectionType.pay ? goldenSpr : normalSpr;
        timeObj.Active = section == SectionType.pay && !Player.IsRemoveAd.Value;
    }

    public void OnClick()
    {
        if (enter_Location == Enter_Location.Win)
            EventOnClick?.Invoke();
        else if (IsValid())
            root.OpenFeature(Wheel.CurSection == SectionType.pay ? TurntableDialog.Golden : TurntableDialog.Normal);
        else
            LockNotice.Show($"LEVEL  {OpensAtLevel}", Scripts_Game.Views.Type.turnTable);
    }

    protected override void WhenDestroyed() => Wheel.OnTimeUpdate -= OnTimeUpdate;

    private void OnTimeUpdate(int sec)
    {
        if (Gone)
        {
            Wheel.OnTimeUpdate -= OnTimeUpdate;
            return;
        }
        if (Locked)
            return;
        Node.Active = IsValid();
        timeText.Text = new CountDownTime(sec).ToHourString();
        Refresh();
    }
}
