/*
 * Exercises three tools by feeding them directly: a socket client talking to a real listener on
 * the loopback address, a gesture recognizer drawn on with a simulated pointer, and a watcher that
 * counts label changes into a CSV file. The socket test needs real time as well as game steps,
 * which Soon provides by sleeping and stepping until its condition holds.
 */
using System.Net;
using System.Net.Sockets;
using System.Threading;
using VideZozadazor;

namespace Tovel.Tests;

/// <summary>The developer's tools that nothing in the game starts.</summary>
public class DeveloperToolTests
{
    public sealed class Note : Resp
    {
        /// <summary>
        /// Gathers one letter per frame and is not cleared between them, so its text shows both the
        /// order and the number of frames read.
        /// </summary>
        public static string Heard = "";

        public override void Deserialize(DataStream reader) => Heard += (char)reader.ReadSInt32();
    }

    [Fact]
    public void Frames_arrive_whole_and_one_without_a_body_ends_the_connection() => Play.Engine(game =>
    {
        using var server = new TcpListener(IPAddress.Loopback, 0);
        server.Start();
        var client = new Node("Client").Add<SocketHelper>();
        ProtoManager.Instance.AddProtocol<Note>(5);
        game.Step();
        // Sent before there is a connection; the message has to wait and go out once the client is
        // connected.
        new Datareq().Send();
        client.Connect("127.0.0.1", ((IPEndPoint)server.LocalEndpoint).Port);
        var peer = server.AcceptSocket();
        Soon(game, () => peer.Available == 15);
        byte[] sent = new byte[15];
        peer.Receive(sent);
        // The length, 11, leaves out its own four bytes: four for the message number 2 and seven
        // for the text make 11, and 15 in all. Numbers are big-endian.
        Assert.Equal([0, 0, 0, 11, 0, 0, 0, 2, .. "abcdefg"u8], sent);

        byte[] frame(char letter) => [0, 0, 0, 8, 0, 0, 0, 5, 0, 0, 0, (byte)letter];
        // Two whole frames and 7 of the 12 bytes of a third arrive together, so the reader must
        // split them and keep the rest until the last 5 bytes come.
        peer.Send([.. frame('T'), .. frame('E'), .. frame('A')[..7]]);
        Soon(game, () => Note.Heard == "TE");
        peer.Send(frame('A')[7..]);
        Soon(game, () => Note.Heard == "TEA");
        // Four zero bytes announce a frame of length 0, which has no room even for a message
        // number.
        peer.Send(new byte[4]);
        Soon(game, () => !client.isConnect());
    });

    [Fact]
    public void A_stroke_runs_its_command_and_one_puts_the_others_to_sleep() => Play.Develop.Game(game =>
    {
        var gesture = new Node("Gesture").Add<DebuggerGesture>();
        int told = 0;
        game.Step();
        gesture.BindCommand(() => told++, 0, 1, 2);
        // Passing point 0 a second time adds nothing, so this still counts as the stroke 0, 1, 2.
        Draw(0, 1, 0, 2);
        Assert.Equal(1, told);
        // This stroke through all nine points switches the gesture off, so the next one runs no
        // command and the count stays at 1.
        Draw(8, 5, 2, 1, 0, 3, 4, 7, 6);
        Draw(0, 1, 2);
        Assert.Equal((false, 1), (gesture.m_Active, told));

        void Draw(params int[] points)
        {
            // Points are numbered by rows in a grid of three by three: 0 lies at (-1, 1) and 5 at
            // (1, 0), times half. Taking one off keeps the outer points inside the screen.
            var half = Screen.Visible.Size / 2 - Vector2.One;
            Input.PressPointer(At(points[0]));
            foreach (int point in points)
            {
                Input.MovePointer(At(point));
                gesture.Update1();
            }
            Input.CancelPointer();
            gesture.Update1();
            Vector2 At(int point) => half * new Vector2(point % 3 - 1, 1 - point / 3);
        }
    });

    [Fact]
    public void The_profiler_names_the_label_that_changes_all_the_time() => Play.Engine(game =>
    {
        var root = Sketch.Make("""<Node class="UIBatchRebuildWatcher"><Heading name="Busy"/><Heading name="Calm"/></Node>""");
        game.Step();
        for (int i = 0; i < 5; i++)
        {
            // A new text before each of five steps gives the 5 in this label's row.
            root.At("Busy").Get<Label>()!.Text = $"{i}";
            game.Step();
        }
        string[] lines = File.ReadAllLines(root.Get<UIBatchRebuildWatcher>()!.DumpCsv());
        Assert.Contains("Busy\",0,0,0,0,5,0", lines[1]);
        Assert.Equal(3, lines.Length);
    });

    // A real network needs real time.
    private static void Soon(Driver game, Func<bool> done)
    {
        // Waits at least five seconds of real time before giving up, with one game step per round.
        for (int i = 0; i < 1000 && !done(); i++)
        {
            Thread.Sleep(5);
            game.Step();
        }
        Assert.True(done());
    }
}
