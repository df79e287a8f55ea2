/*
 * Carries out the choice between the device's record and the cloud's once the player confirms it.
 * Confirm reports the choice, clears the login system's other record, takes over the account's
 * name and then branches. Keeping the local record remembers the account and forces a sync,
 * whereas taking the cloud's switches the account at once and adopts its data.
 */
using Scripts_Game.Managers;

namespace Tovel.Game;

/// <summary>Says what the choice between two records means, and carries it out. The arguments are the choice, and those of the window before.</summary>
public sealed class FBChooseConfirmDialog : UIWindowBase
{
    public const string Template = "FbChooseConfirmDialog.prefab";

    public Node localDesc = null!, cloudDesc = null!;

    private SyncData? onlineData;
    private LoginDataBack? fbBackData;
    private FBChooseBindType bindType;

    private static PlayerLoginSystem Login => PlayerLoginSystem.Current;

    private static bool SignedIn => FaceBookSDK.Social?.Token != null;

    public override void OnOpen()
    {
        base.OnOpen();
        bindType = Arg<FBChooseBindType>(0);
        onlineData = Arg<SyncData>(1);
        fbBackData = Arg<LoginDataBack>(2);
        localDesc.Active = bindType == FBChooseBindType.Local;
        cloudDesc.Active = bindType == FBChooseBindType.Cloud;
    }

    public override void OnClose()
    {
        base.OnClose();
        onlineData = null;
        fbBackData = null;
    }

    public void Confirm()
    {
        // The pattern demands an account whose passport id and token are both present; otherwise
        // the press does nothing and the window stays.
        if (!ResponseClick || onlineData == null || fbBackData?.data?.playerInfo is not { passportId: { } passportId, token: { } token } account)
            return;
        BQReport.LogSyncInfo(onlineData.syncData, passportId, bindType, SignedIn ? "fb" : "af");
        Login.OtherRecord = null;
        TakeName(account.userName);
        if (bindType == FBChooseBindType.Local)
        {
            ConfirmUseLocalData(passportId, token);
            Close();
        }
        else
        {
            ConfirmUseCloudData(passportId, token, onlineData);
        }
    }

    public void Back()
    {
        // The choice itself is not handed back, so the window before preselects by level again.
        if (ResponseClick)
            UIManager.OpenUIAsync(FBChooseBindDialog.Template, OpenType.Replace, null, onlineData, fbBackData);
    }

    public override void CloseByBackPress() => Back();

    /// <summary>
    /// An empty name keeps the present one and fires no event; otherwise the name is stored before
    /// listeners hear of it.
    /// </summary>
    private static void TakeName(string? name)
    {
        if (string.IsNullOrEmpty(name))
            return;
        PlayerInfoSystem.Current.SetPlayerFBName(name);
        EventDispatcher.TriggerEvent(GlobalEvents.NickNameChanged);
    }

    // The login changes only when the other account has taken this record; until then the device plays on with its own.
    private static void ConfirmUseLocalData(string passportId, string token)
    {
        PendingAccount.Remember(passportId, token);
        AppEngine.SyncManager.ForceDoSyncAll();
        Login.SyncedByAF.Value = true;
        // With no Facebook token, the case reported above as "af", the sync is all there is to do
        // and the Facebook flags stay as they are.
        if (!SignedIn)
            return;
        PlayerInfoSystem.Current.FBLogined.Value = true;
        Login.FBFirstLogin();
    }

    private static void ConfirmUseCloudData(string passportId, string token, SyncData copy)
    {
        Login.UseAccount(passportId, token);
        FBGraph.UpdataPlayerFBInfo();
        AppEngine.SyncManager.AdoptAccount(copy);
        AppEngine.GetSystem<ClassicUpgradeLevelSystem>().LoadWorldConfig();
        Login.SyncedByAF.Value = true;
        // Or-ing only raises the flag: an earlier true survives a login without a token.
        Login.fbOnline.Value |= SignedIn;
        Pass.OnConfigLoaded();
        // Announced last, so that listeners find the account, its record and the world config
        // already switched.
        Login.FireLoginState();
    }
}
