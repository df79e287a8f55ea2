using Scripts_Game.Managers;

namespace Tovel.Game;

/// <summary>Tells whether the main line is played in rows, as usual, and not as crosswords.</summary>
public static class PlayModeMgr
{
    public static bool IsNormalMode => AppEngine.SSystemManager.GetSystem<ClassicCrossLevelSystem>() is not { ClassicCrossEnable: true };
}
