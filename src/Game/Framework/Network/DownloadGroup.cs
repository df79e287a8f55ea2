namespace Tovel.Game;

/// <summary>The transfers of a group that are still to end, and who waits for the last of them.</summary>
internal sealed class DownloadGroup(int id, IDownloadListener? listener, Action<DownloadTask> remove) : IDownloadListener
{
    public int Id => id;

    public List<DownloadTask> Tasks { get; } = [];

    public void OnError(int transactionId, string errorMessage)
    {
        Tasks.ForEach(remove);
        Tasks.Clear();
        listener?.OnError(id, errorMessage);
    }

    public void OnUpdate(int transactionId, float progress) { }

    public void OnSuccess(int transactionId, byte[] bytes)
    {
        Tasks.RemoveAll(task => task.TransactionId == transactionId);
        if (Tasks.Count == 0)
            listener?.OnSuccess(id, bytes);
    }
}
