namespace Tovel.Game;

/// <summary>A book on the shelf: its cover, its stars, and the best reward that waits in it.</summary>
public sealed class MagazingBook : Component
{
    private const int TitleTier = 2;

    /// <summary>The marks at its upper corner, and the rewards at its lower one; at most one of each is shown.</summary>
    public Node newMark = null!, finishedMark = null!, reward = null!, rewardTitle = null!;

    public Label vol = null!, title = null!, stars = null!, rewardNum = null!;
    public Picture bgImage = null!, rewardImage = null!;
    public TitleItem titleItem = null!;

    /// <summary>What takes the hue of the volume, and its darker shades.</summary>
    public Panel cover = null!, spine = null!, back = null!;

    /// <summary>The light around the book in play.</summary>
    public Node light = null!;

    private MagazineDialog dialog = null!;

    public EliteWorld_Data elitedata { get; private set; } = new();

    public bool IsInPlay => Elite.GetVolumeInPlay() == elitedata;

    private static EliteSystem Elite => AppEngine.GetSystem<EliteSystem>();
    private static List<int> Opened => DataManager.ProcessData.mageBookNotNew;

    public void SetEliteData(MagazineDialog magazineDialog, EliteWorld_Data elitedata)
    {
        (dialog, this.elitedata) = (magazineDialog, elitedata);
        RefreshUI();
    }

    public void RefreshUI()
    {
        var progress = EliteSystem.Progress.GetElitePref(elitedata.id);
        vol.Text = $"Vol.{elitedata.id}";
        title.Text = elitedata.name;
        stars.Text = $"{elitedata.StarsOf(progress)}/{elitedata.AllStars}";
        EngineCommUtil.LoadTitle(elitedata.img, art => bgImage.Art = art ?? bgImage.Art);
        cover.Hue = elitedata.Hue;
        spine.Fill = Colour.Parse($"{elitedata.Hue}.foot");
        back.Fill = Colour.Parse($"{elitedata.Hue}.deep");
        light.Active = IsInPlay;
        finishedMark.Active = progress.IsFinished;
        newMark.Active = !progress.IsBegun && !Opened.Contains(elitedata.id);
        ShowReward();
    }

    public void ClickBook()
    {
        if (!dialog.ResponseClick)
            return;
        PlaySound("btn_normal.wav");
        if (!Opened.Contains(elitedata.id))
            Opened.Add(elitedata.id);
        Elite.currentWordID = elitedata.id;
        dialog.OpenVolume();
    }

    private void ShowReward()
    {
        int tier = Elite.ClaimableTier(elitedata);
        rewardTitle.Active = tier == TitleTier;
        reward.Active = tier is >= 0 and < TitleTier;
        if (rewardTitle.Active)
            titleItem.Show(elitedata.rewardTittle, -1);
        if (!reward.Active)
            return;
        var item = elitedata.RewardOf(tier);
        rewardImage.ShowItem(item);
        rewardNum.Text = $"+{item.count}";
    }
}
