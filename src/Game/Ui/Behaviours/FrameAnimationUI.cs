/*
 * Runs a looping flip-book on a Picture. Enabling starts it at the first picture, and each step
 * adds the time passed and moves on by as many pictures as that time covers. At the end it either
 * wraps at once or rests for loopPause and then restarts.
 */
namespace Tovel.Game;

/// <summary>Shows pictures one after another in the place of one.</summary>
public sealed class FrameAnimationUI : Component
{
    public Picture? target;
    public List<Art> frames = [];
    public float fps = 30;
    public bool playOnEnable = true, ignoreTimeScale, setNativeSizeOnFrame;

    /// <summary>Seconds that it rests on the last picture before it begins anew.</summary>
    public float loopPause;

    private int _idx;
    private float _t, _pauseRemain;
    private bool _playing, _inLoopPause;

    protected override void WhenCreated()
    {
        target ??= Node.Get<Picture>();
        target?.Node.TakesTouches = false;
    }

    protected override void WhenEnabled()
    {
        if (!playOnEnable || frames.Count == 0)
            return;
        (_playing, _inLoopPause) = (true, false);
        Restart();
    }

    protected override void WhenStepped(float seconds)
    {
        // A single picture needs no stepping, since Restart has already shown it.
        if (!_playing || target == null || frames.Count < 2)
            return;
        float passed = ignoreTimeScale ? Clock.RealDelta : seconds;
        if (_inLoopPause)
        {
            _inLoopPause = (_pauseRemain -= passed) > 0;
            if (!_inLoopPause)
                Restart();
            return;
        }
        // Time left over is kept for the next step: at 30 fps, 0.08 seconds advance two pictures
        // and leave about 0.013. Show is the loop's last clause, so it also runs after the
        // continue below.
        for (_t += passed; _t >= 1 / fps; Show())
        {
            _t -= 1 / fps;
            if (++_idx < frames.Count)
                continue;
            // The last picture is already on screen, so returning without Show is enough; the
            // index is put back into range, and the leftover time is dropped by Restart.
            if (loopPause > 0)
            {
                (_inLoopPause, _pauseRemain, _idx) = (true, loopPause, frames.Count - 1);
                return;
            }
            _idx = 0;
        }
    }

    private void Restart()
    {
        (_idx, _t) = (0, 0);
        Show();
    }

    private void Show()
    {
        target?.Art = frames[_idx];
        if (setNativeSizeOnFrame)
            target?.Node.Size = frames[_idx].Size;
    }
}
