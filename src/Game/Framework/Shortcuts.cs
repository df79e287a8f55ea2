namespace Tovel.Game;

/// <summary>What nearly every feature reaches for; these names are known in every file of the game and its tests.</summary>
public static class Shortcuts
{
    /// <summary>The player's record.</summary>
    public static SyncDataAccesser Player => AppEngine.SyncManager.Data;

    /// <summary>The player's switches.</summary>
    public static GameSettingManager Settings => AppEngine.SGameSettingManager;

    /// <summary>The levels of the main line, with their worlds and chests.</summary>
    public static ClassicGameSystem Levels => AppEngine.GetSystem<ClassicGameSystem>();

    /// <summary>The season's pass.</summary>
    public static BattlePassSystem Pass => AppEngine.GetSystem<BattlePassSystem>();

    public static DateTime ServerTime => AppEngine.STimeHeart.ServerTime;

    public static void PlaySound(string name) => AppEngine.SSoundManager.PlaySFX(name);
}
