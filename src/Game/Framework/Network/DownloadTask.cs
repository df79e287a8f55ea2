namespace Tovel.Game;

/// <summary>One transfer. With a file of the data folder, it goes on where an earlier one left its ".downloading" file.</summary>
internal sealed class DownloadTask(int id, WebRequest request, string? file, int timeout, IDownloadListener? listener, Action<DownloadTask> ended)
    : ITask
{
    /// <summary>The one folder that a file's name may begin with.</summary>
    public const string Buffer = "Buffer/";

    private const int Complete = 200, PartialContent = 206, RangeNotSatisfiable = 416;

    private Task<WebAnswer>? transfer;
    private float m_WaitTime, progress;

    public int TransactionId => id;

    public void Start()
    {
        // The task has its own limit, which counts only the time without new bytes.
        request.TimeLimit = 3600;
        transfer = file == null ? Web.Send(request) : FetchThroughCache(file);
    }

    public void Stop() => request.Abort();

    public void Update(float elapseSeconds)
    {
        m_WaitTime = request.Progress > progress ? 0 : m_WaitTime + elapseSeconds;
        progress = request.Progress;
        if (transfer!.IsCompleted)
            End(transfer.Exception is { } error ? WebAnswer.Failed(error.GetBaseException().Message) : transfer.Result);
        else if (m_WaitTime >= timeout)
            End(WebAnswer.Failed("time out"));
        else
            listener?.OnUpdate(id, progress);
    }

    private void End(WebAnswer answer)
    {
        ended(this);
        if (answer.Ok)
            listener?.OnSuccess(id, answer.Bytes);
        else
            listener?.OnError(id, answer.Error ?? "");
    }

    private async Task<WebAnswer> FetchThroughCache(string name)
    {
        var path = name.StartsWith(Buffer) ? SafeFile.PathIn(Path.Combine(Store.Folder, Buffer), name[Buffer.Length..]) : SafeFile.PathIn(Store.Folder, name);
        if (File.Exists(path))
            return WebAnswer.Of(File.ReadAllBytes(path));
        var partial = path + ".downloading";
        var head = File.Exists(partial) ? File.ReadAllBytes(partial) : [];
        if (head.Length > 0)
            request.SetRange(head.Length);
        var answer = await Web.Send(request);
        // A server may ignore the range and send the whole file.
        byte[] bytes = answer.Status == PartialContent ? [.. head, .. answer.Bytes] : answer.Bytes;
        if (answer.Ok)
            SafeFile.Write(path, bytes);
        else if (answer is { Result: WebResult.ConnectionError, Status: Complete or PartialContent })
            SafeFile.Write(partial, bytes);
        if (answer.Ok || answer.Status == RangeNotSatisfiable)
            File.Delete(partial);
        return answer.Ok ? WebAnswer.Of(bytes) : answer;
    }
}
