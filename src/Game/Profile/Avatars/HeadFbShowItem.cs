using Scripts_Game.Managers;

namespace Tovel.Game;

/// <summary>The tile of the social account's picture, which only a player with such an account sees.</summary>
public sealed class HeadFbShowItem : DecorationCell
{
    public Picture head = null!;

    protected override DecorationType Type => DecorationType.head;

    protected override string Id => HeadSystem.FBHeadID;

    public override void RefreshStatus()
    {
        base.RefreshStatus();
        Node.Active = FaceBookSDK.IsFacebookLoggedIn;
        if (Node.Active && PlayerInfoSystem.Current.GetPlayerFBPic() is { } picture)
            head.Art = picture;
    }

    public void ClickItem() =>
        OpenShowcase("ShowHeadDialog.prefab", new HeadConfig_Data { ID = HeadSystem.FBHeadID, Resource = "xxx.png" });
}
