/*
 * Runs a voice keyboard as a chain of links, so that one step of listening can be changed without
 * touching the others. The coordinator builds the chain in its Init and calls only the first link;
 * each override must call its base method, or the links after it hear nothing. ClassicVoiceCore
 * starts and stops the platform's listening and tests what arrives; on a match it calls back
 * Answered, which sends Right and then Finish down the same chain.
 */
using VideZozadazor;

namespace Tovel.Game;

/// <summary>A link of the chain that runs <see cref="ClassicVoiceKeyboardRefactor"/>. Each call goes on to the next link.</summary>
public abstract class ClassicVoiceComponent(ClassicVoiceKeyboardRefactor coordinator, ClassicVoiceComponent? next)
{
    protected ClassicVoiceKeyboardRefactor Coordinator => coordinator;

    public virtual void Init() => next?.Init();

    public virtual void BeforeInput() => next?.BeforeInput();

    public virtual void Input(string str) => next?.Input(str);

    public virtual void Right() => next?.Right();

    public virtual void TimeEnd() => next?.TimeEnd();

    public virtual void BeforeFinish() => next?.BeforeFinish();

    public virtual void Finish() => next?.Finish();
}

public sealed class ClassicVoiceData(ClassicVoiceKeyboardRefactor coordinator, ClassicVoiceComponent? next) : ClassicVoiceComponent(coordinator, next);

public sealed class ClassicVoiceDataReport(ClassicVoiceKeyboardRefactor coordinator) : ClassicVoiceComponent(coordinator, null);

/// <summary>An answer about the microphone that never came is no longer waited for.</summary>
public sealed class ClassicVoiceUserGuide(ClassicVoiceKeyboardRefactor coordinator, ClassicVoiceComponent? next) : ClassicVoiceComponent(coordinator, next)
{
    public override void Init()
    {
        base.Init();
        var step = AppEngine.GetSystem<GuideSystem>().GuideShown_GuideVoice2Step;
        // While the step is Asked the coordinator's PressMic starts nothing, so a question left
        // open would block the microphone. Other steps stay as they are.
        if (step.Value == (int)VoiceStep.Asked)
            step.Value = (int)VoiceStep.Answered;
    }
}

/// <summary>Listens, and knows the answer when it hears it.</summary>
public sealed class ClassicVoiceCore(ClassicVoiceKeyboardRefactor coordinator, ClassicVoiceComponent? next) : ClassicVoiceComponent(coordinator, next)
{
    /// <summary>
    /// Ignores case, spaces and punctuation: "it's orange" becomes "ITSORANGE", which holds
    /// "ORANGE".
    /// </summary>
    public static bool MatchAnswer(string longStr, BaseWord answerWord) =>
        longStr != "" && VoiceKeyboardMatch.Contains(longStr, answerWord.Answer, answerWord.SimilarWords);

    public override void BeforeInput()
    {
        PlatformUtil.StartListen();
        base.BeforeInput();
    }

    public override void Input(string str)
    {
        base.Input(str);
        // Without a word, or with one already complete, the text is dropped.
        if (Coordinator.baseWord is { IsComplete: false } word && MatchAnswer(str, word))
            Coordinator.Answered(word);
    }

    public override void Finish()
    {
        base.Finish();
        PlatformUtil.StopListen();
    }
}
