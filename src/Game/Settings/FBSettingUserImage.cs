namespace Tovel.Game;

/// <summary>The picture and name of the social account, or an invitation to log in.</summary>
public sealed class FBSettingUserImage : Component
{
    public Picture Img_UerHead = null!;
    public Node Img_Fb = null!;
    public Label Text_Name = null!;

    public void LoadFbUserPicture()
    {
        bool loggedIn = FaceBookSDK.IsFacebookLoggedIn;
        Node.Get<Button>()?.Interactive = !loggedIn;
        Img_UerHead.Node.Active = loggedIn;
        Img_Fb.Active = !loggedIn;
        Text_Name.Text = loggedIn ? PlayerInfoSystem.Current.GetPlayerFBName() : "Login to save your data";
        if (loggedIn && PlayerInfoSystem.Current.GetPlayerFBPic() is { } picture)
            Img_UerHead.Art = picture;
    }
}
