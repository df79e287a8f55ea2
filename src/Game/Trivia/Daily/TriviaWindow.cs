using Framework;

namespace Trivia;

/// <summary>A window of the daily quiz. It goes with the day or the show that it belongs to, even while another covers it.</summary>
public abstract class TriviaWindow : UIWindowBase
{
    protected const string Music = "trivia_bgm.mp3";

    protected static TriviaSystem Quiz => SystemMgr.TriviaSystem;

    /// <summary>Whether it stays to show how a round has ended.</summary>
    protected virtual bool OutlivesRound => false;

    protected override void WhenCreated()
    {
        Quiz.OnNewIssueStart += CloseFromAnyPhase;
        Quiz.OnNewRoundStart += CloseFromAnyPhase;
        if (OutlivesRound)
            return;
        Quiz.OnIssueEnd += CloseFromAnyPhase;
        Quiz.OnRoundEnd += CloseFromAnyPhase;
    }

    protected override void WhenDestroyed()
    {
        Quiz.OnNewIssueStart -= CloseFromAnyPhase;
        Quiz.OnNewRoundStart -= CloseFromAnyPhase;
        Quiz.OnIssueEnd -= CloseFromAnyPhase;
        Quiz.OnRoundEnd -= CloseFromAnyPhase;
        if (!Stage.FindAll<TriviaWindow>().Exists(window => window != this))
            SoundMgr.PlayMusic(SoundManager.MusicHere() ?? "");
    }
}
