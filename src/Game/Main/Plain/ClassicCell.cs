namespace Tovel.Game;

/// <summary>A square of the plain board. The first of a row tells that its clue has a picture or a video, until the row is solved.</summary>
public sealed class ClassicCell : ClassicUpgradeCell
{
    public Node PicFlag = null!, VideoFlag = null!;

    public override void UpdateContent()
    {
        base.UpdateContent();
        ShowPicWordFlag(ColIndex == 0 && IsHaveWordFlag && !hideWordFlag);
    }

    public override void ShowPicWordFlag(bool show)
    {
        PicFlag.Active = show && flagType == FlagType.Pic;
        VideoFlag.Active = show && flagType == FlagType.Video;
    }
}
