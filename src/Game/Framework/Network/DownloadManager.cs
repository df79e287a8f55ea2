namespace Tovel.Game;

/// <summary>Hears how a download goes, under the id that its request returned.</summary>
public interface IDownloadListener
{
    void OnError(int transactionId, string errorMessage);

    void OnUpdate(int transactionId, float progress);

    void OnSuccess(int transactionId, byte[] bytes);
}

/// <summary>Fetches bytes by address, five transfers at a time.</summary>
public sealed class DownloadManager : IModule
{
    private readonly TaskPool<DownloadTask> m_DownloadTasks = new();
    private int lastTransactionId;

    /// <param name="isCache">Keeps the file in the data folder under the last segment of its address, and answers from there.</param>
    /// <param name="timeout">Seconds without new bytes.</param>
    public int GetBytes(IDownloadListener? listener, string url, bool isCache = false, int timeout = 30)
    {
        var task = new DownloadTask(++lastTransactionId, url, isCache, timeout, listener, m_DownloadTasks.RemoveTask);
        m_DownloadTasks.AddTask(task);
        return task.TransactionId;
    }

    public override void Execute(float deltaTime) => m_DownloadTasks.Update(deltaTime);

    public override void Shut() => m_DownloadTasks.ClearAllTask();
}
