namespace Tovel.Game;

/// <summary>Gets the device an account on the game server, and keeps the id and token that every call carries.</summary>
public sealed class PlayerLoginSystem : ISystem
{
    private const float RetrySeconds = 10;

    public readonly StringPrefData LoginID = new("playerTovelId", "");
    public readonly StringPrefData token = new SecretPrefData("tokenID");

    /// <summary>The advertising id. Nothing here stores it, so it follows the device's.</summary>
    public readonly StringPrefData AFID = new("deviceId", PlatformUtil.GetAdId());
    public readonly StringPrefData UnknownID = new("unknown_id", PlatformUtil.GetDeviceId());

    /// <summary>A random identity of this installation, made once.</summary>
    public readonly StringPrefData SimID = new("simulate_device_id", "");
    public readonly BoolPrefData SyncedByAF = new("SyncedByAF", false);
    public readonly BoolPrefData fbOnline = new("fbOnline", false);

    /// <summary>0 never bound, 1 just bound; the home screen counts on from there as it hands out the gift.</summary>
    public readonly IntPrefData firstBind = new("firstbind_", 0);

    private bool started;

    /// <summary>Puts a record without a level on the first one; the start says how.</summary>
    public static Action FillNewRecord { get; set; } = () => { };

    /// <summary>Gives the player the name and picture of the social account; the start says how.</summary>
    public static Action ApplySocialProfile { get; set; } = () => { };

    public static PlayerLoginSystem Current => AppEngine.SSystemManager.GetSystem<PlayerLoginSystem>()!;

    /// <summary>The headers of the current login, also before this system is installed.</summary>
    public static Dictionary<string, string> Headers =>
        AppEngine.SSystemManager.GetSystem<PlayerLoginSystem>()?.GetHeaders() ?? HeadersOf("0", "");

    /// <summary>The player's record on another account, which waits for the home screen to ask which of the two to keep.</summary>
    public (SyncData Copy, LoginDataBack Account)? OtherRecord { get; set; }

    public string AppSetID => PlatformAndroid.GetAppSetId();

    public bool PlayerLogin => !string.IsNullOrEmpty(LoginID.Value);

    private static PlayerInfoSystem Info => PlayerInfoSystem.Current;

    // A token can be lost with its key; the server then names the device's account again.
    private bool HasAccount => PlayerLogin && !string.IsNullOrEmpty(token.Value);

    public static Dictionary<string, string> HeadersOf(string passportId, string? token) =>
        new() { ["PassportId"] = passportId, ["Token"] = token ?? "" };

    public override void InitSystem()
    {
        KeepSimID();
        FillNewRecord();
        started = true;
        if (HasAccount)
        {
            AppEngine.SyncManager.DoSync();
            AppEngine.SyncManager.GetSpecialFields();
        }
        else
        {
            CreatAccount();
        }
        LoginByAFID();
        CheckFBLogin();
        EventDispatcher.TriggerEvent(GlobalEvents.LoggedIn, AFID.Value);
        AppEngine.SyncManager.ForceDoSyncAll();
        CrashReporter.SetUserId(AFID.Value);
        base.InitSystem();
    }

    public override void AfterInit() => UserLayerSystem.AfterInit();

    public override void ForgetAccount() => OtherRecord = null;

    public Dictionary<string, string> GetHeaders() => started ? HeadersOf(LoginID.Value, token.Value) : HeadersOf("0", "");

    public Dictionary<string, string> GetFastRaceHeaders() => GetHeaders();

    public void UseAccount(string passportId, string? accountToken)
    {
        LoginID.Value = passportId;
        token.Value = accountToken ?? "";
    }

    public void CreatAccount() => Register().Forget();

    public void LoginByAFID() => BindAdvertisingId().Forget();

    public void CheckFBLogin() => BindSocialAccount().Forget();

    public void FireLoginState() => EventDispatcher.TriggerEvent(GlobalEvents.LoginStatusRefresh);

    public void FBFirstLogin()
    {
        fbOnline.Value = true;
        firstBind.Value = 1;
        Player.CurHeadID.Value = "0";
        ApplySocialProfile();
        FireLoginState();
        EventDispatcher.TriggerEvent(GlobalEvents.FaceBookLoginedSuccessful);
        HomeTabs.Refresh();
    }

    /// <summary>Fetches the record of the other account, and lets the player choose between it and this device's.</summary>
    public void ReqOnlineSyncData(LoginDataBack backdata)
    {
        if (backdata.data?.playerInfo is not { passportId: { } passportId } other)
            return;
        WebRequestPostUtility.Instance.PostJson(Const.GetOnLineSyncDataUrl, answer =>
        {
            if (answer.Accepted<SyncResponse>()?.data is { } copy)
            {
                OtherRecord = (copy, backdata);
                HomeTabs.Refresh();
            }
        }, Json.Write(new BaseRequestParam(ServerCode.ReqOneLineSyncData)), HeadersOf(passportId, other.token));
    }

    public void LoginOutFB(Action<bool> callback) =>
        Post(new LoginFBOutRequest { mId = (int)ServerCode.FBLoginOut, fbId = Info.PlayerFBID.Value, deviceId = SimID.Value }, answer =>
        {
            if (answer.Accepted<LoginOutDataBack>()?.data?.playerInfo is not { passportId: { Length: > 0 } passportId } account)
            {
                callback(false);
                return;
            }
            UseAccount(passportId, account.token);
            Info.LoginOutFB();
            // Whatever the callback does, the old account's record must not stay under the new login.
            Log.Guard(() => callback(true));
            fbOnline.Value = false;
            AppEngine.SyncManager.OnUserChanged();
        });

    public void GetPlayerOnLineInfo(Action<bool> callback) =>
        Post(new LoginFBOutRequest { mId = (int)ServerCode.GetPlayerOnlineData, fbId = Info.PlayerFBID.Value, deviceId = AFID.Value },
            answer => callback(answer.Accepted<BaseResponse>() != null));

    public void ChangePlayerInfo(Action<bool>? callback = null) =>
        Post(new ChangeInfoData { userName = Info.GetPlayerName(), handIndex = Info.GetCustomHeadIndex(), url = Info.GetPlayerHeadUrl() },
            answer => callback?.Invoke(answer.Accepted<ChangeInfoBack>() != null));

    // The account hangs on this id. It outlives a lost store, so that the server's record comes back.
    private void KeepSimID()
    {
        var isNew = string.IsNullOrEmpty(SimID.Value);
        var kept = Device.KeptId("installation-id.txt", isNew ? Guid.NewGuid().ToString() : SimID.Value);
        if (!isNew)
            return;
        SimID.Value = kept;
        Player.WholeUploadDue = true;
    }

    private async Task Register()
    {
        while (true)
        {
            var answer = await Post(new LoginDataRequest { userName = Info.GetPlayerName(), deviceId = SimID.Value });
            if (answer.Accepted<RegisterDataBack>()?.data is { passportId: { Length: > 0 } passportId } account)
            {
                UseAccount(passportId, account.token);
                if (!string.IsNullOrEmpty(account.userName))
                    Info.SetPlayerFBName(account.userName);
                Log.Info("The device has its account.");
                AppEngine.SyncManager.DoSync();
                return;
            }
            Log.Info($"No account yet ({answer.Error ?? "not accepted"}); asking again in {RetrySeconds} s.");
            await Clock.Delay(RetrySeconds);
        }
    }

    private async Task BindAdvertisingId()
    {
        bool Due()
        {
            // An id of zeros is a player's refusal to be recognised.
            SyncedByAF.Value |= fbOnline.Value || AFID.Value.StartsWith("00000", StringComparison.Ordinal);
            return !SyncedByAF.Value && AFID.Value != "";
        }

        await Bind(Due, () => new AFLoginRequest { simId = SimID.Value, afId = AFID.Value }, () => SyncedByAF.Value = true);
    }

    private Task BindSocialAccount() => Bind(
        () => Info.FBLogined.Value && Info.PlayerFBID.Value != "" && !fbOnline.Value,
        () => new LoginFBRequest
        {
            userName = Info.GetPlayerFBName(),
            url = Info.PlayerFBImageUrl.Value,
            fbId = Info.PlayerFBID.Value,
            deviceId = AFID.Value,
        },
        FBFirstLogin);

    // Asks until the server itself answers; its refusal stands until the next start.
    private async Task Bind(Func<bool> due, Func<BaseRequestParam> request, Action bound)
    {
        while (due())
        {
            if (HasAccount && (await Post(request())).Read<LoginDataBack>() is { } answer)
            {
                // Two may have asked at the same time.
                if (!due())
                    return;
                if (answer is { code: BaseResponse.Success, data.binding: true })
                    bound();
                else if (answer.code == BaseResponse.Success)
                    ReqOnlineSyncData(answer);
                return;
            }
            await Clock.Delay(RetrySeconds);
        }
    }

    private Task<WebAnswer> Post(BaseRequestParam request, Action<WebAnswer>? action = null) =>
        WebRequestPostUtility.Instance.PostJson(Const.ServerUrl, action, Json.Write(request), GetHeaders());
}
