namespace Tovel.Game;

// A change holds on the device at once, whatever the server answers.
public static partial class TitleData
{
    private const int showTime = -1;

    /// <summary>Every deletion starts a fetch, so a server that goes on listing an expired title is told only once a run.</summary>
    private static readonly HashSet<int> toldExpired = [];

    /// <summary>Takes over the titles that the server lists; then, also without an answer, goes on.</summary>
    public static void GetWebTitle(Action? then = null)
    {
        var account = PlayerLoginSystem.Current.LoginID.Value;
        Post(new ReqTagData(), answer =>
        {
            if (account != PlayerLoginSystem.Current.LoginID.Value)
                return;
            if (answer.Accepted<GetTitle>()?.data is { } listed)
                TakeOver(listed);
            then?.Invoke();
        });
    }

    /// <summary>Obtains a title. The callback hears the server's answer, and nothing when the title is unknown or owned.</summary>
    public static void UploadConfig(int obtainId, Action<bool>? callback)
    {
        if (GetReceiveData(obtainId) is not { } row || !titleDic.TryAdd(obtainId, row))
            return;
        title_time.Remove(obtainId);
        SaveTitleData();
        if (!TitleNewList.Contains(obtainId))
            SaveNewTitle(obtainId, true);
        Post(new UploadTitleData { obtainId = obtainId, showTime = showTime }, answer => Conclude(answer, callback));
    }

    /// <summary>The callback hears nothing when the server is out of reach.</summary>
    public static void DeleteTitle(int deleteId, Action<bool>? callback)
    {
        Drop(deleteId);
        Post(new DeleteTitleData { delId = $"{deleteId}" }, answer =>
        {
            if (answer.Ok)
                Conclude(answer, callback);
        });
    }

    /// <summary>Deletes what has expired. Titles that the server doesn't list stay owned.</summary>
    public static void UploadDiffData(GetTitleData data)
    {
        foreach (int id in titleDic.Keys.Where(IsExpired).ToList())
        {
            if (toldExpired.Add(id))
                DeleteTitle(id, null);
            else
                Drop(id);
        }
    }

    private static void TakeOver(GetTitleData listed)
    {
        foreach (var entry in listed.list)
        {
            if (entry.time > 0)
                title_time[entry.id] = entry.time;
            if (GetReceiveData(entry.id) is { } row && !IsExpired(entry.id))
                titleDic[entry.id] = row;
        }
        UploadDiffData(listed);
        SaveTitleData();
    }

    private static bool IsExpired(int id) => GetReceiveData(id) is not { } row
        || (row.limit > 0 && title_time.TryGetValue(id, out int end) && end < XUtils.UTCDateTimeToTimeStamp(Clock.UtcNow));

    private static void Drop(int id)
    {
        title_time.Remove(id);
        titleDic.Remove(id);
        if (Player.currentTitleId.Value == id)
            Player.currentTitleId.Value = 0;
        EventDispatcher.TriggerEvent(GlobalEvents.RefreshTitleDialog);
        SaveTitleData();
    }

    private static void Conclude(WebAnswer answer, Action<bool>? callback)
    {
        bool accepted = answer.Accepted<TitleBackData>() != null;
        callback?.Invoke(accepted);
        if (accepted)
            GetWebTitle();
    }

    private static void Post(BaseRequestParam message, Action<WebAnswer> answered) =>
        WebRequestPostUtility.Instance.PostJson(Const.Elite_ServerUrl, answered, Json.Write(message), PlayerLoginSystem.Headers).Forget();
}
