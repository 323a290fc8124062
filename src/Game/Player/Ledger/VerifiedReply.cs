using System.Globalization;
using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Player;

/// <summary>The reply to a verified request, read leniently: its data has another shape for every code.</summary>
internal sealed class VerifiedReply
{
    private readonly Dictionary<string, object?> fields;

    private VerifiedReply(string text)
    {
        Text = text;
        fields = Flatten(text);
        Code = Number("code") ?? (int)CostGoodsResCode.SERVER_DATA_ERROR;
        Message = fields.GetValueOrDefault("message") as string ?? "";
    }

    public static VerifiedReply NotLoggedIn => new("") { Code = (int)CostGoodsResCode.USER_DATA_ERROR, Message = "用户登录数据异常" };

    public string Text { get; }

    /// <summary>The server's code, or the <see cref="CostGoodsResCode"/> of a failure on the way.</summary>
    public int Code { get; private init; }

    public string Message { get; private init; }

    /// <summary>Something besides the request has changed the player's goods.</summary>
    public bool HasSideTotals => fields.ContainsKey(nameof(MessageDataTemplate<object>.sideTotals));

    public static VerifiedReply Of(WebRequest request) => request.HasFailed
        ? new VerifiedReply("") { Code = (int)CostGoodsResCode.NETWORK_ERROR, Message = "网络请求" }
        : new VerifiedReply(request.Text);

    /// <summary>The members of a reply and of its "data" in one map.</summary>
    public static Dictionary<string, object?> Flatten(string text)
    {
        var fields = Json.ReadMap(text) ?? [];
        if (!fields.Remove("data", out var data) || data is not Dictionary<string, object?> members) return fields;

        foreach (var (name, value) in members) fields[name] = value;
        return fields;
    }

    public int? Number(string name) =>
        long.TryParse(UserDataManager.ToText(fields.GetValueOrDefault(name)), CultureInfo.InvariantCulture, out var number)
            ? (int)number
            : null;

    /// <summary>The data as a list of counts; empty when it is something else.</summary>
    public List<GoodsSynInitItem> Counts() =>
        Json.TryRead<MessageDataTemplate<List<GoodsSynInitItem>>>(Text, out var reply) ? reply.data ?? [] : [];
}
