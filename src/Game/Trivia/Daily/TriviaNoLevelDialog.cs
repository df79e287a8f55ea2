using Framework;

namespace Trivia;

/// <summary>The questions of the day have not arrived.</summary>
public sealed class TriviaNoLevelDialog : TriviaWindow
{
    public void OnContinueClick()
    {
        if (!ResponseClick)
            return;
        Quiz.DownLoadLevel(DateMgr.Now);
        Close();
    }
}
