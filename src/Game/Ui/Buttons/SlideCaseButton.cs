/*
 * Flips a tab between its active and inactive look on each ChangeButtonStatus call, then invokes
 * the action for the new state. Nothing is drawn before the first call, so the template's look has
 * to agree with toggle.
 */
namespace Tovel.Game;

/// <summary>A tab button with two looks, told apart by picture or by colour.</summary>
public sealed class SlideCaseButton : Component
{
    public enum SlideType { World, Rank, Inbox, Task }

    public SlideType type;
    public Picture image = null!;
    public Art? activeSprite, inactiveSprite;
    public bool useSprite, toggle;
    public Colour NormalColor = Colour.White, ActiveColor = Colour.White;

    public Action? act_normal { get; set; }

    public Action? act_onfouce { get; set; }

    public void ChangeButtonStatus()
    {
        toggle = !toggle;
        if (useSprite)
            image.Art = toggle ? activeSprite : inactiveSprite;
        else
            image.Tint = toggle ? ActiveColor : NormalColor;
        (toggle ? act_normal : act_onfouce)?.Invoke();
    }
}
