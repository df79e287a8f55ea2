namespace Tovel.Game;

/// <summary>Hears how a download goes, under the id that its request returned.</summary>
public interface IDownloadListener
{
    void OnError(int transactionId, string errorMessage);

    void OnUpdate(int transactionId, float progress);

    void OnSuccess(int transactionId, byte[] bytes);
}

/// <summary>A file of a group: its address, and the name under which it is kept in the folder "Buffer".</summary>
public sealed record MultiDownloadMeta(string url, string location);

/// <summary>Fetches bytes by address, five transfers at a time.</summary>
public sealed class DownloadManager : IModule
{
    private const int Timeout = 30;

    private readonly TaskPool<DownloadTask> m_DownloadTasks = new();
    private int lastTransactionId, m_MultiTaskId;

    /// <param name="isCache">Keeps the file in the data folder under the last segment of its address, and answers from there.</param>
    /// <param name="timeout">Seconds without new bytes.</param>
    public int GetBytes(IDownloadListener? listener, string url, bool isCache = false, int timeout = Timeout) =>
        Add(new(url), isCache ? NameIn(url) : null, timeout, listener);

    /// <summary>Fetches a group. Its listener hears once: of the last file when all are there, or of the first failure, which ends the others.</summary>
    public int GetBytes(IDownloadListener? listener, IEnumerable<string> listUrl, bool isBuffer = false, int timeout = Timeout) =>
        AddGroup(listUrl.Select(url => (new WebRequest(url), isBuffer ? NameIn(url) : null)), timeout, listener);

    /// <summary>Fetches a group into the folder "Buffer".</summary>
    public int GetBytes(IDownloadListener? listener, IEnumerable<MultiDownloadMeta> metas, int timeout = Timeout) =>
        AddGroup(metas.Select(meta => (new WebRequest(meta.url), (string?)(DownloadTask.Buffer + meta.location))), timeout, listener);

    public int PostBytes(IDownloadListener? listener, string url, Dictionary<string, string> formFields, bool isBuffer = false, int timeout = Timeout) =>
        Add(FormOf(url, formFields), isBuffer ? NameIn(url) : null, timeout, listener);

    public int PostBytes(IDownloadListener? listener, IEnumerable<string> listUrl, Dictionary<string, string> formFields, bool isBuffer = false,
        int timeout = Timeout) =>
        AddGroup(listUrl.Select(url => (FormOf(url, formFields), isBuffer ? NameIn(url) : null)), timeout, listener);

    public override void Execute(float deltaTime) => m_DownloadTasks.Update(deltaTime);

    public override void Shut() => m_DownloadTasks.ClearAllTask();

    // A bad address fails in its turn, as every transfer does.
    private static string NameIn(string url) =>
        Uri.TryCreate(url, UriKind.Absolute, out var address) ? Uri.UnescapeDataString(address.Segments[^1]) : url;

    private static WebRequest FormOf(string url, Dictionary<string, string> fields)
    {
        var request = new WebRequest(url, "POST");
        request.SetForm(fields);
        return request;
    }

    private int Add(WebRequest request, string? file, int timeout, IDownloadListener? listener)
    {
        var task = new DownloadTask(++lastTransactionId, request, file, timeout, listener, m_DownloadTasks.RemoveTask);
        m_DownloadTasks.AddTask(task);
        return task.TransactionId;
    }

    private int AddGroup(IEnumerable<(WebRequest Request, string? File)> files, int timeout, IDownloadListener? listener)
    {
        var group = new DownloadGroup(++m_MultiTaskId, listener, m_DownloadTasks.RemoveTask);
        foreach (var (request, file) in files)
            group.Tasks.Add(new(++lastTransactionId, request, file, timeout, group, m_DownloadTasks.RemoveTask));
        group.Tasks.ToList().ForEach(m_DownloadTasks.AddTask);
        return group.Id;
    }
}
