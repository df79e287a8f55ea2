namespace Tovel.Game;

/// <summary>The rank lists over the home screen, for those who come by their trophies.</summary>
public sealed class RankThemeDialog : UIWindowBase
{
    public override bool IsShowBanner => false;
}
