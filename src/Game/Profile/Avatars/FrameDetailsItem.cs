using Scripts_Game.Managers;

namespace Tovel.Game;

/// <summary>A page of the frame showcase: the player's own picture in that frame.</summary>
public sealed class FrameDetailsItem : ShowcasePage
{
    public Label des = null!;
    public HeadDisplay head = null!;

    private HeadFrameConfig_Data? frameData;

    public override string id => frameData?.ID ?? "";

    protected override DecorationType Type => DecorationType.frame;

    public void SetData(HeadFrameConfig_Data? row)
    {
        frameData = row;
        if (row == null)
            return;
        des.Text = row.DisplayName;
        head.SetData(AppEngine.GetSystem<HeadSystem>().SelfPicture, null, row.ID);
        SetButtonStatus();
    }
}
