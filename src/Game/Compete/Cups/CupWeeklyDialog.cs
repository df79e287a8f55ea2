/*
 * Takes the waiting result from CupWeeklyPlaySystem, fills the podium and the player's own row,
 * and claims the reward while opening. Closing therefore grants nothing: it only lets won coins
 * fly to the counter first. The field mine, set in OnOpen, links the two steps and must be there
 * before RefreshUI runs.
 */
namespace Tovel.Game;

/// <summary>Shows the result of a finished week, and pays it at once.</summary>
public sealed class CupWeeklyDialog : UIWindowBase
{
    public const string Window = "NewWeekendRankWinDialog.prefab";

    public List<CupRankItem> Podium = [];
    public CupRankItem ranItem = null!;
    public Label Words = null!, ClaimText = null!;

    /// <summary>The coin counter, which is in view only for the coins that fly to it.</summary>
    public Node shopGroup = null!, flyFrom = null!;

    private My? mine;
    private bool coinsFly;

    public override bool IsShowBanner => false;

    public override void OnOpen()
    {
        base.OnOpen();
        var cup = AppEngine.GetSystem<CupWeeklyPlaySystem>();
        var result = cup._CupWeeklyFindData;
        mine = result?.my;
        RefreshUI(result?.list ?? []);
        Fanfare.Play("bang_musicspr.wav", 3);
        PlaySound("bang_fireworks.wav");
        // ClaimResult notes the period as handled before it grants, so opening the same result
        // again pays nothing more.
        cup.ClaimResult();
    }

    public void RefreshUI(List<CupWeeklyRankListInfo> rankingList)
    {
        foreach (var (index, step) in Podium.Index())
        {
            // Steps without a player in a short list are hidden.
            step.Node.Active = index < rankingList.Count;
            if (step.Node.Active)
                step.SetPlayerInfo(RankRow.Of(rankingList[index]));
        }

        var own = RankRow.Own(mine?.score ?? 0, mine?.rank ?? 0);
        if (mine is { rewardNum: > 0 })
            own.Reward = new((InventoryType)mine.rewardId, mine.rewardNum);
        ClaimText.Text = own.Reward == null ? "CONTINUE" : "CLAIM";
        ranItem.SetPlayerInfo(own);
        Words.Text = own.Rank switch
        {
            1 => "You won the cup!",
            <= 3 => "You are on the podium!",
            _ => $"You came in at place {own.Rank}",
        };
    }

    public override void Close()
    {
        if (!ResponseClick || coinsFly)
            return;
        // Other rewards, an empty one, or a missing FlyRewardView close the window at once.
        if (mine is not { rewardId: (int)InventoryType.Coin, rewardNum: > 0 } || FlyRewardView.instance is not { } sky)
        {
            base.Close();
            return;
        }
        // Further calls of Close are ignored from here on, so the flight starts once.
        coinsFly = true;
        shopGroup.TweenAlpha(1, 0.15f);
        // They are the player's already; the counter tells so when they land.
        shopGroup.Below<CurrencyBallance>()!.UpdateBalance(Player.Coin.Value - mine.rewardNum, false, RubyAniType.None);
        // The flight gets base.Close, since this override would return early while coinsFly is
        // set. With 500 coins held and 50 of them won, the counter starts at 450.
        sky.FlyManyCoinTogether(mine.rewardNum, flyFrom.WorldPosition, null, base.Close);
    }
}
