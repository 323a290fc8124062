/*
 * Sends typed messages through NetWorkManager to an OddServer and checks the replies, dialogs,
 * counts of goods and further requests that follow. The constructor starts the game and fills in a
 * login; a test then sets the answer with Say, sends, and runs frames until the awaited effect
 * shows. Send collects its replies in one list, while tests about the order of goods changes use
 * Basket and lists of their own. Tests that change the account or destroy an owner do so before
 * running frames, while the message is still under way.
 */
using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Network;

public sealed class TypedMessageTests : IDisposable
{
    private readonly OddServer server = new();
    private readonly NetworkGame game;
    /// <summary>
    /// Grows over the whole test, so a wait for the next reply has to name the total reached by
    /// then.
    /// </summary>
    private readonly List<NetReply<Harvest>> replies = [];

    public TypedMessageTests()
    {
        // The game comes first, since the login is then written into its managers. The user is 7
        // here and becomes 8 in PlayAsAnother.
        game = new NetworkGame(server.Address);
        UserDataManager.Instance.UserInfoData = new() { ["gameid"] = 1, ["sceneId"] = 1, ["token"] = "secret", ["userId"] = 7 };
        UserDataManager.LoadDataComplete.Raise(true);
    }

    public void Dispose()
    {
        server.Dispose();
        game.Dispose();
    }

    /// <summary>
    /// Data of the wrong shape is treated by code: with 218 the reply stays Refused and has no
    /// data, but with 0 it becomes Unreadable and loses its code too.
    /// </summary>
    [Theory]
    [InlineData(200, """{"code":0,"data":{"fruit":3}}""", NetFailure.None, 0, 3)]
    [InlineData(200, """{"code":218,"data":{"fruit":3}}""", NetFailure.Refused, 218, 3)]
    [InlineData(200, """{"code":218,"data":"too early"}""", NetFailure.Refused, 218, null)]
    [InlineData(200, """{"code":0,"data":[]}""", NetFailure.Unreadable, NetReply.NoCode, null)]
    [InlineData(200, """{"code":0,"data":null}""", NetFailure.Unreadable, NetReply.NoCode, null)]
    [InlineData(200, """{"data":{"fruit":3}}""", NetFailure.Unreadable, NetReply.NoCode, null)]
    [InlineData(200, "<html>", NetFailure.Unreadable, NetReply.NoCode, null)]
    [InlineData(502, "", NetFailure.Connection, NetReply.NoCode, null)]
    public void EveryAnswerBecomesOneReply(int status, string body, NetFailure failure, int code, int? fruit)
    {
        server.Say(status, body);
        Send();
        game.App.RunUntil(() => replies.Count > 0);

        var reply = Assert.Single(replies);
        Assert.Equal((failure, code, fruit), (reply.Failure, reply.Code, reply.Data?.fruit));
        // A question appears just when the reply has no code. A refusal such as 218 is left to the
        // sender, without a dialog.
        Assert.Equal(code == NetReply.NoCode, game.Question != "");
        if (failure == NetFailure.Unreadable) game.App.ExpectError("cannot be read");
    }

    [Fact]
    public void ALateReplyDoesNotReachAnotherAccount()
    {
        // Switches once for user 7, so that the message goes out under that account and the switch
        // to 8 falls between sending and reply.
        UserDataManager.Instance.SwitchAccount();
        server.Say(200, """{"code":0,"data":{"fruit":3}}""");
        Send();
        PlayAsAnother();
        game.App.RunUntil(() => replies.Count > 0);

        // The sender is still told once, so it does not wait for ever, but the fruit in the
        // server's good answer is withheld.
        Assert.Equal((NetFailure.Connection, null), (Assert.Single(replies).Failure, replies[0].Data));
    }

    [Fact]
    public void TheAnswerToAPaymentDoesNotReachAnotherAccount()
    {
        UserDataManager.Instance.SwitchAccount();
        server.Say(200, """{"code":0,"data":{"fruit":3}}""");
        List<VerifiedReply> told = [];
        CurrencyVerificationManager.Instance.Pay("paid", () => new object(), "first", told.Add);
        PlayAsAnother();
        game.App.RunUntil(() => told.Count > 0);
        // The callback of a payment must run as well, with the code for a missing login in place
        // of the server's 0.
        Assert.Equal(VerifiedReply.NotLoggedIn.Code, told[0].Code);
    }

    /// <summary>The player is asked about the account alone.</summary>
    [Fact]
    public void NothingIsSaidOfARequestAfterAnotherDeviceHasOpenedTheAccount()
    {
        server.Say(200, """{"code":-999}""");
        Send();
        game.App.RunUntil(() => replies.Count > 0);
        // Telling the failure of this code must open no dialog, even when it is asked for
        // outright.
        RequestDialogs.Tell(Texts.Failure(replies[0].Code));
        Assert.Equal("", game.Question);
    }

    [Fact]
    public void RetriesKeepTheUuidAndANewCallHasItsOwn()
    {
        server.Say(502, "");
        Send(new() { OfferRetry = true });
        // The first round answers yes, which sends the message again and fails again; the second
        // answers no. Until then the reply is held back, hence the check for an empty list in both
        // rounds.
        foreach (var isRetried in new[] { true, false })
        {
            game.App.RunUntil(() => game.Question != "");
            Assert.Empty(replies);
            game.Answer(isRetried);
        }

        server.Say(200, """{"code":0,"data":{"fruit":1}}""");
        // No frame has run since the no, so that answer must hand over the reply at once.
        // SendAgain then repeats the same message.
        Assert.Single(replies).SendAgain();
        game.App.RunUntil(() => replies.Count == 2);
        Send();
        game.App.RunUntil(() => replies.Count == 3);

        // After each answer of the player the game also fetches the counts of goods, at a time of its own.
        var sent = server.HeadersOf(NetWorkManager.Instance.GetApiByMessageId(NetMessageId.CIVILIZATIONTREE_RECEIVEFRUIT_CONFIG));
        // Three requests share the first uuid: the first send, the retry and SendAgain. The last
        // Send has one to itself.
        Assert.Equal([3, 1], sent.CountBy(headers => headers[NetHeaders.Uuid]!).Select(uuid => uuid.Value));
        Assert.Equal($"{NetWorkManager.Instance.GetCurrentVersionNum()}", sent[0]["version"]);
        Assert.Equal($"{NetWorkManager.Instance.GetChannelID()}", sent[0]["channel"]);
    }

    [Theory]
    [InlineData(200, "<html>")]
    [InlineData(502, "")]
    public void AnotherLoginEndsTheQuestionOfAFailedMessage(int status, string body)
    {
        server.Say(status, body);
        Send(new() { OfferRetry = true });
        game.App.RunUntil(() => game.Question != "");
        // Ending the questions must release the held reply without another frame; otherwise its
        // sender would never hear of the failure.
        CurrencyVerificationManager.Instance.EndQuestions();

        Assert.False(Assert.Single(replies).IsOk);
        if (status == 200) game.App.ExpectError("cannot be read");
    }

    [Fact]
    public void EachOfTwoFailedMessagesAsksForItself()
    {
        server.Say(502, "");
        Send(new() { OfferRetry = true });
        Send(new() { OfferRetry = true });
        // The two questions come one after the other. Each no delivers one reply, so the count is
        // 1 after the first and 2 after the second.
        foreach (var answered in new[] { 1, 2 })
        {
            game.App.RunUntil(() => game.Question != "");
            game.Answer(yes: false);
            Assert.Equal(answered, replies.Count);
        }
    }

    [Fact]
    public void AMessageThatIsNotSentFailsAtOnce()
    {
        var isAlertClosed = false;
        game.App.Get<Device>().IsCutOff = true;
        Send(new() { AlertWithoutNetwork = true, OnAlertClosed = () => isAlertClosed = true });
        Assert.Equal(Texts.Get(TextId.NoNetwork), game.Question);
        game.Answer();
        Assert.True(isAlertClosed);

        // The device is still cut off here, yet the second reply is NotLoggedIn: a missing login
        // takes precedence over a missing network.
        UserDataManager.Instance.UserInfoData = [];
        Send();
        Assert.Equal([NetFailure.NoNetwork, NetFailure.NotLoggedIn], replies.Select(reply => reply.Failure));
        Assert.Empty(server.Requests);
    }

    [Fact]
    public void AnOwnerThatIsGoneHearsNothing()
    {
        var panel = new SceneObject("Panel");
        Send(new() { Owner = panel });
        // The owner goes before a frame can deliver the reply. As no reply will come to wait for,
        // the end of loading marks the end of the request.
        panel.DestroyNow();
        server.Say(200, """{"code":0,"data":{"fruit":1}}""");
        game.App.RunUntil(() => !game.IsLoading);
        Assert.Empty(replies);
    }

    /// <summary>
    /// The player starts with 10 coins and ends with 30, a gain of 20. Where sideTotals sets 25
    /// first, only 5 remain as the gain of the item itself. With code 70 the data is a list and no
    /// Basket, so there is no gain to read, but its count still applies.
    /// </summary>
    [Theory]
    [InlineData("{'code':0,'data':{'changeItemList':[{'itemId':2,'itemNum':30}]}}", 20)]
    [InlineData("{'code':218,'data':{'changeItemList':[{'itemId':2,'itemNum':30}]}}", 20)]
    [InlineData("{'code':0,'data':{'changeItemList':[{'itemId':2,'itemNum':30}]},'sideTotals':[{'itemId':2,'itemNum':25}]}", 5)]
    [InlineData("{'code':70,'data':[{'type':2,'values':30}]}", null)]
    public void NewCountsAreInForceBeforeTheCallbackAndWithoutOne(string body, int? gain)
    {
        var player = PlayerDataManager.Instance;
        var (gone, heard) = (new SceneObject("Panel"), new List<(int Coins, int? Gain)>());
        server.Say(200, body.Replace('\'', '"'));
        // The first pass loses its owner before the reply and the second has none. Both must bring
        // the count to 30, but only the second is heard.
        foreach (var owner in new[] { gone, null })
        {
            // Back to 10 in each pass, or the second would find 30 already there and its wait
            // would prove nothing.
            player.SetGoods(GoodsType.Coin, 10);
            NetWorkManager.Instance.Send<Basket>(NetMessageId.CIVILIZATIONTREE_RECEIVEFRUIT_CONFIG, null,
                reply => heard.Add((player.GetGoods(GoodsType.Coin), reply.Data?.changeItemList[0].Gain)), new() { Owner = owner });
            if (owner is not null) gone.DestroyNow();
            game.App.RunUntil(() => player.GetGoods(GoodsType.Coin) == 30);
        }

        // The callback reads the player's coins itself, so 30 shows that the count was set before
        // it ran.
        Assert.Equal([(30, gain)], heard);
    }

    [Fact]
    public void CountsThatWereToldOutOfTurnAreFetchedOnceMore()
    {
        server.Say(200, """{"code":0,"data":{"fruit":1},"sideTotals":[{"itemId":2,"itemNum":30}]}""");
        Send();
        // The count from sideTotals is not the end of it: the game must also ask for the counts of
        // its own accord.
        game.App.RunUntil(() => server.HeadersOf(NetWorkManager.Instance.GetApiByMessageId(NetMessageId.DAILY_SYN_GOODS_DATA)).Count > 0);
        Assert.Equal(30, PlayerDataManager.Instance.GetGoods(GoodsType.Coin));
    }

    [Fact]
    public void RepliesThatAreLostDuringAFetchOfTheCountsBringOneMore()
    {
        var path = NetWorkManager.Instance.GetApiByMessageId(NetMessageId.DAILY_SYN_GOODS_DATA);
        LostReplies.Note();
        game.App.RunUntil(() => server.HeadersOf(path).Count == 1);
        // The first fetch has no answer yet. Two more losses during it must merge into one further
        // fetch, which makes two requests and not three.
        LostReplies.Note();
        LostReplies.Note();
        server.Say(200, """{"code":0,"data":{"itemList":[{"itemId":2,"itemNum":30}]}}""");
        game.App.RunUntil(() => server.HeadersOf(path).Count == 2);
        // Gives a third fetch the chance to show itself before the requests are counted.
        game.App.RunUntilIdle();
        Assert.Equal((2, 30), (server.HeadersOf(path).Count, PlayerDataManager.Instance.GetGoods(GoodsType.Coin)));
    }

    [Fact]
    public void ChangesOfGoodsAreSentInTurnAndNoQuestionHoldsUpTheNext()
    {
        var heard = new List<int>();
        // The server has said nothing yet, so the first change stays open and holds back the
        // second.
        SendChange(1, new() { OfferRetry = true });
        SendChange(2, SendOptions.Silent);

        // This request changes no goods, so it arrives while the second change still waits for the first.
        NetWorkManager.Instance.Send<Harvest>(NetMessageId.PLAYER_GOODS_GOBAL, null, replies.Add, SendOptions.Silent);
        game.App.RunUntil(() => server.Requests.Count > 1);
        Assert.Single(server.HeadersOf(NetWorkManager.Instance.GetApiByMessageId(NetMessageId.CIVILIZATIONTREE_RECEIVEFRUIT_CONFIG)));

        server.Say(502, "");
        game.App.RunUntil(() => heard.Count > 0);
        // The first change fails and asks whether to retry. The second must go out and fail
        // silently meanwhile, so 2 is heard before 1.
        Assert.Equal((2, Texts.Get(TextId.ConnectionLost)), (heard[0], game.Question));
        game.Answer(yes: false);
        Assert.Equal([2, 1], heard);

        void SendChange(int number, SendOptions options) => NetWorkManager.Instance.Send<Basket>(
            NetMessageId.CIVILIZATIONTREE_RECEIVEFRUIT_CONFIG, null, _ => heard.Add(number), options);
    }

    [Fact]
    public void AChangeThatWaitsForItsTurnIsNotSentForAnotherAccount()
    {
        UserDataManager.Instance.SwitchAccount();
        List<NetFailure> heard = [];
        for (var change = 1; change <= 2; change++)
            NetWorkManager.Instance.Send<Basket>(
                NetMessageId.CIVILIZATIONTREE_RECEIVEFRUIT_CONFIG, null, reply => heard.Add(reply.Failure), SendOptions.Silent);
        PlayAsAnother();
        server.Say(200, "{}");
        game.App.RunUntil(() => heard.Count > 1);
        // The first change was already on its way and ends as a lost connection. The second was
        // still waiting and is dropped before it is sent, so the server sees one request.
        Assert.Equal([NetFailure.Connection, NetFailure.NotLoggedIn], heard);
        Assert.Single(server.HeadersOf(NetWorkManager.Instance.GetApiByMessageId(NetMessageId.CIVILIZATIONTREE_RECEIVEFRUIT_CONFIG)));
    }

    [Fact]
    public void ThePlayerCountsAsLoadedOnceThatRequestIsOver()
    {
        server.Say(502, "");
        var network = NetWorkManager.Instance;
        // The second round shows that a new request takes the loaded state back until it ends, and
        // that a failure ends it as well as a success.
        for (var login = 1; login <= 2; login++)
        {
            network.Send<Harvest>(NetMessageId.PLAYER_GOODS_GOBAL, null, replies.Add, SendOptions.Silent);
            Assert.False(network.HadInitResourceLoaded());
            game.App.RunUntil(() => replies.Count == login);
            Assert.True(network.HadInitResourceLoaded());
        }
    }

    /// <summary>
    /// Copies the login with another userId and then switches. It needs a login to copy, so
    /// UserInfoData must not be null.
    /// </summary>
    private static void PlayAsAnother()
    {
        var data = UserDataManager.Instance;
        data.UserInfoData = new(data.UserInfoData!) { ["userId"] = 8 };
        data.SwitchAccount();
    }

    private void Send(SendOptions? options = null) =>
        NetWorkManager.Instance.Send<Harvest>(NetMessageId.CIVILIZATIONTREE_RECEIVEFRUIT_CONFIG, new Harvest(1), replies.Add, options);

    /// <summary>
    /// Serves both as the content that Send sends and as the type into which the answer is read.
    /// </summary>
    private sealed record Harvest(int fruit);

    private sealed record Basket(List<CBagItem> changeItemList) : IGoodsTotals;
}
