namespace Tovel.Game;

/// <summary>What nearly every feature reaches for; these names are known in every file of the game and its tests.</summary>
public static class Shortcuts
{
    /// <summary>The player's record.</summary>
    public static SyncDataAccesser Player => AppEngine.SyncManager.Data;

    /// <summary>The player's switches.</summary>
    public static GameSettingManager Settings => AppEngine.SGameSettingManager;

    public static DateTime ServerTime => AppEngine.STimeHeart.ServerTime;

    public static void PlaySound(string name) => AppEngine.SSoundManager.PlaySFX(name);
}
