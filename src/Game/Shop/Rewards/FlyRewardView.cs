/*
 * Shows no flight: the methods that take a callback invoke it at once, so the step a caller has
 * hung on the landing still runs. A body that really flies must keep making that call at its end,
 * or the step is lost.
 */
using System.Numerics;

namespace Tovel.Game;

/// <summary>Flies rewards to their counters.</summary>
public sealed class FlyRewardView : Component
{
    public static FlyRewardView? instance => Stage.Find<FlyRewardView>();

    public void FlyItems(InventoryType type, int number, Art? sprite, Vector2 from, Action? callback, float scale, RewardLocation rewardLocation) =>
        callback?.Invoke();

    public void FlySingleCoin(List<Vector2> startPosList, Action? coinFlyCallBack, float delay) => coinFlyCallBack?.Invoke();

    public int AddSingleCoinToMultiFly(Vector2 startPos, float spacing, float delay) => 1;

    public int AddSingleUICoinToMultiFly(Vector2 startPos, float spacing, float delay, Node parent) => 1;

    public void FlyTicketExpose(Vector2 from, Vector2 to, int flyNum = 1, float duration = 0.5f) { }

    public void FlyVideoLetter(BaseCell cell) { }

    public void RateFlyCoin(List<Vector2> startPosList, Action? coinFlyCallBack) => coinFlyCallBack?.Invoke();
}
