/*
 * Checks how NetWorkManager sends messages, covers the screen, reports failures and numbers the
 * app's version. NewMessage takes a record from the pool and lets both its handlers write to told;
 * after Send, WaitForWord runs the app until one of them has spoken. Tests of failures stop the
 * server only after the login, so that the message alone fails.
 */
using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Network;

public sealed class NetWorkManagerTests : NetworkTest
{
    private readonly List<string> told = [];

    [Fact]
    public void TheServerKnowsWhoAsksAndCountsABusinessOnce()
    {
        var game = Game().LogIn();
        // The second message repeats the uuid of the first and must not be counted again: 5, still
        // 5, then 10.
        foreach (var uuid in new[] { "first", "first", "second" })
        {
            var message = NewMessage();
            message.MessageId = NetMessageId.PLAYER_GOODS_SYNGOODS;
            message.Content = Json.Write(new GoodsSynAddSubData { addResourceBodyList = [new() { type = 2, addValues = 5 }] });
            message.Uuid = uuid;
            NetWorkManager.Instance.Send(message);
            Assert.True(game.IsOpen(GameState.NetLoadingPanel));
            WaitForWord(game);
            Assert.False(game.IsOpen(GameState.NetLoadingPanel));
        }

        var counts = told.Select(text =>
            Json.Read<MessageDataTemplate<GoodsSynInitSubData>>(text).data!.initResourceBodyList.Single(item => item.type == 2).values);
        Assert.Equal([5, 5, 10], counts);
    }

    [Fact]
    public void WithoutALoginNothingIsSent()
    {
        using var odd = new OddServer();
        var game = Add(new NetworkGame(odd.Address));
        NetWorkManager.Instance.Send(NewMessage());
        game.App.Run(1);
        Assert.False(game.IsOpen(GameState.NetLoadingPanel));
        Assert.Empty(odd.Requests);
        // The record goes back to the pool although nothing was sent.
        Assert.Equal(0, ObjectPool<NetMessageData>.Instance.ActiveCount);
    }

    [Fact]
    public void TheScreenIsCoveredUntilTheLastReplyIsThere()
    {
        using var slow = new OddServer();
        var game = Game().LogIn();
        // The hosts are changed before each Send, so the first message goes to the server that
        // keeps silent and the second to the one that answers.
        foreach (var server in new[] { slow.Address, Address })
        {
            game.App.Get<ServerHosts>().UseForAll(server);
            NetWorkManager.Instance.Send(NewMessage());
        }

        // This word is the second message's reply; the first is still open, so the cover has to
        // stay until the slow server answers too.
        WaitForWord(game);
        Assert.True(game.IsOpen(GameState.NetLoadingPanel));
        slow.Say(200, "{}");
        WaitForWord(game);
        Assert.False(game.IsOpen(GameState.NetLoadingPanel));
    }

    [Fact]
    public void AFailureIsToldToTheSenderAndThePlayer()
    {
        var game = Game().LogIn();
        StopServer();
        var message = NewMessage();
        // Called when the player answers the dialog, not when the request fails: told holds the
        // error first and "read" only after Answer.
        message.OnFailedAlertCallBack = () => told.Add("read");
        NetWorkManager.Instance.Send(message);
        WaitForWord(game);
        Assert.StartsWith(game.Text(1386), told[0], StringComparison.Ordinal);
        Assert.Equal(told[0], game.Question);

        // The record is in use again while its dialog is still open.
        Assert.Equivalent(new NetMessageData(), ObjectPool<NetMessageData>.Instance.Get(), strict: true);
        game.Answer();
        Assert.Equal("read", told[1]);
    }

    [Fact]
    public void AFailureMayAskThePlayerToTryAgain()
    {
        var game = Game().LogIn();
        StopServer();
        var message = NewMessage();
        message.IsRetry = true;
        message.OnCloseRetryCallBack = () => told.Add("given up");
        NetWorkManager.Instance.Send(message);
        // Yes in the first round sends the message again, and the question in the second round
        // shows that this failed as well. No then ends it.
        for (var i = 0; i < 2; i++)
        {
            game.App.RunUntil(() => game.Question != "");
            Assert.Equal(game.Text(1386), game.Question);
            if (i == 0) game.Answer();
        }

        game.Answer(yes: false);
        // With IsRetry set, the error handler is not told of the failures; the sender hears only
        // that the player gave up.
        Assert.Equal(["given up"], told);
        game.App.RunUntil(() => ObjectPool<NetMessageData>.Instance.ActiveCount == 0);
    }

    /// <summary>
    /// In these rows the parts are written one after another, with a 0 for each part missing from
    /// four: 2.10.5 gives 2, 10, 5, 0 and so 21050. A version that cannot be read or grows too
    /// large counts as 1,000,000.
    /// </summary>
    [Theory]
    [InlineData("2.0.1", 2010)]
    [InlineData("2.10.5", 21050)]
    [InlineData("1", 1000)]
    [InlineData("1.2.3.4.5", 12345)]
    [InlineData("1.2.x", 1_000_000)]
    [InlineData("99999.99999", 1_000_000)]
    [InlineData("", 1_000_000)]
    public void AVersionIsOneNumber(string version, int number)
    {
        Game().App.Get<Device>().AppVersion = version;
        Assert.Equal(number, NetWorkManager.Instance.GetCurrentVersionNum());
    }

    private NetMessageData NewMessage()
    {
        var message = ObjectPool<NetMessageData>.Instance.Get();
        message.MessageId = NetMessageId.GAME_COMMON_CONFIG_MESSAGE;
        message.SuccessHandler = message.ErrorHandler = told.Add;
        return message;
    }

    /// <summary>
    /// Counts from the words already told, so it has to be called before the app runs on after
    /// Send; a word that came earlier does not end the wait.
    /// </summary>
    private void WaitForWord(NetworkGame game)
    {
        var before = told.Count;
        game.App.RunUntil(() => told.Count > before);
    }
}
