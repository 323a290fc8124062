using System.Collections;
using Brenvale.Engine;

namespace Brenvale.Game.Network;

/// <summary>Redeems gift codes. Exactly one of its signals tells how that went.</summary>
public sealed class ExchangeManager : InnerSingleton<ExchangeManager>
{
    private const float Patience = 30;

    /// <summary>Raised when the server could not be asked or understood.</summary>
    public Signal<ExchangeResCode> RequestFailed { get; } = new();

    /// <summary>Raised with the server's reason when it refuses the code.</summary>
    public Signal<ExchangeResCode> ExchangeFailed { get; } = new();

    /// <summary>Raised when the player has got what the code stands for.</summary>
    public Signal<ExchangeResCode, ExchangeCallBackData> Exchanged { get; } = new();

    public IEnumerator Exchange(string exchangeCode)
    {
        using var request = WebRequest.Post(HttpUrlConfig.ExchangeUrl + "?code=" + Uri.EscapeDataString(exchangeCode), "");
        request.ContentType = "application/json; charset=utf-8";
        request.TimeoutSeconds = Patience;
        if (!LoginHeaders.AddTo(request))
        {
            RequestFailed.Raise(ExchangeResCode.DATA_ERROR);
            yield break;
        }

        yield return request.Send();
        if (request.HasFailed) RequestFailed.Raise(ExchangeResCode.NETWORK_ERROR);
        else Take(Json.ReadMap(request.Text));
    }

    private void Take(Dictionary<string, object?>? reply)
    {
        if (reply?.GetValueOrDefault("code") is not long code) RequestFailed.Raise(ExchangeResCode.DATA_ERROR);
        else if (code != 0) ExchangeFailed.Raise((ExchangeResCode)code);
        else Exchanged.Raise(ExchangeResCode.OK, Open(reply.GetValueOrDefault("data") as Dictionary<string, object?> ?? []));
    }

    private static ExchangeCallBackData Open(Dictionary<string, object?> data)
    {
        ExchangeData? gift = null;
        if (data.GetValueOrDefault("content") is string content)
        {
            gift = new ExchangeData();
            gift.FromJson(content);
        }

        var unnamed = gift is null && !data.ContainsKey("type") ? ExchangeType.Type_No : ExchangeType.Type_ItemsOnly;
        return new ExchangeCallBackData(gift, data.GetValueOrDefault("type") is long type ? (ExchangeType)type : unnamed);
    }
}
