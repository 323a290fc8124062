using System.Text.Json;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Redeems codes, each once a player.</summary>
internal sealed class RedeemMessages : IMessages
{
    private const int GoodsReward = 1;
    private const int LevelReward = 2;

    private static readonly RedeemCode Unknown = new() { Until = DateTimeOffset.MinValue };

    /// <summary>The message has codes of its own for the refusals of <see cref="Redeem"/>.</summary>
    private static readonly Dictionary<int, int> MessageCodes = new()
    {
        [NetWorkErrorCode.CODE_NOTEXIST] = 316,
        [NetWorkErrorCode.CODE_USED] = 317,
        [NetWorkErrorCode.CODE_SAME_TYPE_USED] = 318,
    };

    public void Map(MessageRoutes routes)
    {
        routes.On(NetMessageId.COMMON_EXCHANGE_CODE, Exchange);
        routes.On("checkorder/code/verify", Verify);
    }

    private static Reply<ExchangeCodeResData> Exchange(Player player, ExchangeCodeReq request)
    {
        var result = Redeem(player, request.codeKey, out var code);
        if (result != NetWorkErrorCode.OK) return MessageCodes[result];

        var reply = new ExchangeCodeResData();
        foreach (var (type, count) in code.Goods)
        {
            reply.rewardList.Add(new CDKReward { rewardType = GoodsReward, typeId = type, typeValue = count });
            reply.changeItemList.Add(new CBagItem { itemId = type, itemNum = player.Goods.Count(type) });
        }
        if (code.Level > 0) reply.rewardList.Add(new CDKReward { rewardType = LevelReward, typeId = code.Level, typeValue = 1 });
        return reply;
    }

    private static Reply<CodeVerifyData> Verify(Player player)
    {
        var result = Redeem(player, player.Query("code"), out var code);
        if (result != NetWorkErrorCode.OK) return result;

        return new CodeVerifyData
        {
            content = JsonSerializer.Serialize(new { level = code.Level, items = code.Goods }),
            type = code.Goods.Count > 0 ? 2 : 1,
        };
    }

    private static int Redeem(Player player, string text, out RedeemCode code)
    {
        var name = text.Trim().ToUpperInvariant();
        code = player.Rules.On<Dictionary<string, RedeemCode>>("RedeemCodes").GetValueOrDefault(name, Unknown);
        var mark = "code/" + name;

        if (player.Now > code.Until) return NetWorkErrorCode.CODE_NOTEXIST;
        if (code.Players > 0 && player.Marks.Makers(mark) >= code.Players) return NetWorkErrorCode.CODE_USED;
        if (!player.Marks.Make(mark)) return NetWorkErrorCode.CODE_USED;
        if (code.Group != "" && !player.Marks.Make("codes/" + code.Group)) return NetWorkErrorCode.CODE_SAME_TYPE_USED;

        foreach (var (type, count) in code.Goods) player.Goods.Add(type, count);
        return NetWorkErrorCode.OK;
    }
}
