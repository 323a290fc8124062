using System.Net;
using System.Text;
using Brenvale.Engine;
using Brenvale.Game.Tests.Network;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Records;

/// <summary>The way to the server while something is to go wrong there.</summary>
internal sealed class BadLine(App app) : ServerProxy(app)
{
    private static readonly byte[] refusal = Encoding.UTF8.GetBytes($$"""{"code":{{NetWorkErrorCode.SERVER_ERROR}},"message":""}""");

    private static readonly List<string> catchingUp =
        [NetMessagePaths.Of(NetMessageId.DAILY_SYN_GOODS_DATA), NetMessagePaths.Of(NetMessageId.RECEIPT_LIST)];

    private readonly Device device = app.Get<Device>();
    private SpentGoods? spent;
    private volatile bool hasFailed;

    /// <summary>Whether a message of the game has met the fault.</summary>
    public bool HasFailed => hasFailed;

    public LineFault Fault
    {
        get;
        set
        {
            field = value;
            if (value != LineFault.None) hasFailed = false;
            spent?.Dispose();
            spent = value == LineFault.SpentBefore ? new(App.Current) : null;
            IsBetween = value != LineFault.None;
            device.IsCutOff = value == LineFault.Offline;
        }
    }

    public override void Dispose()
    {
        Fault = LineFault.None;
        base.Dispose();
    }

    protected override async Task<(HttpStatusCode Status, byte[] Reply)> Answer(HttpListenerRequest request)
    {
        var fails = IsMessage(request);
        hasFailed |= fails;
        return (fails ? Fault : LineFault.None) switch
        {
            LineFault.Refusal => (HttpStatusCode.OK, refusal),
            LineFault.NoServer or LineFault.Offline => (HttpStatusCode.BadGateway, []),
            LineFault.DoneBefore => await Forward(request, isRepeated: true),
            LineFault.LostReply => (HttpStatusCode.GatewayTimeout, (await Forward(request)).Reply),
            _ => await Forward(request),
        };
    }

    /// <summary>Saves and what the game fetches by itself after a fault get through.</summary>
    private static bool IsMessage(HttpListenerRequest request) => request.HttpMethod == "POST"
        && request.RawUrl!.StartsWith("/checkorder/", StringComparison.Ordinal)
        && !catchingUp.Exists(path => request.RawUrl.EndsWith(path, StringComparison.Ordinal));
}
