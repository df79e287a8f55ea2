namespace Tovel.Game;

/// <summary>Moves the player on along the main line.</summary>
public static class LevelWin
{
    /// <summary>
    /// Opens the next level and grants the trophies. The won one can't be played again, so they go to the disk with it, not with the win window.
    /// None when the game plays itself.
    /// </summary>
    public static WinPrize? Claim(int squares)
    {
        int won = Player.ClassicLevel.Value;
        Player.ClassicLevel.Value = won + 1;
        if (Levels.GetNextRewardLevel(won) == won)
            DataManager.PlayerData.playerGetSubWorldReward.Value = $"v3.0v{won}";
        WinPrize? prize = null;
        if (!Const.AutoPlay)
            Log.Guard(() => prize = WinPrize.Grant(WinType.MainLevel, squares));
        Store.Flush();
        return prize;
    }

    public static void ShowWindow(int squares, WinPrize? prize) => UIManager.OpenUIAsync(
        ClassicWinDialog.IsWanted ? ClassicWinDialog.Template : ClassicWinOptDialog.Template, OpenType.Stack, null, squares, WinType.MainLevel, prize);
}
