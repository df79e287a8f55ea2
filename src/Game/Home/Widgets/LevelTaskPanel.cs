namespace Tovel.Game;

/// <summary>The level box, which tells what the next chest holds.</summary>
public class LevelTaskPanel : BaseHomeUI
{
    /// <summary>Shown on fast devices only.</summary>
    public Node[] Effect = [];

    private bool clickHome;

    public virtual void HandleEffect()
    {
        bool fast = DevicePerformanceUtil.GetDevicePerformanceLevel() == DevicePerformanceLevel.High;
        foreach (var effect in Effect)
            effect.Active = fast;
    }

    public void ClickBox()
    {
        if (clickHome)
            return;
        clickHome = true;
        TimersManager.SetTimer(0.5f, () => clickHome = false);
        root.OpenPopup("LevelRewardDialog.prefab");
    }

    protected override void WhenCreated() => HandleEffect();
}
