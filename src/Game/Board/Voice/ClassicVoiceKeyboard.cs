/*
 * Turns speech into a solved word. PressMic starts a listening with fresh input and a countdown,
 * and ReceiveMsg passes each text from the platform to SpeechInput and then to the match chain. A
 * match goes through RightWord to the base class's Solve; a second press or the platform's end
 * goes through ReleaseMic, which reports what was heard; running out of time or hiding the panel
 * goes through Finish, which reports nothing. Each of these ends calls Stop and clears Listening.
 */
using VideZozadazor;

namespace Tovel.Game;

/// <summary>
/// Answering by voice: the player presses the microphone and says the answer of the clue, whose letters then fly to their squares.
/// It is closed to players, so every board carries it hidden.
/// </summary>
public sealed class ClassicVoiceKeyboard : BaseVoiceKeyboard
{
    private const int LastSeconds = 10;

    /// <summary>
    /// The stricter test comes first; the supplement, which counts letters in any order, is asked
    /// only when that fails.
    /// </summary>
    private readonly VoiceMatchComponent matchComponent = new VoiceKeyboardMatch { next = new VoiceKeyboardMatchSupplement() };
    private SpeechInput userInput = new();
    private Routine? crop;
    private bool matched;

    private static ObjectPrefData<VoiceAnalyseData> voiceMatchNumber => field ??= new("voiceMatchNumber", new());

    /// <summary>The share of the board's words that were answered by voice, in thousandths.</summary>
    public static int VoiceProportion => Current?.GameManager is { CellManager.Words.Count: > 0 and var words } game
        ? voiceMatchNumber.Value[game.CurGameMode] * 1000 / words
        : 0;

    /// <summary>What the player has to say.</summary>
    public static string answer => Current?.Word?.Answer ?? "";

    protected override bool IsListening => Listening;

    /// <summary>
    /// Boards carry the keyboard hidden, so a search of visible entities alone would miss it.
    /// </summary>
    private static ClassicVoiceKeyboard? Current => Stage.Find<ClassicVoiceKeyboard>(hiddenToo: true);

    /// <summary>
    /// Kept in the shared process data, and apart from isOn, which only tells whether the next
    /// press starts or ends. Stop clears isOn but not this, so callers of Stop clear it themselves.
    /// </summary>
    private static bool Listening
    {
        get => DataManager.ProcessData.voiceMicPressDown;
        set => DataManager.ProcessData.voiceMicPressDown = value;
    }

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
        // PressMic refuses to start while the step is Asked, so an unanswered question must not
        // outlast the board's start.
        if (Step == VoiceStep.Asked)
            Step = VoiceStep.Answered;
        // Begin returns true only for another level, whose count it has just set to 0; starting
        // the same level again keeps its count.
        if (voiceMatchNumber.Value.Begin(GameManager.CurGameMode, Player.ClassicLevel.Value))
            voiceMatchNumber.Save();
        if (enableVoice.Value)
            Node.Active = true;
    }

    /// <summary>The "Speech" key leads nowhere while answering by voice is closed.</summary>
    public void Active() { }

    /// <summary>Back to the letter keys, which the panel covers.</summary>
    public override void ClickKeyBoard()
    {
        PlaySound("0_calcel.wav");
        Node.Active = false;
    }

    public override void PressMic()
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
        // Words from an earlier listening must not count towards this answer.
        userInput = new();
        matched = false;
        Listening = true;
        Panel.Listen();
        countDown = StartRoutine(CountDown());
        PlatformUtil.StartListen();
    }

    public override void ReceiveMsg(string str)
    {
        if (Word is not { IsComplete: false } word)
            return;
        // Each text restarts the pause, so the bubble is cropped only after 2 seconds without a
        // new one.
        crop?.Stop();
        // Speech can arrive only if the microphone is allowed, so it stands in for the missing
        // answer to the question.
        if (Step == VoiceStep.Asked)
        {
            HandlePermission("true");
            ReleaseMic();
            return;
        }
        // Texts that come after a match or after the end are dropped, so a word is not counted or
        // solved twice.
        if (matched || !Listening)
            return;

        userInput.Hear(str);
        crop = After(SpeechInput.CROPPED_INTERVAL, CroppInput);
        // Only what follows the last crop is shown: after a crop at "IS IT APPLE", the text "IS IT
        // APPLE ORANGE" shows "ORANGE". The match below still looks at the whole text.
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

    public override void HandleFinish()
    {
        if (Listening)
            ReleaseMic();
    }

    protected override void WhenEnabled()
    {
        // Must come before the base call, which moves NeverShown on to Asked.
        if (Step == VoiceStep.NeverShown)
            Guides.GuideShown_GuideVoice.Value = true;
        base.WhenEnabled();
    }

    protected override void WhenDisabled()
    {
        if (Listening)
            Finish();
    }

    protected override void HandleAvailable(bool enable)
    {
        base.HandleAvailable(enable);
        if (!enable)
            ReleaseMic();
    }

    /// <summary>
    /// Gives up quietly: no report and no error tip, unlike ReleaseMic.
    /// </summary>
    protected override void Finish()
    {
        Stop();
        Listening = false;
        Panel.Clear();
    }

    protected override void Stop()
    {
        base.Stop();
        // Otherwise the pending crop would still change the panel after the end.
        crop?.Stop();
    }

    private IEnumerator CountDown()
    {
        for (seconds = kWaitSeconds; seconds > 0;)
        {
            Panel.ShowSeconds(seconds, seconds <= LastSeconds);
            // Lowered before the wait, so a second counts as used once it has begun: during the
            // first one, seconds is 59 and Report sends "1".
            seconds--;
            yield return Wait.Seconds(1);
        }
        Finish();
    }

    private void CroppInput()
    {
        // Marks all that was heard so far as old for the bubble. Listening goes on, and a later
        // text can still match.
        userInput.Crop();
        Panel.Doubt();
        Panel.Quieten();
    }

    private void ReleaseMic()
    {
        // The panel rests in any case; the steps below need a listening that is really running.
        Panel.Rest();
        if (Step == VoiceStep.Asked || !Listening)
            return;
        Stop();
        // Nothing was heard, so the player gets a tip, and Report will send nothing.
        if (userInput.originalInput == "")
            Panel.ShowErrorTip();
        Report();
        Listening = false;
        LookForGuide();
    }

    private void RightWord(BaseWord word)
    {
        PlaySound("voiceright.wav");
        // Set before Report, which sends it as "right", and it makes ReceiveMsg ignore later
        // texts.
        matched = true;
        voiceMatchNumber.Value.Count(GameManager.CurGameMode);
        voiceMatchNumber.Save();
        Report();
        Stop();
        Listening = false;
        Solve(word);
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
