using Brenvale.Engine;

namespace Brenvale.Game.Network;

/// <summary>Plain requests that answer with a text, whatever happens: the body, or the error message.</summary>
public static class HttpRequestHelper
{
    private static readonly TimeSpan defaultTimeout = TimeSpan.FromSeconds(5);

    /// <summary>Blocks until the answer is there.</summary>
    public static string HttpGetRequest(string url) => HttpGetRequest(url, defaultTimeout);

    /// <summary>Asks in the background; the callback runs with a frame.</summary>
    public static async Task<string> HttpGetRequestAsync(string url, Action<string>? OnServerGetResponse = null)
    {
        var mainThread = App.Current.Get<MainThread>();
        var answer = await App.Current.Get<Lockstep>().Join(AskAsync(url, defaultTimeout)).ConfigureAwait(false);
        if (OnServerGetResponse is not null) mainThread.Post(() => OnServerGetResponse(answer));
        return answer;
    }

    internal static string HttpGetRequest(string url, TimeSpan limit) => AskAsync(url, limit).GetAwaiter().GetResult();

    private static async Task<string> AskAsync(string url, TimeSpan limit)
    {
        try
        {
            using var timeout = new CancellationTokenSource(App.Current.Get<Lockstep>().Limit(limit));
            using var answer = await App.Current.Get<Web>().Client.GetAsync(new Uri(url), timeout.Token).ConfigureAwait(false);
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
