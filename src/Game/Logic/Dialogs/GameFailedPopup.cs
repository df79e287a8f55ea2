namespace Zumbrile;

/// <summary>After the third wrong answer: go on with all that is solved, or give up a life and begin anew.</summary>
public sealed class GameFailedPopup : PaidOffer
{
    protected override AdManager.RewardVideoCallPlace VideoPlace => AdManager.RewardVideoCallPlace.LogicPuzzleRetry;
    protected override BQConsumeLocation Source => BQConsumeLocation.LogicPuzzle_Retry;
    protected override int Price => GameMgr.GetReviveCoin();

    public override void OnOpen()
    {
        PlaySound("Tile_Level_Failed.ogg");
        base.OnOpen();
    }

    public void OnGiveUpClicked()
    {
        if (ResponseClick)
            GameMgr.GiveUp();
    }

    protected override void Grant(bool byVideo)
    {
        if (byVideo)
            ZumbrileADMgr.LogicPuzzleRetryCount.Value++;
        GameMgr.RefreshWrongCount(byVideo ? 1 : 2);
    }
}
