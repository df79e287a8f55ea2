using Scripts_Game.Managers;

namespace Tovel.Game;

/// <summary>Shows one player of a rank list: as a line, or as a place on the podium.</summary>
public sealed class CupRankItem : Component
{
    private const int LastPlaceTold = 200, LastMedal = 3;

    /// <summary>The medals of the first three places.</summary>
    public List<Node> rankObj = [];

    /// <summary>Only on the player's own line, and only on those of others.</summary>
    public List<Node> selfObj = [], otherObj = [];

    public Label? RankText;
    public Label ScoreText = null!, playerName = null!;
    public HeadDisplay head = null!;
    public TitleItem? _TitleItem;
    public Node? Reward, hasGetIcon;
    public Picture? rewardImage;
    public Label? rewardText;

    public RankRow? infoData { get; private set; }

    public void SetPlayerInfo(RankRow row)
    {
        infoData = row;
        SetRank(row.Rank);
        ScoreText.Text = $"{row.Score}";
        bool own = row.IsOwn;
        playerName.Text = own ? PlayerInfoSystem.Current.GetPlayerName() : row.Name;
        selfObj.ForEach(part => part.Active = own);
        otherObj.ForEach(part => part.Active = !own);
        if (own)
            AppEngine.GetSystem<HeadSystem>().RefreshSelfHead(head);
        else
            head.SetData(row.HeadImg, $"{row.Avatar}", $"{row.Frame}");
        _TitleItem?.Show(own ? Player.currentTitleId.Value : row.Title, own ? -1 : row.Level);
        ShowReward(row);
    }

    public void SetRank(int rank)
    {
        bool medal = rank is >= 1 and <= LastMedal && rankObj.Count == LastMedal;
        foreach (var (index, place) in rankObj.Index())
            place.Active = index == rank - 1;
        RankText?.Text = medal || rank is < 1 or > LastPlaceTold ? "" : $"{rank}";
    }

    /// <summary>Opens the player's card.</summary>
    public void OnClick()
    {
        if (infoData is not { } row)
            return;
        var card = new UserInfoDialog.UserInfo
        {
            isSelf = row.IsOwn,
            headUrl = row.HeadImg,
            headId = $"{row.Avatar}",
            headFrameId = $"{row.Frame}",
            userName = playerName.Text,
            titleId = row.Title,
            level = row.Level,
            trophy = row.Trophies,
            signDays = row.SignDays,
        };
        UIManager.OpenUIAsync("UserInfoDialog.prefab", null, card);
    }

    private void ShowReward(RankRow row)
    {
        Reward?.Active = row.Reward != null;
        hasGetIcon?.Active = row is { Reward: not null, Claimed: true, IsOwn: true };
        if (row.Reward is not { } reward)
            return;
        // Without the amount: heaps of other sizes only confuse in a list.
        rewardImage?.ShowItem(new(reward.type, 0));
        rewardText?.Text = row.Rank <= LastMedal ? $"{reward.count}" : $"x{reward.count}";
    }
}
