using HttpStatusCode = System.Net.HttpStatusCode;

namespace Tovel.Game;

public enum MSNetworkClassStatus { Loading, Complete }

/// <summary>Posts a form, and hands the text of the answer to one of its two listeners.</summary>
public sealed class MSNetworkClass
{
    private WebRequest? httpWebRequest;

    public Action<string>? m_OnSuccessAction { get; set; }
    public Action<string>? m_OnErrorAction { get; set; }
    public MSNetworkClassStatus m_netStatus { get; private set; }

    /// <summary>Sends nothing without a field.</summary>
    public void HttpPostRequest(string url, Dictionary<string, string>? parameters)
    {
        if (parameters is { Count: > 0 })
            Post(url, parameters).Forget();
    }

    public void ClearResource()
    {
        m_netStatus = MSNetworkClassStatus.Complete;
        httpWebRequest?.Abort();
        httpWebRequest = null;
    }

    private async Task Post(string url, Dictionary<string, string> parameters)
    {
        m_netStatus = MSNetworkClassStatus.Loading;
        var request = httpWebRequest = new WebRequest(url, "POST");
        request.SetForm(parameters);
        request.ContentType += ";charset=utf8";
        var answer = await Web.Send(request);
        if (httpWebRequest != request)
            return;
        if (answer.Status == (int)HttpStatusCode.OK && answer.Ok)
            m_OnSuccessAction?.Invoke(answer.Text);
        else
            m_OnErrorAction?.Invoke(answer.Status > 0 ? $"{(HttpStatusCode)answer.Status}" : answer.Error ?? "");
        ClearResource();
    }
}
