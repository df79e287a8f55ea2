namespace Tovel.Game;

/// <summary>A tutorial is open; modes decide when one is due.</summary>
public class BasePlayerGuideState : BaseFSMState
{
    public override bool CheckCondition() => false;

    /// <summary>Returns to play by way of half a second in the animation state, while the guide fades.</summary>
    public override void OnCompleted()
    {
        base.OnCompleted();
        FsmManager.TriggerEvent(BaseFSMManager.Event_PlayAni);
        Timer.Schedule(FsmManager, 0.5f, () => FsmManager.TriggerEvent(BaseFSMManager.Event_PlayAniEnd));
    }

    public void CloseCurrentGuide()
    {
        if (UIManager.UIStackManager.GetLastUI(UIType.Guide) is not { } guide || guide.windowStatus == UIWindowBase.WindowStatus.Closing)
            return;
        guide.windowStatus = UIWindowBase.WindowStatus.Opened;
        UIManager.CloseUIWindow(guide);
    }
}
