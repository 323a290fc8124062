using System.Text;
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
    [Theory]
    [InlineData(0, 14)]
    [InlineData(12, 30)]
    [InlineData(33, 60)]
    public async Task AReplyTellsAllNewCountsAlsoOfWhatTheEndOfAnEventHasPaid(int start, int away)
    {
        const int acts = 25, numbers = 3;
        SkipDays(start);
        var player = await LogIn();
        using var walk = new MessageWalk(Folder);
        await MessageWalk.Visit(player);
        foreach (var message in MessageWalk.Messages) await walk.Send(player, message, "{}");
        for (var act = 1; act <= acts; act++)
            await player.Send<object>(TASKSYSTEM_SEND_TASK_DATA, new TaskSystemReportReqData(0, act, 0, 100, 0, 0));
        walk.Fill(player, 1000);
        SkipDays(away);

        List<string> untold = [];
        for (var number = 0; number < numbers; number++)
        {
            foreach (var message in MessageWalk.Messages.Except(pricesTakenByTheGame))
            {
                var before = walk.GoodsOf(player);
                var reply = await player.Send<object>(message, Encoding.UTF8.GetBytes(walk.Ask(message, number)));
                var text = Encoding.UTF8.GetString(WireJson.Write(reply));
                untold.AddRange(walk.GoodsOf(player).Except(before).Where(goods => !Regex.IsMatch(text, $@"\b{goods.Value}\b"))
                    .Select(goods => $"{message} {number}: now {goods.Value} of {goods.Key}"));
            }
        }

        Assert.Empty(untold);
    }
}
