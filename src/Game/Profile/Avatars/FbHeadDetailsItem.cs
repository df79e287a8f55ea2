/*
 * Showcase page with the fixed id HeadSystem.FBHeadID; its caller hands in the picture, as no
 * config row supplies one.
 */
using Scripts_Game.Managers;

namespace Tovel.Game;

/// <summary>The page of the social account's picture.</summary>
public sealed class FbHeadDetailsItem : ShowcasePage
{
    public Picture fbHead = null!;

    public override string id => HeadSystem.FBHeadID;

    protected override DecorationType Type => DecorationType.head;

    public void Show(Art picture)
    {
        fbHead.Art = picture;
        SetButtonStatus();
    }
}
