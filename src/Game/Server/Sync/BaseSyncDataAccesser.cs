namespace Tovel.Game;

/// <summary>Owns the fields of one synced record and runs its exchanges with the cloud, one at a time unless forced.</summary>
public abstract class BaseSyncDataAccesser : ISyncTarget
{
    private const float RetrySeconds = 10;

    private readonly List<SyncBaseField> allFields = [];

    // One entry for each exchange under way: the fields whose marks its confirmation may clear.
    private readonly List<HashSet<SyncBaseField>> exchanges = [];
    private bool fullUploadWaits, refusedOne;

    /// <summary>Raised when an exchange has ended during which another was refused, and changes still wait.</summary>
    public event Action? SyncDue;

    public IReadOnlyList<SyncBaseField> Fields => allFields;

    public bool IsChanged => allFields.Exists(one => one.IsSyncDataChanged);

    public bool IsDuringSync => exchanges.Count > 0;

    /// <summary>While set, every sync is a whole one; the first that is confirmed clears it.</summary>
    public virtual bool WholeUploadDue { get; set; }

    /// <summary>The field of a member that has no property.</summary>
    public SyncField<T> Field<T>(string member) => (SyncField<T>)allFields.Find(one => one.FieldName == member)!;

    /// <summary>Uploads the changes. The callback hears whether it worked, and whether the server's copy replaced the record.</summary>
    public void DoSync(Action<bool, bool>? resultCallback = null, bool uploadAll = false, bool forceExecute = false)
    {
        if (IsDuringSync && !forceExecute)
        {
            refusedOne = true;
            resultCallback?.Invoke(false, false);
            return;
        }
        Sync(resultCallback, uploadAll || WholeUploadDue).Forget();
    }

    /// <summary>Uploads the whole record to the <see cref="PendingAccount"/>, if there is one, and makes that the login.</summary>
    public void ForceDoSyncAll()
    {
        fullUploadWaits = PendingAccount.Exists && IsDuringSync;
        if (PendingAccount.Exists && !IsDuringSync)
            UploadToPendingAccount().Forget();
    }

    /// <summary>Returns the record to its defaults. Answers still on their way speak of the old one, and are dropped.</summary>
    public virtual void Reset(bool syncChange)
    {
        exchanges.Clear();
        refusedOne = false;
        foreach (var one in allFields)
            one.Reset(syncChange);
    }

    /// <summary>Counts the upload and builds its body.</summary>
    protected abstract string GetDataJson(bool whole);

    /// <summary>The answer if it confirms the upload and has data.</summary>
    protected abstract BaseResponse? DeserializeObject(WebAnswer answer);

    /// <summary>Applies a confirmed answer; true when the server's copy replaced the record.</summary>
    protected abstract bool DealSyncData(BaseResponse response, IReadOnlyCollection<SyncBaseField> confirmed);

    protected IntSyncField InitIntField(string name, string? key = null) => Register(new IntSyncField(this, name, key, StartOf<int>(name)));

    protected BoolSyncField InitBoolField(string name, string? key = null) => Register(new BoolSyncField(this, name, key, false));

    protected StringSyncField InitStringField(string name, string defVal, string? key = null) =>
        Register(new StringSyncField(this, name, key, defVal));

    protected StrArraySyncField InitStringArrayField(string name, string defVal, string? key = null) =>
        Register(new StrArraySyncField(this, name, key, defVal));

    protected StrDateSyncField InitStrDateField(string name, DateTime defVal, string? key = null) =>
        Register(new StrDateSyncField(this, name, key, defVal));

    protected FloatSyncField InitFloatField(string name, string? key = null) =>
        Register(new FloatSyncField(this, name, key, StartOf<float>(name)));

    protected DateSyncField InitDateField(string name, DateTime defVal, string? key = null) =>
        Register(new DateSyncField(this, name, key, defVal));

    protected ObjSyncField<T> InitObjField<T>(string name, string? key = null) where T : BaseSyncHandData, new() =>
        Register(new ObjSyncField<T>(this, name, key));

    protected ObjCompressSyncField<T> InitCompressObjField<T>(string name, string? key = null) where T : BaseSyncHandData, new() =>
        Register(new ObjCompressSyncField<T>(this, name, key));

    /// <summary>Gives each member that has none yet a field of its type.</summary>
    protected void InitOtherFields()
    {
        foreach (var member in Target().GetType().GetFields().ExceptBy(allFields.Select(one => one.FieldName), member => member.Name))
        {
            SyncBaseField _ = member.FieldType switch
            {
                var type when type == typeof(int) => InitIntField(member.Name),
                var type when type == typeof(bool) => InitBoolField(member.Name),
                var type when type == typeof(float) => InitFloatField(member.Name),
                var type when type == typeof(string) => InitStringField(member.Name, (string?)member.GetValue(Target()) ?? ""),
                var type => throw new NotSupportedException($"The member {member.Name} is a {type.Name}, and needs a line of its own."),
            };
        }
    }

    private T StartOf<T>(string name) => (T)Target().GetType().GetField(name)!.GetValue(Target())!;

    private TField Register<TField>(TField one) where TField : SyncBaseField
    {
        one.Init();
        one.DataChangeEvent += OnFieldChanged;
        allFields.Add(one);
        return one;
    }

    private void OnFieldChanged(SyncBaseField changed)
    {
        foreach (var carried in exchanges)
            carried.Remove(changed);
    }

    private async Task Sync(Action<bool, bool>? resultCallback, bool whole)
    {
        var carried = allFields.Where(one => one is { IsSyncDataChanged: true, IsLost: false }).ToHashSet();
        exchanges.Add(carried);
        try
        {
            var response = DeserializeObject(await Upload(Const.AsyncServerUrl, whole, PlayerLoginSystem.Headers));
            if (response == null || !exchanges.Contains(carried))
            {
                resultCallback?.Invoke(false, false);
                return;
            }
            var coverLocal = DealSyncData(response, carried);
            if (whole)
                WholeUploadDue = false;
            resultCallback?.Invoke(true, coverLocal);
        }
        finally
        {
            End(carried);
        }
    }

    private async Task UploadToPendingAccount()
    {
        HashSet<SyncBaseField> carried = [];
        exchanges.Add(carried);
        try
        {
            while (PendingAccount.Exists && exchanges.Contains(carried))
            {
                var answer = await Upload(Const.PostOnLineSyncDataUrl, whole: true, PendingAccount.Headers);
                if (answer.Accepted<BaseResponse>() != null)
                    PendingAccount.BecomeLogin();
                else
                    await Clock.Delay(RetrySeconds);
            }
        }
        finally
        {
            End(carried);
        }
    }

    private async Task<WebAnswer> Upload(string url, bool whole, Dictionary<string, string> headers)
    {
        var body = GetDataJson(whole);
        // After a kill the server must not know a counter that this device has forgotten. The caller finishes its step first,
        // so that a price is never saved without the thing bought.
        await Task.Yield();
        Store.Flush();
        return await WebRequestPostUtility.Instance.PostJsonAsync(url, body, headers);
    }

    private void End(HashSet<SyncBaseField> carried)
    {
        exchanges.Remove(carried);
        if (fullUploadWaits)
            ForceDoSyncAll();
        if (IsDuringSync || !refusedOne)
            return;
        refusedOne = false;
        if (IsChanged || WholeUploadDue)
            SyncDue?.Invoke();
    }
}
