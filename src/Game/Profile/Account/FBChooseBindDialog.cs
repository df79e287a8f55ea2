/*
 * Lets a player whose login turned up a second saved record compare it with the one on the device
 * and pick one. OnOpen takes both arguments, fills the two SavedGame panels and preselects a
 * toggle. Choose reads that toggle and replaces this window with FBChooseConfirmDialog, which gets
 * the same two arguments so that it can come back here. Nothing in the player's record changes in
 * this window.
 */
namespace Tovel.Game;

/// <summary>
/// A login has found another record: the player sees both, and chooses. The arguments are the other record and the answer that named its account.
/// </summary>
public sealed class FBChooseBindDialog : UIWindowBase
{
    public const string Template = "FBChooseBindDialog.prefab";

    public Button closeBtn = null!;
    public Toggle useLocalBtn = null!, useCloudBtn = null!;
    public Label subTitleText = null!, bottomDescText = null!;
    public SavedGame LocalData = null!, CloudData = null!;

    private SyncData? onlineData;
    private LoginDataBack? fbBackData;

    public override bool IsShowBanner => false;

    public override void OnOpen()
    {
        base.OnOpen();
        onlineData = Arg<SyncData>(0);
        fbBackData = Arg<LoginDataBack>(1);

        bool signedIn = FaceBookSDK.Social?.Token != null;
        closeBtn.Node.Active = signedIn;
        subTitleText.Text = signedIn ? "Your Facebook account is on the cloud" : "We found your data on the cloud";
        bottomDescText.Text = signedIn
            ? "Which data would you like to be\nlinked to the account?"
            : "Which data would you like to use\nas your game data?";

        var local = Player;
        LocalData.Show(local.ClassicLevel.Value, local.Cup.Value, local.Coin.Value,
            local.Hint1.Value, local.Hint2.Value, local.Hint3.Value, local.Hint4.Value);
        // Without a cloud record its panel is left unfilled, and the comparison below is null
        // against a number, hence false, so the local toggle is set. A tie goes to local too:
        // cloud 120 against 80 picks the cloud, 80 against 80 does not.
        if (onlineData?.syncData is { } cloud)
            CloudData.Show(cloud.classicLevel, cloud.cup, cloud.coin, cloud.hint1, cloud.hint2, cloud.hint3, cloud.hint4);
        // The record that is further on is the likelier choice; another window asks again.
        bool cloudLeads = onlineData?.syncData?.classicLevel > Player.ClassicLevel.Value;
        (cloudLeads ? useCloudBtn : useLocalBtn).On = true;
    }

    public override void OnClose()
    {
        base.OnClose();
        onlineData = null;
        fbBackData = null;
    }

    public bool IsCanChose() => onlineData?.syncData != null && fbBackData != null;

    public void Choose()
    {
        if (ResponseClick && IsCanChose())
        {
            var type = useCloudBtn.On ? FBChooseBindType.Cloud : FBChooseBindType.Local;
            UIManager.OpenUIAsync(FBChooseConfirmDialog.Template, OpenType.Replace, null, type, onlineData, fbBackData);
        }
    }

    public void GiveUp()
    {
        if (ResponseClick)
            UIManager.OpenUIAsync("FbChooseFailedDialog.prefab", OpenType.Replace);
    }

    /// <summary>
    /// The button's visibility doubles as the rule: with no Facebook token it is hidden, back does
    /// nothing, and the player has to choose.
    /// </summary>
    public override void CloseByBackPress()
    {
        if (closeBtn.Node.Active)
            GiveUp();
    }
}
