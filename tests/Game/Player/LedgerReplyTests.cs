/*
 * Replaces or overlaps server replies and checks what the player is told and which counts remain.
 * LossyProxy answers a matching request with a given body, the game runs until idle, and the
 * callbacks leave their codes in the shared list in the order they came.
 */
using System.Net;
using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Player;

/// <summary>Replies about goods that say something else than usual, or come while other requests are under way.</summary>
public sealed class LedgerReplyTests : IDisposable
{
    private readonly TestGame game = new(PlayerStage.FirstCity);
    private readonly List<string> heard = [];

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// A reply with code 0 but an empty list is reported as a success, yet it brought no counts.
    /// Like the refusal with code 17, it must leave the sync due.
    /// </summary>
    [Theory]
    [InlineData("""{"code":0,"data":{"itemList":[]}}""", "SUCCESS 0")]
    [InlineData("""{"code":17,"message":"refused"}""", "FAILED 17")]
    public void ADailySyncWithoutCountsIsTriedAgain(string reply, string told)
    {
        // A new day is needed for the sync to be due at all.
        TimeManager.Skip(TimeSpan.FromDays(1));
        CurrencyVerificationManager.Instance.DailySyncAnswered.Add((state, answer) => heard.Add($"{state} {answer?.code}"));
        using (new LossyProxy(game.App, NetMessagePaths.Of(NetMessageId.DAILY_SYN_GOODS_DATA), status: HttpStatusCode.OK, body: reply))
        {
            Player.TryRefreshGoodsDataFromServer();
            game.App.RunUntilIdle();
        }

        Assert.Equal([told], heard);
        Assert.True(DailyGoodsSync.IsDue());
    }

    [Fact]
    public void ALoginSyncLeavesASpendAloneThatIsUnderWay()
    {
        var coins = Player.GetGoods(GoodsType.Coin);
        Player.CostGoods(GoodsType.Coin, 30, result => heard.Add($"{result.ResCode}"));
        // The sync is asked for while the spend has no answer yet. The spend must be answered
        // exactly once, and the restart shows that the server booked 30 coins once.
        Player.SynServerData();
        game.App.RunUntilIdle();
        Assert.Equal(["0"], heard);
        game.Restart();
        Assert.Equal(coins - 30, Player.GetGoods(GoodsType.Coin));
    }

    [Fact]
    public void AReplyAboutAnotherItemIsNoPurchase()
    {
        // The reply speaks of item 2 while item 1 is asked for, so neither call may report a
        // purchase. Its count is still believed: the diamonds become 70.
        const string reply = """{"code":0,"data":{"id":2,"diamond":70}}""";
        using var proxy = new LossyProxy(game.App, HttpUrlConfig.CostGoodsItemSyncUrl, status: HttpStatusCode.OK, body: reply);
        Player.CostRecoveredGoods(GoodsType.Diamond, 1, 0, Note);
        Player.CostRecoveredGoods(GoodsType.Diamond, 1, 30, Note);
        game.App.RunUntilIdle();
        game.App.Run(0.5f);
        Assert.Equal(70, Player.GetGoods(GoodsType.Diamond));
        // The remaining question is declined, which gives the second call its own answer.
        game.Hand.Click("CommonDialog/CancelBtnObj");
        Assert.Equal([$"{CostRecoveredGoodsResCode.USER_DIAMOND_NoConfigDATA}", $"{CostRecoveredGoodsResCode.USER_CANCEL}"], heard);

        void Note(CostRecoveredGoodsCallBackData result) => heard.Add($"{(CostRecoveredGoodsResCode)result.ResCode}");
    }
}
