namespace Tovel.Game;

/// <summary>Tells the player that there is no further level yet.</summary>
public class WorldComingSoon : UIWindowBase
{
    public void ClickClose() => Close();
}
