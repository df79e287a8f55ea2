/*
 * Shows the entrance to the logic pages by a rule checked on each entry, while a tap picks its
 * window by whether play is possible just then.
 */
using Zumbrile;

namespace Tovel.Game;

/// <summary>The entrance to the logic pages.</summary>
public sealed class ZumbrileEntry : BaseEntranceBtn
{
    public override void OnEnter()
    {
        base.OnEnter();
        Refresh();
    }

    public override void Refresh() => ShowFor("GameEntryPopup.prefab", CanShow());

    public void OnClickBtn() => root.OpenFeature(GameMgr.CanPlay() ? "GameEntryPopup.prefab" : "GameCantPlayPopup.prefab");

    /// <summary>
    /// A missing configuration fails the pattern and counts as closed.
    /// </summary>
    private static bool CanShow() => GameMgr.Config is { IsOpen: true } config && Player.ClassicLevel.Value >= config.BeginLevel;
}
