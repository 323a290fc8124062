/*
 * Redeems codes for goods and levels through two addresses that differ only in the shape and error
 * numbers of their replies. Both call Redeem, which checks the code against the configured rules
 * and the player's marks, then books the gifts and hands back the code. The handlers only describe
 * what was already given, and a null code tells them that it was refused.
 */
using System.Text.Json;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Redeems codes, each once a player.</summary>
internal sealed class RedeemMessages : IMessages
{
    private const int GoodsReward = 1;
    private const int LevelReward = 2;

    /// <summary>The code-verify address says the same in other numbers.</summary>
    private static readonly Dictionary<int, int> VerifyCodes = new()
    {
        [RedeemRefusal.Unknown] = NetWorkErrorCode.CODE_NOTEXIST,
        [RedeemRefusal.Expired] = NetWorkErrorCode.CODE_NOTEXIST,
        [RedeemRefusal.Used] = NetWorkErrorCode.CODE_USED,
        [RedeemRefusal.UsedUp] = NetWorkErrorCode.CODE_USED,
        [RedeemRefusal.SimilarUsed] = NetWorkErrorCode.CODE_SAME_TYPE_USED,
    };

    public void Map(MessageRoutes routes)
    {
        routes.On(NetMessageId.COMMON_EXCHANGE_CODE, Exchange);
        routes.On("checkorder/code/verify", Verify);
    }

    private static Reply<ExchangeCodeResData> Exchange(Player player, ExchangeCodeReq request)
    {
        var refusal = Redeem(player, request.codeKey, out var code);
        if (code is null) return refusal;

        var reply = new ExchangeCodeResData();
        foreach (var (type, count) in code.Goods)
        {
            reply.rewardList.Add(new CDKReward { rewardType = GoodsReward, typeId = type, typeValue = count });
            // Redeem has already added the goods, so this total is the new balance.
            reply.changeItemList.Add(player.Goods.Total(type));
        }
        if (code.Level > 0) reply.rewardList.Add(new CDKReward { rewardType = LevelReward, typeId = code.Level, typeValue = 1 });
        return reply;
    }

    private static Reply<CodeVerifyData> Verify(Player player)
    {
        var refusal = Redeem(player, player.Query("code"), out var code);
        // The indexer throws on a missing key, so each refusal that Redeem can return needs an
        // entry in VerifyCodes.
        if (code is null) return VerifyCodes[refusal];

        // The type is 2 as soon as the code gives any goods, even if it unlocks a level too, and 1
        // otherwise.
        return new CodeVerifyData
        {
            content = JsonSerializer.Serialize(new { level = code.Level, items = code.Goods }),
            type = code.Goods.Count > 0 ? 2 : 1,
        };
    }

    /// <summary>Gives what a code stands for, or answers why not.</summary>
    private static int Redeem(Player player, string text, out RedeemCode? code)
    {
        // " abc1" and "ABC1" become the same name and so share one mark; another spelling cannot
        // redeem the code twice.
        var name = text.Trim().ToUpperInvariant();
        var mark = "code/" + name;
        code = null;

        if (!player.Rules.On<Dictionary<string, RedeemCode>>("RedeemCodes").TryGetValue(name, out var known)) return RedeemRefusal.Unknown;
        // Tested before the end date, so a player who used a code that has since expired is told
        // that it is used.
        if (player.Marks.Made(mark) is not null) return RedeemRefusal.Used;
        if (player.Now > known.Until) return RedeemRefusal.Expired;
        // With a limit of 100, the player who finds 99 makers still passes, and the next one finds
        // 100 and is refused.
        if (known.Players > 0 && player.Marks.Makers(mark) >= known.Players) return RedeemRefusal.UsedUp;
        // Make both tests and takes the player's one use of the group. It must stay the last
        // check: a refusal after it would use up the group without giving anything.
        if (known.Group != "" && !player.Marks.Make("codes/" + known.Group)) return RedeemRefusal.SimilarUsed;

        player.Marks.Make(mark);
        foreach (var (type, count) in known.Goods) player.Goods.Add(type, count);
        Unlocks.GrantLevel(player, known.Level);
        code = known;
        return NetWorkErrorCode.OK;
    }
}
