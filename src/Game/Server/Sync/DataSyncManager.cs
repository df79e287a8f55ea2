namespace Tovel.Game;

/// <summary>Owns the player's record and decides when it is exchanged with the cloud.</summary>
public sealed class DataSyncManager : IModule
{
    private float time;
    private bool isNetEnable;

    /// <summary>The player's record. It is there once the modules have started, so not in a system's constructor.</summary>
    public SyncDataAccesser Data { get; private set; } = null!;

    public PartSyncDataAccesser PartData { get; private set; } = null!;

    public override void Init()
    {
        Data = new SyncDataAccesser();
        Data.Init();
        Data.SyncDue += () => DoSync();
        PartData = new PartSyncDataAccesser();
        isNetEnable = IsNetReachable();
        base.Init();
    }

    /// <summary>Looks once a second whether the network is back while changes wait.</summary>
    public override void Execute(float deltaTime)
    {
        base.Execute(deltaTime);
        if (Data == null || (time += deltaTime) <= 1)
            return;
        time = 0;
        var reachable = IsNetReachable();
        if (reachable && !isNetEnable && (Data.IsChanged || Data.WholeUploadDue))
            DoSync(forceExecute: true);
        isNetEnable = reachable;
    }

    public bool IsNetReachable() => Web.Reachable;

    /// <summary>Uploads the changes; when the server answers with its own copy, the player is taken home with it.</summary>
    public void DoSync(Action<bool, bool>? resultCallback = null, bool uploadAll = false, bool forceExecute = false) =>
        Data.DoSync((success, coverLocal) =>
        {
            if (success && coverLocal)
                ChangeScene();
            else if (success && Data.Fields.Any(one => one.IsLost))
                FetchLost();
            resultCallback?.Invoke(success, coverLocal);
        }, uploadAll, forceExecute);

    public void ForceDoSyncAll() => Data.ForceDoSyncAll();

    /// <summary>Starts the record anew under the login that has just been stored.</summary>
    public void OnUserChanged(Action? back = null)
    {
        Data.WholeUploadDue = true;
        ForgetAccount();
        DoSync((success, coverLocal) =>
        {
            // Without a copy from the server the record stands at level 0, which cannot be played.
            PlayerLoginSystem.FillNewRecord();
            AppEngine.SSystemManager.OnAccountChanged();
            if (success && !coverLocal)
                ChangeScene();
            if (back != null)
                TimersManager.SetTimer(0.5f, back);
        }, uploadAll: true, forceExecute: true);
    }

    /// <summary>Takes this copy of the record that belongs to the login which has just been stored, in place of all that was here.</summary>
    public void AdoptAccount(SyncData copy)
    {
        ForgetAccount();
        if (copy.syncData is { classicLevel: < 1 } unplayed)
            unplayed.classicLevel = 1;
        Data.UpdateByWeb(copy);
        PlayerLoginSystem.FillNewRecord();
        AppEngine.SSystemManager.OnAccountChanged();
        ChangeScene();
    }

    /// <summary>Asks whether the account has paid to be rid of ads.</summary>
    public void GetSpecialFields()
    {
        if (Data.IsRemoveAd.Value)
            return;
        var body = Json.Write(new BaseRequestParam(ServerCode.GetSpecialFields));
        WebRequestPostUtility.Instance.PostJson(Const.SpecialSyncUrl, answer =>
        {
            if (answer.Accepted<BaseResponseData<SpecialFields>>() is not { data.isRemoveAd: true })
                return;
            Data.IsRemoveAd.Value = true;
            EventDispatcher.TriggerEvent(GlobalEvents.RemoveAD);
        }, body, PlayerLoginSystem.Headers);
    }

    /// <summary>Takes the player home, where everything is built anew from the replaced record.</summary>
    public void ChangeScene() => EventDispatcher.TriggerEvent(GlobalEvents.RecordReplaced);

    private void ForgetAccount()
    {
        Data.Reset(false);
        PartData.Reset(false);
        SyncDataAccesser.ForgetPlayInProgress();
        TilePropManager.ForgetAccount();
        DataManager.PlayerData.KnowledgeCards.Value = new KnowledgeCardData();
        DataManager.PlayerData.playerGetSubWorldReward.Value = "";
        AppEngine.SSystemManager.ForgetAccount();
    }

    private void FetchLost() => WebRequestPostUtility.Instance.PostJson(Const.GetOnLineSyncDataUrl, answer =>
    {
        if (answer.Accepted<SyncResponse>()?.data is { } data)
            Data.RestoreLost(data.syncData);
    }, Json.Write(new BaseRequestParam(ServerCode.ReqOneLineSyncData)), PlayerLoginSystem.Headers);
}
