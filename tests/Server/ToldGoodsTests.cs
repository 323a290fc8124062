using System.Text;
using System.Text.Json;
using System.Text.RegularExpressions;
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Server.Tests;

/// <summary>What replies tell of the player's goods, found by itself for all messages.</summary>
public sealed class ToldGoodsTests : DrawTest
{
    /// <summary>The game knows these prices and takes them itself.</summary>
    private static readonly int[] pricesTakenByTheGame = [ARENA_REQUEST_BYBATTLETICKET_MESSAGE, COMBOSPOP_CHANGETICKET_CONFIG];

    /// <param name="start">Days after the start of many events, so that the cases meet all of them.</param>
    /// <param name="away">The days for which the player leaves, in which events end.</param>
    /// <param name="owned">How many there are of all goods: one pays for a few things, and only a part of others.</param>
    [Theory]
    [InlineData(0, 14, 1000)]
    [InlineData(12, 30, 1000)]
    [InlineData(33, 60, 1000)]
    [InlineData(12, 30, 1)]
    public async Task AReplyTellsAllNewCountsAlsoOfWhatTheEndOfAnEventHasPaid(int start, int away, int owned)
    {
        const int numbers = 3;
        var player = await PlayAndLeave(start, away, owned);
        using var walk = new MessageWalk(Folder);

        List<string> untold = [], outdated = [];
        for (var number = 0; number < numbers; number++)
        {
            foreach (var message in MessageWalk.Messages.Except(pricesTakenByTheGame))
            {
                var before = walk.GoodsOf(player);
                var reply = await player.Send<object>(message, Encoding.UTF8.GetBytes(walk.Ask(message, number)));
                var text = Encoding.UTF8.GetString(WireJson.Write(reply));
                var after = walk.GoodsOf(player);
                untold.AddRange(after.Except(before).Where(goods => !Regex.IsMatch(text, $@"\b{goods.Value}\b"))
                    .Select(goods => $"{message} {number}: now {goods.Value} of {goods.Key}"));
                outdated.AddRange(Differences(TotalsIn(reply), after).Select(difference => $"{message} {number}: {difference}"));
            }
        }

        Assert.Empty(untold);
        Assert.Empty(outdated);
    }

    /// <summary>One request closes all events, so that later ones pay goods of which earlier ones have told.</summary>
    [Theory]
    [InlineData(0, 14)]
    [InlineData(12, 30)]
    [InlineData(33, 60)]
    public async Task TheOpenStatesTellTheCountsAfterTheLastPayment(int start, int away)
    {
        var player = await PlayAndLeave(start, away, owned: 1000);
        using var walk = new MessageWalk(Folder);
        var before = walk.GoodsOf(player);
        var (totals, after) = (TotalsIn(await MessageWalk.ReadStates(player)), walk.GoodsOf(player));
        Assert.Empty(after.Except(before).Select(goods => goods.Key).Except(totals.Keys));
        Assert.Empty(Differences(totals, after));
    }

    private async Task<TestPlayer> PlayAndLeave(int start, int away, int owned)
    {
        const int acts = 25;
        SkipDays(start);
        var player = await LogIn();
        using var walk = new MessageWalk(Folder);
        await MessageWalk.Visit(player);
        foreach (var message in MessageWalk.Messages) await walk.Send(player, message, "{}");
        for (var act = 1; act <= acts; act++)
            await player.Send<object>(TASKSYSTEM_SEND_TASK_DATA, new TaskSystemReportReqData(0, act, 0, 100, 0, 0));
        walk.Fill(player, owned);
        SkipDays(away);
        return player;
    }

    private static IEnumerable<string> Differences(Dictionary<int, int> told, Dictionary<int, int> owned) =>
        told.Where(total => total.Value != owned.GetValueOrDefault(total.Key))
            .Select(total => $"told {total.Value} of {total.Key}, not {owned.GetValueOrDefault(total.Key)}");

    /// <summary>The counts that the game takes over from a reply: first what was paid aside, then the record's in their order.</summary>
    private static Dictionary<int, int> TotalsIn(MessageDataTemplate<object> reply)
    {
        var totals = (reply.sideTotals ?? []).ToDictionary(total => total.itemId, total => total.itemNum);
        if (reply.data is not JsonElement record) return totals;

        if (reply.code == NetWorkErrorCode.USER_RESOURCE_NOTENOUGH && record.ValueKind == JsonValueKind.Array)
            record.Deserialize<List<GoodsSynInitItem>>(WireJson.Options)!.ForEach(count => totals[count.type] = count.values);
        else
            Read(record);
        return totals;

        void Adopt(List<CBagItem> told) => told.ForEach(total => totals[total.itemId] = total.itemNum);

        void Read(JsonElement element)
        {
            if (element.ValueKind == JsonValueKind.Array)
            {
                foreach (var item in element.EnumerateArray()) Read(item);
            }
            else if (element.ValueKind == JsonValueKind.Object)
            {
                foreach (var field in element.EnumerateObject())
                {
                    if (field.Name != nameof(IGoodsTotals.changeItemList)) Read(field.Value);
                    else Adopt(field.Value.Deserialize<List<CBagItem>>(WireJson.Options)!);
                }
            }
        }
    }
}
