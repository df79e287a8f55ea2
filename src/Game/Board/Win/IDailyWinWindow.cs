namespace Tovel.Game;

/// <summary>The window of a daily mode, to which the home tab returns after a won puzzle.</summary>
public interface IDailyWinWindow
{
    /// <summary>Called once the window stands: the calendar turns to this month and flies its star, the theme window its reward.</summary>
    void ShowWin();
}
