/*
 * Fills in PaidOffer for one life: the base class chooses between video and coins, and either way
 * ends in the same Grant.
 */
namespace Zumbrile;

/// <summary>Offers a life for the logic pages.</summary>
public sealed class GetLifePopup : PaidOffer
{
    protected override AdManager.RewardVideoCallPlace VideoPlace => AdManager.RewardVideoCallPlace.LogicPuzzleGetLives;
    protected override BQConsumeLocation Source => BQConsumeLocation.LogicPuzzle_lives;
    protected override int Price => GameMgr.GetLifeCoin();

    protected override void Grant(bool byVideo) => GameMgr.lifeMgr.IncreaseLife(1);
}
