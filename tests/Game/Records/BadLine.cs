using System.Net;
using System.Text;
using System.Text.RegularExpressions;
using Brenvale.Engine;
using Brenvale.Game.Tests.Network;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Records;

/// <summary>The way to the server, on which something can go wrong.</summary>
internal sealed partial class BadLine(App app) : ServerProxy(app)
{
    private const string Root = "checkorder/";

    private static readonly HashSet<string> numbered = [.. NetMessagePaths.All.Values.Select(WithoutRoot)];

    /// <summary>What the game sends and fetches by itself, whatever the player does. It gets through.</summary>
    private static readonly List<string> background =
    [
        NetMessagePaths.Of(NetMessageId.DAILY_SYN_GOODS_DATA), NetMessagePaths.Of(NetMessageId.RECEIPT_LIST), AccountPaths.Save,
        DataReport.Path,
    ];

    private readonly Device device = app.Get<Device>();
    private readonly List<(string Path, int Code)> messages = [];
    private SpentGoods? spent;
    private volatile bool hasFailed;

    /// <summary>Whether a message of the game has met the fault.</summary>
    public bool HasFailed => hasFailed;

    /// <summary>The code with which the server refuses.</summary>
    public int Code { get; set; } = NetWorkErrorCode.SERVER_ERROR;

    /// <summary>What the player has spent on another device; null for everything.</summary>
    public IEnumerable<GoodsType>? Spent { get; set; }

    public LineFault Fault
    {
        get;
        set
        {
            field = value;
            if (value != LineFault.None) hasFailed = false;
            spent?.Dispose();
            spent = value == LineFault.SpentBefore ? new(App.Current, Spent) : null;
            IsBetween = true;
            device.IsCutOff = value == LineFault.Offline;
        }
    }

    /// <summary>Whether a path is that of a typed message, of which <see cref="NetWorkManager.OnReplied"/> tells.</summary>
    public static bool IsNumbered(string path) => numbered.Contains(path);

    /// <summary>The messages since the last call by their paths, with the server's codes.</summary>
    public IReadOnlyList<(string Path, int Code)> TakeMessages()
    {
        lock (messages)
        {
            var taken = messages.ToList();
            messages.Clear();
            return taken;
        }
    }

    /// <summary>Leaves the game alone with its server.</summary>
    public void StepAside()
    {
        Fault = LineFault.None;
        IsBetween = false;
    }

    public override void Dispose()
    {
        StepAside();
        base.Dispose();
    }

    protected override async Task<(HttpStatusCode Status, byte[] Reply)> Answer(HttpListenerRequest request)
    {
        var path = WithoutRoot(request.RawUrl!);
        if (request.HttpMethod != "POST" || background.Contains(path)) return await Forward(request);

        // What the game sends because of a reason that it knows gets through.
        var fault = hasFailed && Code != NetWorkErrorCode.SERVER_ERROR ? LineFault.None : Fault;
        hasFailed |= fault != LineFault.None;
        var (status, reply) = await Answer(request, fault);
        lock (messages) messages.Add((path, status == HttpStatusCode.OK ? CodeIn(reply) : 0));
        return (status, reply);
    }

    private async Task<(HttpStatusCode Status, byte[] Reply)> Answer(HttpListenerRequest request, LineFault fault) => fault switch
    {
        LineFault.Refusal => (HttpStatusCode.OK, Encoding.UTF8.GetBytes($$"""{"code":{{Code}},"message":""}""")),
        LineFault.NoServer or LineFault.Offline => (HttpStatusCode.BadGateway, []),
        LineFault.DoneBefore => await Forward(request, isRepeated: true),
        LineFault.LostReply => (HttpStatusCode.GatewayTimeout, (await Forward(request)).Reply),
        _ => await Forward(request),
    };

    private static string WithoutRoot(string path) => path.Replace(Root, "", StringComparison.Ordinal).Trim('/', ' ');

    private static int CodeIn(byte[] reply) =>
        CodeWord().Match(Encoding.UTF8.GetString(reply)) is { Success: true } code ? int.Parse(code.Groups[1].Value) : 0;

    [GeneratedRegex(@"""code"":(-?\d+)")]
    private static partial Regex CodeWord();
}
