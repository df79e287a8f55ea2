/*
 * Keeps one TCP connection to a test server and carries messages both ways as frames of a
 * four-byte length and a body. Connect opens the socket and starts Receive, which cuts the
 * incoming bytes into bodies and queues them. WhenStepped then gives one body to ProtoManager and
 * starts sending one queued request in each step. Failures end in Close, which disposes the socket
 * and clears the field if it still holds that socket. NetText uses all this to connect and queue a
 * first request.
 */
using System.Net;
using System.Net.Sockets;
using System.Threading;

namespace Tovel.Game;

/// <summary>A connection to a test server. In each frame of the game it hands on one answer and sends one request.</summary>
public sealed class SocketHelper : Component
{
    private const int PatienceMilliseconds = 5000, PieceBytes = 4096;

    // Answers of the network come back on the main thread, so nobody else touches these.
    private readonly Queue<byte[]> dataQueue = [];
    /// <summary>
    /// Outlives a connection: neither Closed nor Close empties it, so what still waits goes to the
    /// next one.
    /// </summary>
    private readonly Queue<Request> sendDataQueue = [];
    private Socket? socket;

    /// <summary>The one that was made last.</summary>
    public static SocketHelper? GetInstance { get; private set; }

    /// <summary>
    /// Returns at once. The outcome reaches the caller through one of the two callbacks.
    /// </summary>
    public void Connect(string serverIp, int serverPort, Action? connectCallback = null, Action? connectFailedCallback = null) =>
        Open(serverIp, serverPort, connectCallback, connectFailedCallback).Forget();

    /// <summary>Without a connection the request waits for one.</summary>
    public void SendMessage(Request request) => sendDataQueue.Enqueue(request);

    public bool isConnect() => socket is { Connected: true };

    public void Closed()
    {
        socket?.Dispose();
        socket = null;
    }

    protected override void WhenCreated() => GetInstance = this;

    protected override void WhenStepped(float seconds)
    {
        if (dataQueue.TryDequeue(out byte[]? body))
            ProtoManager.Instance.TryDeserialize(body);
        if (isConnect() && sendDataQueue.TryDequeue(out var request))
            Send(socket!, request).Forget();
    }

    protected override void WhenDestroyed() => Closed();

    /// <summary>
    /// FormatException covers an address that can't be parsed, InvalidDataException a bad frame
    /// length, OperationCanceledException a timeout, and ObjectDisposedException a socket closed
    /// while in use. Other errors are not caught.
    /// </summary>
    private static bool IsNetworkError(Exception error) =>
        error is SocketException or OperationCanceledException or ObjectDisposedException or FormatException or InvalidDataException;

    private async Task Open(string serverIp, int serverPort, Action? connected, Action? failed)
    {
        Closed();
        // The local variable stands for this attempt throughout, even if another Connect replaces
        // the field during the wait.
        var opened = socket = new(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        try
        {
            using var patience = new CancellationTokenSource(PatienceMilliseconds);
            await opened.ConnectAsync(IPAddress.Parse(serverIp), serverPort, patience.Token);
        }
        catch (Exception error) when (IsNetworkError(error))
        {
            // Closes before the callback runs, so that the callback may call Connect again without
            // its new socket being lost.
            Close(opened, error);
            failed?.Invoke();
            return;
        }
        Receive(opened).Forget();
        connected?.Invoke();
    }

    private async Task Receive(Socket from)
    {
        var holder = new DataHolder();
        byte[] piece = new byte[PieceBytes];
        try
        {
            // A read of 0 bytes means that the other side has ended the connection, which leaves
            // the loop without an error.
            while (await from.ReceiveAsync(piece) is > 0 and var length)
            {
                // One read may bring several frames or a part of one. With bodies of 7 bytes a
                // frame has 11, so 25 bytes yield two bodies and leave 3 for the next read. Each
                // body is a new array, so it can be queued without a copy.
                for (holder.PushData(piece.AsSpan(0, length)); holder.IsFinished(); holder.RemoveFromHead())
                    dataQueue.Enqueue(holder.mRecvData);
            }
            Close(from, null);
        }
        catch (Exception error) when (IsNetworkError(error))
        {
            Close(from, error);
        }
    }

    private async Task Send(Socket to, Request request)
    {
        var body = new DataStream();
        request.Serialize(body);
        var frame = new DataStream();
        // The length leaves out its own four bytes. A Datareq has a body of 4 + 7 = 11 bytes, so
        // 15 are sent.
        frame.WriteInteger(body.ToArray().Length);
        frame.Write(body.ToArray());
        try
        {
            using var patience = new CancellationTokenSource(PatienceMilliseconds);
            await to.SendAsync(frame.ToArray(), patience.Token);
        }
        catch (Exception error) when (IsNetworkError(error))
        {
            Close(to, error);
        }
    }

    // An older connection must not take a newer one with it.
    private void Close(Socket ended, Exception? error)
    {
        if (error != null)
            Log.Info($"The test server is gone: {error.Message}");
        ended.Dispose();
        if (socket == ended)
            socket = null;
    }
}

/// <summary>Connects to the test server, and sends it one request.</summary>
public sealed class NetText : Component
{
    private const int Port = 8800;

    public string serverIp = "127.0.0.1";

    /// <summary>
    /// Send is passed as the callback, so the request is queued once the connection stands and
    /// leaves in a later step. Without a SocketHelper nothing happens.
    /// </summary>
    protected override void WhenStarted() => SocketHelper.GetInstance?.Connect(serverIp, Port, new Datareq().Send);
}
