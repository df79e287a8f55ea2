using System.Net.Sockets;
using System.Text;

namespace Tovel.Tests;

public class WebTests
{
    const string Address = "https://server.invalid/";

    [Theory]
    [InlineData("", WebResult.Success, 200, 0.1, 1)]
    [InlineData("slow 3 twice", WebResult.Success, 200, 3, 2)]
    [InlineData("refuse 503", WebResult.HttpError, 503, 0.1, 0)]
    [InlineData("offline", WebResult.ConnectionError, 0, 0.1, 0)]
    [InlineData("never", WebResult.ConnectionError, 0, 30, 0)]
    public void A_stand_in_answers_as_it_was_told(string conduct, WebResult result, int status, double seconds, int asked) =>
        Play.Engine((conduct, result, status, seconds, asked), (game, test) =>
        {
            // Counts how often the handler ran. "slow 3 twice" must reach it two times, while a
            // refused, offline or unanswered request must not reach it.
            int asked = 0;
            Outside.Serve("server", Address, request => WebAnswer.Of($"{++asked} {request.Text} {request.Headers["token"]}"));
            Outside.Set("server", test.conduct);
            var answer = game.Await(Web.PostJson(Address + "sync", "{}", [new("Token", "t")]));
            Assert.Equal((test.result, test.status, test.asked), (answer.Result, answer.Status, asked));
            Assert.Equal(test.seconds, Clock.RealTime, 0.06);
            // The doubled braces stand for the posted "{}", so the plain case expects "1 {} t" and
            // the doubled one "2 {} t". The header is sent as "Token" and read as "token", so case
            // must not matter.
            if (answer.Ok) Assert.Equal($"{asked} {{}} t", answer.Text);
        });

    [Fact]
    public void Abort_and_a_failing_stand_in_end_a_request_without_throwing() => Play.Engine(game =>
    {
        Web.Serve(Address, _ => new TaskCompletionSource<WebAnswer>().Task);
        // This address also begins with Address, so its own handler has to win over the one that
        // does not answer.
        Web.Serve(Address + "broken", _ => throw new InvalidOperationException("broken"));
        var request = new WebRequest(Address);
        var sent = Web.Send(request);
        game.Run(1);
        request.Abort();
        Assert.Equal("Request aborted", game.Await(sent, 0.1).Error);
        Assert.Equal(500, game.Await(Web.Get(Address + "broken")).Status);
        // The single error belongs to the handler that threw; the aborted request must not log
        // one.
        Assert.Single(game.Errors());
    });

    [Fact]
    public void The_services_file_is_read_again_when_a_person_edits_it() => Play.Engine(game =>
    {
        string file = Path.Combine(Store.Folder, "services.json");
        Outside.Set("ads", null);
        List<string> changed = [];
        Outside.Changed += changed.Add;
        // The comma before the last brace is deliberate: a file edited by hand must be read in
        // spite of it.
        File.WriteAllText(file, """{ "network": "offline", "remote": { "Price": 3 }, }""");
        game.Run(1.1);
        Assert.Equal(["network", "remote"], changed);
        Assert.Equal("""{"Price":3}""", Outside.Get("remote"));
        // "ads" has no conduct of its own here, so it follows the network, which is offline.
        Assert.True(Outside.ConductOf("ads").Offline);
        Assert.Equal("No network", game.Await(Web.Get(Address)).Error);

        File.WriteAllText(file, "{ half a thou");
        game.Run(1.1);
        // Half-written text must not replace the settings that were read before, so the network
        // stays offline until the file is deleted.
        Assert.False(Web.Reachable);
        File.Delete(file);
        game.Run(1.1);
        Assert.True(Web.Reachable);
    });

    [Fact]
    public void The_log_of_reports_has_a_line_for_each_and_stays_small() => Play.Engine(_ =>
    {
        // The reports come to over five million characters, while the files together may hold one
        // to two MiB, so old ones must go. The line break at the end of the text must be escaped,
        // or the last line of the file would not begin with the time.
        for (int i = 0; i < 5000; i++) ReportLog.Write("analytics", "level_won", new { level = i, text = new string('x', 1000) + "\n" });
        Assert.StartsWith("2026-03-11 10:00:00 analytics level_won {\"level\":4999,", File.ReadAllLines(ReportLog.FilePath)[^1]);
        Assert.InRange(Directory.GetFiles(Store.Folder, "reports*").Sum(file => new FileInfo(file).Length), 1 << 20, 2 << 20);
    });

    [Fact]
    public void Other_addresses_go_over_real_http_while_the_clock_stands_still() => Play.Engine(game =>
    {
        // Port 0 lets the system choose a free port, which LocalEndpoint then tells.
        using var listener = new TcpListener(System.Net.IPAddress.Loopback, 0);
        listener.Start();
        string address = $"http://{listener.LocalEndpoint}/";
        (WebAnswer Answer, string Heard) Exchange(WebRequest request, string reply)
        {
            // The server runs on another thread because Await keeps this one busy. It reads until
            // the blank line and the body have arrived, and then sends the given reply.
            var server = Task.Run(() =>
            {
                using var client = listener.AcceptSocket();
                var bytes = new byte[4096];
                string heard = "";
                while (!heard.EndsWith("\r\n\r\n" + request.Text)) heard += Encoding.UTF8.GetString(bytes, 0, client.Receive(bytes));
                client.Send(Encoding.UTF8.GetBytes(reply));
                return heard;
            });
            // The limit of 0.05 seconds is on the game's clock, so time spent on the real network
            // must hardly count.
            return (game.Await(Web.Send(request), 0.05), server.Result);
        }

        var put = new WebRequest(address + "file", "PUT");
        put.SetForm([new("a b", "c&d")]);
        put.SetRange(5);
        var (answer, heard) = Exchange(put, "HTTP/1.1 206 OK\r\nConnection: close\r\nContent-Length: 2\r\n\r\nhi");
        Assert.Equal((true, "hi", "2", 1f), (answer.Ok, answer.Text, answer.Headers["content-length"], put.Progress));
        Assert.All(["PUT /file", "Range: bytes=5-", "x-www-form-urlencoded", "a%20b=c%26d"], part => Assert.Contains(part, heard));

        Assert.Equal(WebResult.HttpError, Exchange(new(address), "HTTP/1.1 404 No\r\nConnection: close\r\n\r\n").Answer.Result);
        // Nine bytes are promised and three are sent before the socket closes, which must count as
        // a failed connection although the status was 200.
        Assert.Equal(WebResult.ConnectionError, Exchange(new(address), "HTTP/1.1 200 OK\r\nContent-Length: 9\r\n\r\ncut").Answer.Result);
        // Nobody accepts this connection, so the time limit has to end it.
        Assert.Equal("Request timeout", game.Await(Web.Send(new(address) { TimeLimit = 0.1f })).Error);
        // Sent as it stands, this value would become a second header, "C: d"; the request has to
        // end with an error instead.
        Assert.Contains("line break", game.Await(Web.PostJson(address, "", [new("A", "b\r\nC: d")])).Error);
        Assert.All(["no address", "file:///etc/passwd"], bad => Assert.False(game.Await(Web.Get(bad)).Ok));
    });

    [Fact]
    public void Only_web_and_mail_links_are_opened() => Play.Engine(_ =>
    {
        Assert.All(["https://example.com/a b", "mailto:help@example.com?subject=Hi"], link => Assert.True(Device.OpenLink(link)));
        Assert.All(["file:///bin/sh", "/bin/sh", "--help", "javascript:alert(1)", "", null], link => Assert.False(Device.OpenLink(link)));
    });
}
