/*
 * Swaps the picture by a fade between two stacked backdrops: ChangeBG puts the new one on bg1 and
 * fades bg2 out above it, then Settle puts it on bg2 as well and switches bg1 off until the next
 * change.
 */
namespace Tovel.Game;

/// <summary>The world's picture behind the home tab.</summary>
public sealed class BGController : Component
{
    public Backdrop bg1 = null!;

    /// <summary>Stands above the other, and fades away to uncover a new picture.</summary>
    public Backdrop bg2 = null!;

    public string? currentBGName { get; private set; }

    public void ChangeBGFirst(string? name)
    {
        if (Take(name))
            Settle();
    }

    public void ChangeBG(string? name)
    {
        if (!Take(name))
            return;
        bg2.Node.KillTweens();
        WorldPicture.Show(bg1, name!);
        bg1.Node.Active = true;
        bg2.Node.TweenAlpha(0, 1).Then(Settle);
    }

    protected override void WhenCreated() => bg2.Node.Blocks = true;

    private bool Take(string? name)
    {
        if (string.IsNullOrEmpty(name) || name == currentBGName || !Art.Exists(name))
            return false;
        // Set before the fade ends, so a repeated request is refused meanwhile and Settle shows
        // the latest name.
        currentBGName = name;
        return true;
    }

    private void Settle()
    {
        WorldPicture.Show(bg2, currentBGName!);
        bg2.Node.Alpha = 1;
        bg1.Node.Active = false;
    }
}
