namespace Tovel.Game;

/// <summary>A banner that says from which level on a feature is open. Arguments: the text, and optionally an icon.</summary>
public sealed class CommonNotice : DroppingNotice
{
    public enum IconType { flash, daily, rank }

    public Label levelText = null!;
    public Node iconFlash = null!, iconDaily = null!, iconRank = null!;

    public override void OnOpen()
    {
        base.OnOpen();
        levelText.Text = Arg<string>(0) ?? "";
        if (objs is not [_, var icon, ..])
            return;
        iconFlash.Active = icon is IconType.flash;
        iconDaily.Active = icon is IconType.daily;
        iconRank.Active = icon is IconType.rank;
    }

    public override void OnClose() => AnnounceClose();
}
