namespace Tovel.Game;

/// <summary>An older star bar, which no board carries: it also says why there is no race yet.</summary>
public sealed class FastRaceHead : TournamentBar
{
    public void DoAnim() => RefreshStarCount(-1);

    public void ClickHeadBtn()
    {
        if (AppEngine.GetSystem<FastRacePlaySystem>().notReachLevel)
            UIManager.OpenUIAsync("CommonNotice_Level.prefab", OpenType.Replace, null, $"Level {FastRacePlaySystem.OpensAt}");
        else if (!Web.Reachable)
            UIManager.OpenUIAsync("NetConnectFailDialog.prefab");
        else
            OnClick();
    }
}
