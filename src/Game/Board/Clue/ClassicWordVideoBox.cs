/*
 * Adds a film to the picture box. Show opens the box, pauses the music and starts the film behind
 * a mask; the first Ready signal lifts the mask and holds the film for half a second. The music
 * returns through the inherited Close.
 */
namespace Tovel.Game;

/// <summary>Plays a clue's video while the music rests; a tap stops and starts it.</summary>
public class ClassicWordVideoBox : ClassicWordPicBox
{
    public Film vp = null!;

    /// <summary>Covers the film until its first picture stands.</summary>
    public Node blackMask = null!;

    public Node playBtn = null!;

    public void Show(BaseWord word, string videoName, Art? sprite)
    {
        Show(word, sprite);
        AppEngine.SSoundManager.BgmPause();
        blackMask.Active = true;
        // Removed first, so that showing another film before the last one was ready does not
        // subscribe the handler twice.
        vp.Ready -= OnFirstFrame;
        vp.Ready += OnFirstFrame;
        vp.Source = EngineCommUtil.GetVideoPath(videoName);
        vp.Play();
    }

    public override void SetVisible(bool visible, bool useAni)
    {
        base.SetVisible(visible, useAni);
        if (!visible)
            vp.Pause();
    }

    public void OnClick()
    {
        if (vp.Playing)
            vp.Pause();
        else
            vp.Play();
    }

    protected override void WhenStepped(float seconds)
    {
        playBtn.Active = !vp.Playing;
        vp.Muted = !Settings.Sound.Value;
    }

    protected override void WhenDestroyed()
    {
        // Close clears the shown word and resumes the music itself, so this is only for a box
        // destroyed while open.
        if (IsShown())
            AppEngine.SSoundManager.BgmUnPause();
    }

    private void OnFirstFrame()
    {
        vp.Ready -= OnFirstFrame;
        blackMask.Active = false;
        vp.Pause();
        After(0.5f, () =>
        {
            if (isVisible)
                vp.Play();
        });
    }
}
