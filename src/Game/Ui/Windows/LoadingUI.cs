/*
 * Passes both calls to UIManager.BlockUI, uncounted, so one UnBlock ends several Blocks.
 */
namespace Tovel.Game;

/// <summary>Switches the touch blocker.</summary>
public static class LoadingUI
{
    public static void Block(bool pa = false) => UIManager.BlockUI(true);

    public static void UnBlock() => UIManager.BlockUI(false);
}
