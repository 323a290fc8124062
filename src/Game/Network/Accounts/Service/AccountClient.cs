using System.Globalization;
using System.Text.Json;
using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Network;

/// <summary>Sends requests to the account service, from any thread.</summary>
internal sealed class AccountClient(HttpClient http, Uri address, Lockstep lockstep)
{
    /// <summary>The code of an answer that never came, or that nobody can read.</summary>
    public const int NoAnswer = -100000;

    private static readonly TimeSpan timeout = TimeSpan.FromSeconds(9);

    /// <summary>The service of this edition; call it on the main thread.</summary>
    public static AccountClient Current => new(App.Current.Get<Web>().Client, new Uri(HttpUrlConfig.ApiRoot), App.Current.Get<Lockstep>());

    /// <summary>Answers in any case, within a few seconds.</summary>
    /// <param name="uuid">With it, the server answers a request that is sent again as the first time, and changes nothing twice.</param>
    public async Task<MessageDataTemplate<T>> Ask<T>(
        string path, object? record = null, AccountSession? session = null, CancellationToken end = default, string uuid = "")
    {
        try
        {
            using var limit = CancellationTokenSource.CreateLinkedTokenSource(end);
            limit.CancelAfter(lockstep.Limit(timeout));
            using var request = new HttpRequestMessage(HttpMethod.Post, new Uri(address, path));
            request.Content = new ByteArrayContent(record is null ? [] : WireJson.Write(record));
            if (session is not null)
            {
                request.Headers.TryAddWithoutValidation(NetHeaders.UserId, session.UserId.ToString(CultureInfo.InvariantCulture));
                request.Headers.TryAddWithoutValidation(NetHeaders.Token, session.Token);
            }

            if (uuid.Length > 0) request.Headers.TryAddWithoutValidation(NetHeaders.Uuid, uuid);
            using var reply = await http.SendAsync(request, limit.Token).ConfigureAwait(false);
            return WireJson.Read<MessageDataTemplate<T>>(
                await reply.EnsureSuccessStatusCode().Content.ReadAsByteArrayAsync(limit.Token).ConfigureAwait(false));
        }
        catch (Exception failure)
            when (failure is HttpRequestException or IOException or OperationCanceledException or JsonException or ObjectDisposedException)
        {
            return new MessageDataTemplate<T> { code = NoAnswer };
        }
    }
}
