using VideZozadazor;

namespace Tovel.Game;

/// <summary>What the voice keyboards share: the panel, which is made when it is first shown, the microphone, and what follows a right answer.</summary>
public abstract class BaseVoiceKeyboard : GameEntity, IVoiceListener
{
    protected const int kWaitSeconds = 60;

    protected Routine? countDown;
    protected int seconds;
    protected bool isOn, disableInput;

    protected static BoolPrefData enableVoice => field ??= new("enableVoice", false);

    protected static GuideSystem Guides => AppEngine.GetSystem<GuideSystem>();

    protected static VoiceStep Step
    {
        get => (VoiceStep)Guides.GuideShown_GuideVoice2Step.Value;
        set => Guides.GuideShown_GuideVoice2Step.Value = (int)value;
    }

    protected VoicePanel Panel => field ??= MakePanel();

    /// <summary>Between the press that starts the listening and its end.</summary>
    protected abstract bool IsListening { get; }

    private static BoolPrefData voicePermissionData => field ??= new("voicePermissionData", false);

    public abstract void ReceiveMsg(string str);

    public abstract void HandleFinish();

    public abstract void ClickKeyBoard();

    /// <summary>Press to speak, and press again to end.</summary>
    public abstract void PressMic();

    public void ClickBeta() => UIManager.OpenUIAsync("feedbackSendDialog.prefab");

    public void AvailableChange(string available) => HandleAvailable(available == "true" && PlatformUtil.GetNetReachAble());

    public void HandlePermission(string flag)
    {
        if (Gone)
            return;
        if (Step == VoiceStep.Asked)
            Step = VoiceStep.Answered;
        if (flag == "true")
        {
            LookForGuide();
            voicePermissionData.Value = true;
            return;
        }
        // Coming back to the game asks again: that alone must not push aside what the player is reading.
        bool isNews = Step != VoiceStep.Refused || IsListening;
        Finish();
        Step = VoiceStep.Refused;
        if (isNews)
            UIManager.OpenUIAsync("FBPermissionDialog.prefab", OpenType.Replace, null, (Action)AfterRefusal);
    }

    protected virtual void AfterRefusal() { }

    /// <summary>Ends the listening without a word about it.</summary>
    protected abstract void Finish();

    protected virtual void HandleAvailable(bool enable)
    {
        Panel.ShowAvailable(enable);
        if (!enable)
            UIManager.CloseUIByName("VoiceWordGui2.prefab");
    }

    protected override void WhenEnabled()
    {
        Panel.Clear();
        if (Step != VoiceStep.Asked)
        {
            if (Step == VoiceStep.NeverShown)
                Step = VoiceStep.Asked;
            PlatformUtil.RequestVoicePermission();
        }
        LookForGuide();
        MicroPhoneBehaviour.ClickRedDot();
    }

    protected override void WhenAppFocused(bool focused)
    {
        if (Step is not (VoiceStep.NeverShown or VoiceStep.Asked))
            PlatformUtil.RequestVoicePermission();
    }

    /// <summary>Only in the player's turn: a board that is still being built must not be hurried on.</summary>
    protected void LookForGuide()
    {
        if (Step is VoiceStep.NeverShown or VoiceStep.Answered && GameManager.fsmManager is { IsInPlayingState: true } machine)
            machine.Next();
    }

    protected virtual void Stop()
    {
        isOn = false;
        PlatformUtil.StopListen();
        countDown?.Stop();
    }

    /// <summary>The letters fly to their squares. The board goes on with it even if the panel is put away meanwhile.</summary>
    protected void Solve(BaseWord word)
    {
        if (disableInput)
            return;
        disableInput = true;
        Panel.Agree(word.Answer);
        GameManager.GameAnimationStart();
        GameManager.StartRoutine(RightAni(word));
    }

    private IEnumerator RightAni(BaseWord word)
    {
        yield return Panel.FlyLetters(word);
        Panel.Clear();
        word.OnVoiceRight();
        disableInput = false;
        GameManager.GameAnimationEnd();
    }

    private VoicePanel MakePanel()
    {
        var panel = Template.Find("VoicePanel.prefab")!.Make<VoicePanel>(Node);
        panel.micBtn.press += PressMic;
        panel.Btn_Keys.Click.Add(ClickKeyBoard);
        panel.Btn_Beta.Click.Add(ClickBeta);
        return panel;
    }
}
