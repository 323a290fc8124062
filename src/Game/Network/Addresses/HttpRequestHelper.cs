using System.Text;
using Brenvale.Engine;

namespace Brenvale.Game.Network;

/// <summary>Plain requests that answer with a text, whatever happens: the body, or the error message.</summary>
public static class HttpRequestHelper
{
    private static readonly TimeSpan defaultTimeout = TimeSpan.FromSeconds(5);

    /// <summary>Blocks until the answer is there.</summary>
    public static string HttpGetRequest(string url) => HttpGetRequest(url, defaultTimeout);

    /// <summary>Sends a form and blocks until the answer is there.</summary>
    public static string HttpPostRequest(string url, string postJsonData) =>
        AskAsync(url, postJsonData, defaultTimeout).GetAwaiter().GetResult();

    /// <summary>Asks in the background; the callback runs with a frame.</summary>
    public static async Task<string> HttpGetRequestAsync(string url, Action<string>? OnServerGetResponse = null)
    {
        var mainThread = App.Current.Get<MainThread>();
        var answer = await App.Current.Get<Lockstep>().Join(AskAsync(url, null, defaultTimeout)).ConfigureAwait(false);
        if (OnServerGetResponse is not null) mainThread.Post(() => OnServerGetResponse(answer));
        return answer;
    }

    /// <summary>Sends a form in the background; any answer but "true" goes to the log.</summary>
    public static async void HttpPostRequestAsync(string url, string postData)
    {
        var log = App.Current.Log;
        var answer = await App.Current.Get<Lockstep>().Join(AskAsync(url, postData, defaultTimeout)).ConfigureAwait(false);
        if (answer != "true") log.Warning("--> reslut : " + answer);
    }

    internal static string HttpGetRequest(string url, TimeSpan limit) => AskAsync(url, null, limit).GetAwaiter().GetResult();

    private static async Task<string> AskAsync(string url, string? form, TimeSpan limit)
    {
        try
        {
            using var timeout = new CancellationTokenSource(App.Current.Get<Lockstep>().Limit(limit));
            using var request = new HttpRequestMessage(form is null ? HttpMethod.Get : HttpMethod.Post, url);
            if (form is not null) request.Content = new StringContent(form, Encoding.ASCII, "application/x-www-form-urlencoded");
            using var answer = await App.Current.Get<Web>().Client.SendAsync(request, timeout.Token).ConfigureAwait(false);
            return await answer.EnsureSuccessStatusCode().Content.ReadAsStringAsync(timeout.Token).ConfigureAwait(false);
        }
        catch (Exception failure)
            when (failure is HttpRequestException or IOException or OperationCanceledException or InvalidOperationException
                or FormatException)
        {
            return failure.Message;
        }
    }
}
