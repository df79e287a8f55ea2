/*
 * Carries one WebRequest over HttpClient and turns every outcome of the exchange, exceptions
 * included, into a WebAnswer. Send builds the message, waits for the headers, then lets Download
 * gather the body piece by piece. The status and the bytes live outside the try, so that a broken
 * transfer can still report what had come.
 */
using System.Net.Http;
using System.Threading;

namespace Tovel.Engine;

/// <summary>Requests over the real network, with the system's own certificate checks. Runs on other threads.</summary>
static class Http
{
    static readonly HttpClient client = new(new SocketsHttpHandler { UseCookies = false, PooledConnectionLifetime = TimeSpan.FromMinutes(5) })
    {
        // Each request brings its own TimeLimit through its token, so the client must not add one.
        Timeout = Timeout.InfiniteTimeSpan,
    };

    public static async Task<WebAnswer> Send(WebRequest request)
    {
        using var end = CancellationTokenSource.CreateLinkedTokenSource(request.Aborted);
        var arrived = new MemoryStream();
        int status = 0;
        try
        {
            end.CancelAfter(TimeSpan.FromSeconds(request.TimeLimit));
            using var message = MessageOf(request);
            // Returns at the headers; otherwise the whole body would be buffered before Download
            // could count it or report progress.
            using var response = await client.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, end.Token);
            status = (int)response.StatusCode;
            if (!await Download(response.Content, request, arrived, end.Token)) return WebAnswer.Failed(Web.TooLarge, WebResult.DataError);
            var answer = WebAnswer.Of(arrived.ToArray(), status);
            foreach (var (name, values) in response.Headers.Concat(response.Content.Headers)) answer.Headers[name] = string.Join(", ", values);
            return answer;
        }
        catch (Exception e)
        {
            // An abort cancels the linked token too, so it is asked first, or it would pass for a
            // time-out.
            string why = request.Aborted.IsCancellationRequested ? Web.Aborted : end.IsCancellationRequested ? Web.TimedOut : e.Message;
            return WebAnswer.Torn(why, arrived.ToArray(), status);
        }
    }

    static HttpRequestMessage MessageOf(WebRequest request)
    {
        var message = new HttpRequestMessage(new HttpMethod(request.Method), request.Url);
        if (request.Body is not null) message.Content = new ByteArrayContent(request.Body);
        foreach (var (name, value) in request.Headers)
        {
            if (value.AsSpan().ContainsAny('\r', '\n')) throw new FormatException($"The header {name} holds a line break.");
            // Content headers such as Content-Type are refused by the message and go to the body;
            // without a body they are dropped.
            if (!message.Headers.TryAddWithoutValidation(name, value)) message.Content?.Headers.TryAddWithoutValidation(name, value);
        }
        return message;
    }

    /// <summary>False if the answer is too large.</summary>
    static async Task<bool> Download(HttpContent content, WebRequest request, MemoryStream whole, CancellationToken end)
    {
        await using var stream = await content.ReadAsStreamAsync(end);
        var piece = new byte[1 << 15];
        while (await stream.ReadAsync(piece, end) is > 0 and var count)
        {
            whole.Write(piece, 0, count);
            // Checked after each write, so at most one piece of 32768 bytes goes over the limit.
            if (whole.Length > request.SizeLimit) return false;
            if (content.Headers.ContentLength is > 0 and long length) request.Progress = (float)whole.Length / length;
        }
        return true;
    }
}
