namespace Tovel.Game;

/// <summary>The guide state of a tab that has nothing to explain.</summary>
public class NoGuideState : BaseThemeGuideState
{
    public override int CheckToShowGuide() => 0;

    public override bool ShowGuide(int guide) => false;
}
