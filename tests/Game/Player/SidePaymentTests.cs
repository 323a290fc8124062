/*
 * Compares the player's goods with the server's counts after ended events have paid out. The test
 * earns progress in many acts, skips past their end, and then mixes requests with local spending
 * and earning while the payment arrives. One variant loses a reply through LossyProxy, which
 * forwards the request first, so the server has paid although the game never heard of it.
 */
using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Player;

/// <summary>What the end of events pays beside any request.</summary>
public sealed class SidePaymentTests : IDisposable
{
    private readonly TestGame game = new(PlayerStage.Veteran);

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    public void Dispose() => game.Dispose();

    /// <param name="lostReply">The path of a request whose first reply gets lost.</param>
    [Theory]
    [InlineData("none")]
    [InlineData("getActivityRed")]
    public void TheGameOwnsWhatTheServerCounts(string lostReply)
    {
        const int acts = 25;
        for (var act = 1; act <= acts; act++)
            Send(NetMessageId.TASKSYSTEM_SEND_TASK_DATA, new TaskSystemReportReqData(0, act, 0, 100, 0, 0));
        // The reports must arrive while the events still run; after the skip they would come too
        // late.
        game.App.RunUntilIdle();
        TimeManager.Skip(TimeSpan.FromDays(30));

        var hasPaid = false;
        using var proxy = new LossyProxy(game.App, lostReply);
        NetWorkManager.OnReplied.Add((_, reply) => hasPaid |= reply.Totals.Count > 0);
        var events = Enum.GetValues<ActivityOpenStateType>().Select(type => new OverAllActivityOpenStateReqDataConfig(1, (int)type));
        Send(NetMessageId.COMMON_GET_ACTIVITY_REDPOINT, new OverAllActivityRedPointReqData([.. events]));
        Player.CostGoods(GoodsType.Coin, 30);
        // Sent between spending 30 and earning 7, so that replies with totals meet changes the
        // server may not know yet. Taking such a total as it stands would lose or double coins.
        Send(NetMessageId.ARENA_GLOABLE_MESSAGE, 0);
        Player.AddGoods(GoodsType.Coin, 7);
        game.App.RunUntilIdle();

        // When a reply is lost, the payment may have been in it, so hasPaid can be demanded only
        // in the undisturbed case.
        Assert.True(hasPaid || lostReply != "none");
        List<GoodsDailySynItemData> counts = [];
        NetWorkManager.Instance.Send<GoodsDailySynSubData>(
            NetMessageId.DAILY_SYN_GOODS_DATA, new { }, reply => counts = reply.Data!.itemList, SendOptions.Silent);
        game.App.RunUntil(() => counts.Count > 0);
        // Picks out the goods that differ, so a failure lists each with both numbers.
        Assert.Empty(counts.Where(count => Player.GetGoods((GoodsType)count.itemId) != count.itemNum)
            .Select(count => $"{(GoodsType)count.itemId}: {Player.GetGoods((GoodsType)count.itemId)} instead of {count.itemNum}"));
    }

    private static void Send(int message, object request) => NetWorkManager.Instance.Send(message, request, null, SendOptions.Silent);
}
