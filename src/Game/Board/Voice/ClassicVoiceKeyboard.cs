using static Tovel.Game.BoardShortcuts;
using VideZozadazor;

namespace Tovel.Game;

/// <summary>
/// Answering by voice: the player presses the microphone and says the answer of the clue, whose letters then fly to their squares.
/// It is closed to players, so every board carries it hidden; its panel is made when it is first shown.
/// </summary>
public sealed class ClassicVoiceKeyboard : GameEntity, IVoiceListener
{
    private const int kWaitSeconds = 60, LastSeconds = 10;

    private readonly VoiceMatchComponent matchComponent = new VoiceKeyboardMatch { next = new VoiceKeyboardMatchSupplement() };
    private SpeechInput userInput = new();
    private Routine? countDown, crop;
    private int seconds;
    private bool isOn, matched, disableInput;

    private static ObjectPrefData<VoiceAnalyseData> voiceMatchNumber => field ??= new("voiceMatchNumber", new());

    private static BoolPrefData enableVoice => field ??= new("enableVoice", false);

    private static BoolPrefData voicePermissionData => field ??= new("voicePermissionData", false);

    /// <summary>The share of the board's words that were answered by voice, in thousandths.</summary>
    public static int VoiceProportion => Current?.GameManager is { CellManager.Words.Count: > 0 and var words } game
        ? voiceMatchNumber.Value[game.CurGameMode] * 1000 / words
        : 0;

    /// <summary>What the player has to say.</summary>
    public static string answer => Current?.Word?.Answer ?? "";

    private static ClassicVoiceKeyboard? Current => Stage.Find<ClassicVoiceKeyboard>(hiddenToo: true);

    private static GuideSystem Guides => AppEngine.GetSystem<GuideSystem>();

    private static VoiceStep Step
    {
        get => (VoiceStep)Guides.GuideShown_GuideVoice2Step.Value;
        set => Guides.GuideShown_GuideVoice2Step.Value = (int)value;
    }

    private static bool Listening
    {
        get => DataManager.ProcessData.voiceMicPressDown;
        set => DataManager.ProcessData.voiceMicPressDown = value;
    }

    private VoicePanel Panel => field ??= MakePanel();

    private BaseWord? Word => GameManager?.CellManager.CurWord;

    /// <summary>A developer's aid: shows the speech panel on this board and on all that follow, or hides it.</summary>
    [DevCommand("voice")]
    public static void Enable(bool shown = true)
    {
        enableVoice.Value = shown;
        Current?.Node.Active = shown;
    }

    public void Init()
    {
        foreach (var key in GameManager.GetEntity<BaseKeyBoard>()?.micKey ?? [])
            key.Active = false;
        if (Step == VoiceStep.Asked)
            Step = VoiceStep.Answered;
        voiceMatchNumber.Value.Begin(GameManager.CurGameMode, Player.ClassicLevel.Value);
        voiceMatchNumber.Save();
        if (enableVoice.Value)
            Node.Active = true;
    }

    /// <summary>The "Speech" key leads nowhere while answering by voice is closed.</summary>
    public void Active() { }

    public void ClickKeyBoard() => PlaySound("0_calcel.wav");

    public void DisActive() => Node.Active = false;

    public void ClickBeta() => UIManager.OpenUIAsync("feedbackSendDialog.prefab");

    /// <summary>Press to speak, and press again to end.</summary>
    public void PressMic()
    {
        isOn = !isOn;
        PlaySound("voicewakeup.wav");
        if (!isOn)
        {
            ReleaseMic();
            return;
        }
        if (disableInput || Step == VoiceStep.Asked)
            return;
        userInput = new();
        matched = false;
        Listening = true;
        Panel.Listen();
        countDown = StartRoutine(CountDown());
        PlatformUtil.StartListen();
    }

    public void ReceiveMsg(string str)
    {
        if (Word is not { IsComplete: false } word)
            return;
        crop?.Stop();
        if (Step == VoiceStep.Asked)
        {
            HandlePermission("true");
            ReleaseMic();
            return;
        }
        if (matched || !Listening)
            return;

        userInput.Hear(str);
        crop = After(SpeechInput.CROPPED_INTERVAL, CroppInput);
        string shown = userInput.DisplayString();
        Panel.Hear(shown);
        if (shown != "")
        {
            Guides.FinishWord_GuideVoice3.Value = true;
            Step = VoiceStep.Heard;
        }
        (matchComponent.recognition, matchComponent.answerWord, matchComponent.similars) = (userInput.originalInput, word.Answer, word.SimilarWords);
        if (matchComponent.Handle())
            RightWord(word);
        else
            Panel.Doubt();
    }

    public void AvailableChange(string available) => HandleAvailable(available == "true" && PlatformUtil.GetNetReachAble());

    public void HandlePermission(string flag)
    {
        if (Gone)
            return;
        if (Step == VoiceStep.Asked)
            Step = VoiceStep.Answered;
        if (flag != "true")
        {
            // Coming back to the game asks again: that alone must not push aside what the player is reading.
            bool isNews = Step != VoiceStep.Refused || Listening;
            Finish();
            Step = VoiceStep.Refused;
            if (isNews)
                UIManager.OpenUIAsync("FBPermissionDialog.prefab", OpenType.Replace, null, () => { });
            return;
        }
        LookForGuide();
        voicePermissionData.Value = true;
    }

    public void HandleFinish()
    {
        if (Listening)
            ReleaseMic();
    }

    protected override void WhenEnabled()
    {
        Panel.Clear();
        if (Step == VoiceStep.NeverShown)
        {
            Guides.GuideShown_GuideVoice.Value = true;
            Step = VoiceStep.Asked;
            PlatformUtil.RequestVoicePermission();
        }
        else if (Step != VoiceStep.Asked)
        {
            PlatformUtil.RequestVoicePermission();
        }
        LookForGuide();
        MicroPhoneBehaviour.ClickRedDot();
    }

    protected override void WhenDisabled()
    {
        if (Listening)
            Finish();
    }

    protected override void WhenAppFocused(bool focused)
    {
        if (Step is not (VoiceStep.NeverShown or VoiceStep.Asked))
            PlatformUtil.RequestVoicePermission();
    }

    private VoicePanel MakePanel()
    {
        var panel = Template.Find("VoicePanel.prefab")!.Make<VoicePanel>(Node);
        panel.micBtn.press += PressMic;
        panel.Btn_Keys.Click.Add(ClickKeyBoard);
        panel.Btn_Keys.Click.Add(DisActive);
        panel.Btn_Beta.Click.Add(ClickBeta);
        return panel;
    }

    /// <summary>Only in the player's turn: a board that is still being built must not be hurried on.</summary>
    private void LookForGuide()
    {
        if (Step is VoiceStep.NeverShown or VoiceStep.Answered && GameManager.fsmManager is { IsInPlayingState: true } machine)
            machine.Next();
    }

    private void HandleAvailable(bool enable)
    {
        Panel.ShowAvailable(enable);
        if (enable)
            return;
        UIManager.CloseUIByName("VoiceWordGui2.prefab");
        ReleaseMic();
    }

    private IEnumerator CountDown()
    {
        for (seconds = kWaitSeconds; seconds > 0;)
        {
            Panel.ShowSeconds(seconds, seconds <= LastSeconds);
            seconds--;
            yield return Wait.Seconds(1);
        }
        Finish();
    }

    private void CroppInput()
    {
        userInput.Crop();
        Panel.Doubt();
        Panel.Quieten();
    }

    /// <summary>Ends the listening without a word about it.</summary>
    private void Finish()
    {
        Stop();
        Listening = false;
        Panel.Clear();
    }

    private void Stop()
    {
        isOn = false;
        crop?.Stop();
        PlatformUtil.StopListen();
        countDown?.Stop();
    }

    private void ReleaseMic()
    {
        Panel.Rest();
        if (Step == VoiceStep.Asked || !Listening)
            return;
        Stop();
        if (userInput.originalInput == "")
            Panel.ShowErrorTip();
        else
            Panel.Doubt();
        Report();
        Listening = false;
        LookForGuide();
    }

    private void RightWord(BaseWord word)
    {
        PlaySound("voiceright.wav");
        matched = true;
        voiceMatchNumber.Value.Count(GameManager.CurGameMode);
        voiceMatchNumber.Save();
        Report();
        Stop();
        Listening = false;
        Panel.Agree(word.Answer);
        GameManager.GameAnimationStart();
        // The board goes on with it even if the panel is put away meanwhile.
        GameManager.StartRoutine(RightAni(word));
    }

    private IEnumerator RightAni(BaseWord word)
    {
        disableInput = true;
        yield return Panel.FlyLetters(word);
        Panel.Clear();
        word.OnVoiceRight();
        disableInput = false;
        GameManager.GameAnimationEnd();
    }

    private void Report()
    {
        if (userInput.originalInput == "")
            return;
        BQReport.PostVoiceInput(new()
        {
            levelId = GameManager.GetLevelID(),
            levelType = GameManager.CurGameMode switch
            {
                GameMode.Classic => "Classic",
                GameMode.DailyCross => "Daily",
                GameMode.OneWord => "Flash",
                _ => "",
            },
            type = "Normal",
            question = Word?.GetWordQuestion(),
            recognition = userInput.originalInput,
            answer = Word?.Answer,
            consumeTime = $"{kWaitSeconds - seconds}",
            right = matched ? "1" : "0",
            version = PlatformUtil.GetVersionName(),
        });
    }
}
