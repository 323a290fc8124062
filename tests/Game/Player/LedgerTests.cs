/*
 * Sends gains, expenses and syncs through the real request path and compares the coins on screen
 * with those the server keeps. Spend starts an expense and notes its result code in heard, Answer
 * checks and clicks the dialog that a failure opens, and AssertCoinsNowAndAfterRestart ends many
 * of the tests. Requests are answered while the app runs, so a test has to run the game between a
 * call and its check. LossyProxy spoils replies by path, and moving the clock makes the daily sync
 * due.
 */
using System.Net;
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Activities.Lottery;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Player;

/// <summary>The whole game against the real server; the player starts with 2000 coins and 100 diamonds.</summary>
public sealed class LedgerTests : IDisposable
{
    /// <summary>
    /// Part of the address of a spend, by which the proxy picks out these requests.
    /// </summary>
    private const string SpendPath = "operation=10002";

    private readonly TestGame game = new(PlayerStage.FirstCity);
    private readonly List<string> heard = [];

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    private static int Coins => Player.GetGoods(GoodsType.Coin);

    private static string TooFewCoins => GoodItemsManager.Instance.TooFew(GoodsType.Coin);

    /// <summary>
    /// With no dialog open the whole chain yields null, so the question is an empty text instead of
    /// an error.
    /// </summary>
    private static string Question =>
        UIManager.Instance.GetObjByGameState(GameState.CommonDialog)?.Get<CommonDialog>()!.BodyInfoText.Text ?? "";

    /// <summary>
    /// The start has its own loading panel. It must be gone first, since tests check whether a
    /// request opens or closes that panel.
    /// </summary>
    public LedgerTests() => game.App.RunUntil(() => !UIManager.Instance.IsOpenPanel(GameState.Loading));

    public void Dispose() => game.Dispose();

    [Fact]
    public void GainsAndExpensesAreTheSameAfterARestart()
    {
        Assert.Equal((20, true), (Player.GetGoods(GoodsType.Photo), Player.IsCityComplete(City.Brenvale3D)));
        Player.AddGoods(GoodsType.Coin, 100);
        Spend(30);
        Spend(5);
        // Nothing is counted ahead of the server's reply, so the coins have not moved yet.
        Assert.Equal(2000, Coins);

        game.App.RunUntil(() => heard.Count > 0);
        // One expense is answered while the other is still under way, and the loading panel has to
        // stay until the last reply. In the end 2000 + 100 - 30 - 5 = 2065.
        Assert.Equal((1, true), (heard.Count, UIManager.Instance.IsOpenPanel(GameState.Loading)));
        game.App.RunUntilIdle();
        Assert.Equal(["30: 0", "5: 0"], heard);
        Assert.False(UIManager.Instance.IsOpenPanel(GameState.Loading));
        AssertCoinsNowAndAfterRestart(2065);
    }

    [Fact]
    public void ASpendWhoseReplyIsLostIsBookedOnceAndLeavesNoOldCount()
    {
        // The server books the 30 but its reply is lost. The 5 goes through meanwhile, hence the
        // order in the list. Trying again must not charge a second time: 2000 - 35 = 1965.
        using var proxy = new LossyProxy(game.App, SpendPath);
        Spend(30);
        Spend(5);
        Answer(TextId.GoodsPaymentFailed, yes: true);

        Assert.Equal(["5: 0", "30: 0"], heard);
        AssertCoinsNowAndAfterRestart(1965);
    }

    [Fact]
    public void ALostReplyInTheBackgroundLeavesNoOldCount()
    {
        using var proxy = new LossyProxy(game.App, "addResource");
        // A silent request asks the player nothing when its reply is lost. The server has added
        // the 7 all the same, so the game has to fetch the counts by itself to show 2007.
        var gain = new GoodsSynAddSubData { addResourceBodyList = [new() { type = (int)GoodsType.Coin, addValues = 7 }] };
        NetWorkManager.Instance.Send(NetMessageId.PLAYER_GOODS_SYNGOODS, gain, null, SendOptions.Silent);
        game.App.RunUntilIdle();
        AssertCoinsNowAndAfterRestart(2007);
    }

    [Fact]
    public void CountsThatCannotBeFetchedAfterADeclinedRetryComeWithTheNextHomeScreen()
    {
        // Today's sync is done first, so the later refresh cannot owe its counts to a sync that
        // was due anyway.
        Player.TryRefreshGoodsDataFromServer();
        game.App.RunUntilIdle();
        using var spend = new LossyProxy(game.App, SpendPath);
        // The counts that are fetched after the declined retry are lost as well. The game goes on
        // showing 2000 although the server has 1970, until the next refresh.
        using var counts = new LossyProxy(game.App, "zeroResetTime");
        Spend(30);
        Answer(TextId.GoodsPaymentFailed, yes: false);
        Assert.Equal(2000, Coins);

        Player.TryRefreshGoodsDataFromServer();
        game.App.RunUntilIdle();
        Assert.Equal(1970, Coins);
    }

    [Fact]
    public void ARefusedSpendLeavesNoOldCountAlsoWhenTheServerHasNothingLeft()
    {
        Spend(100, GoodsType.Diamond);
        game.App.RunUntilIdle();
        // The server has no diamonds left. The 50 are set on the client alone so that the price of
        // 40 passes its own check and the refusal comes from the server. The false count must then
        // become 0.
        Player.SetGoods(GoodsType.Diamond, 50);
        Spend(40, GoodsType.Diamond);
        Answer(TextId.GoodsTooFewDiamonds, yes: true);
        Assert.Equal(0, Player.GetGoods(GoodsType.Diamond));
    }

    [Fact]
    public void EachOfTwoFailedSpendsAsksAndAnswersForItself()
    {
        // Neither price can be paid. The questions come one after the other, and each spend gets
        // -100 whether its question is answered with yes or no.
        Spend(9000);
        Spend(600, GoodsType.Diamond);
        Answer(TooFewCoins, yes: false);
        Answer(TextId.GoodsTooFewDiamonds, yes: true);
        Assert.Equal(["9000: -100", "600: -100"], heard);
    }

    /// <summary>
    /// One row is an error status, the other a good status whose content cannot be read. Both have
    /// to lead to the same question.
    /// </summary>
    [Theory]
    [InlineData(HttpStatusCode.BadGateway)]
    [InlineData(HttpStatusCode.OK)]
    public void AnAddWithoutAUsableReplyIsTriedAgainUnlessThePlayerGivesUpTwice(HttpStatusCode status)
    {
        game.App.Get<GameWatch>().Allow("cannot be read");
        using var proxy = new LossyProxy(game.App, "addResource", status: status);
        Player.AddGoods(GoodsType.Coin, 7, callBack: isAdded => heard.Add($"added: {isAdded}"));
        // The first no leads to a second question, whether to give up. A no there brings back the
        // first one, and the yes sends the add again. The callback comes once and the 7 coins are
        // added once.
        Answer(TextId.RequestFailed, yes: false);
        Answer(TextId.GoodsGiveUpQuestion, yes: false);
        Answer(TextId.RequestFailed, yes: true);

        Assert.Equal(["added: True"], heard);
        AssertCoinsNowAndAfterRestart(2007);
    }

    [Fact]
    public void AnotherLoginAnswersWhatFailedRequestsStillAsk()
    {
        // Two questions are waiting: the refused spend is shown and the failed add stands behind
        // it.
        using var proxy = new LossyProxy(game.App, "addResource");
        Spend(9000);
        Player.AddGoods(GoodsType.Coin, 7, callBack: isAdded => heard.Add($"added: {isAdded}"));
        game.App.RunUntilIdle();
        Assert.Equal(TooFewCoins, Question);

        Player.LoadDataFromCloud(true);
        // Both callbacks are answered before the app runs again, so nothing of the earlier login
        // is left open. The add is reported as failed, but the server had booked it, and the new
        // login brings 2007.
        Assert.Equal(["9000: -100", "added: False"], heard);
        game.App.RunUntilIdle();
        AssertCoinsNowAndAfterRestart(2007);
    }

    [Fact]
    public void ALoginSyncThatCannotBeReadOffersToTryAgain()
    {
        game.App.Get<GameWatch>().Allow("cannot be read");
        // A reply that cannot be read must not count as loaded. DataLoaded comes after the player
        // presses OK and the sync has succeeded.
        using var proxy = new LossyProxy(game.App, "initResource", status: HttpStatusCode.OK);
        Player.DataLoaded.Add(() => heard.Add("loaded"));
        Player.LoadDataFromCloud(true);
        game.App.RunUntilIdle();
        Assert.Empty(heard);

        UIManager.Instance.GetObjByGameState(GameState.NetErrorDialog)!.Get<NetErrorDialog>()!.OnOkBtnClick();
        game.App.RunUntilIdle();
        Assert.Equal(["loaded"], heard);
    }

    /// <summary>
    /// The code -999 has a dialog of its own. A refusal and a reply for user 777, who is not this
    /// player, share the network error. In none of these cases may the coins change or the data
    /// count as loaded.
    /// </summary>
    [Theory]
    [InlineData("""{"code":-999,"message":"another device"}""", GameState.CommonDialog)]
    [InlineData("""{"code":17,"message":"refused"}""", GameState.NetErrorDialog)]
    [InlineData("""{"code":0,"data":{"userId":777}}""", GameState.NetErrorDialog)]
    public void ALoginSyncThatIsNotForThisPlayerChangesNothing(string reply, GameState dialog)
    {
        using var proxy = new LossyProxy(game.App, "initResource", status: HttpStatusCode.OK, body: reply);
        Player.DataLoaded.Add(() => heard.Add("loaded"));

        Player.SynServerData();
        game.App.RunUntilIdle();

        Assert.Empty(heard);
        Assert.Equal((2000, true), (Coins, UIManager.Instance.IsOpenPanel(dialog)));
    }

    [Fact]
    public void ARequestLeavesALoadingPanelThatItDidNotOpen()
    {
        game.App.Run(1);
        // The panel is opened by the test, not by a request. Both requests finish, and neither may
        // close what it did not open.
        UIManager.Instance.ShowUI(GameState.Loading);
        Spend(1);
        CurrencyVerificationManager.Instance.RequestUserCompletePercentSync();
        game.App.RunUntilIdle();
        Assert.True(UIManager.Instance.IsOpenPanel(GameState.Loading));
    }

    /// <summary>
    /// Three purchases take 90 of the 100 diamonds, and the price then stands at 50. The fourth try
    /// must meet the sold-out text and charge nothing.
    /// </summary>
    [Fact]
    public void TicketsCostMoreEachTimeAndThreeADayAreSold()
    {
        for (var i = 0; i < 4; i++)
        {
            Player.BuyTicketWindow();
            // A null skips the check of the text, as the first three questions are not the point
            // here.
            Answer(i == 3 ? TextId.TicketsSoldOut : null, yes: true);
        }

        Assert.Equal((5, 10, 50), (Player.CurrentTheTicketCount, Player.GetGoods(GoodsType.Diamond), Player.GetCurrentDiamondToTicket()));
    }

    [Fact]
    public void AnItemOfThePriceTableIsBoughtAtItsPrice()
    {
        var price = DiamondConfigManager.Instance.GetDiamondCostNumById(1);
        // Exactly the price is added, so the purchase has to end at the 100 diamonds from the
        // start.
        Player.AddGoods(GoodsType.Diamond, price);
        Player.CostRecoveredGoods(GoodsType.Diamond, 1, price, result => heard.Add($"{result.ResCode}: {result.FinalNum}"));
        game.App.RunUntilIdle();
        Assert.Equal(["0: 100"], heard);
    }

    [Fact]
    public void ACityIsPaidForOnce()
    {
        // City 3 is asked for twice and succeeds twice, although the count is 0 after the first
        // time, so the repeat costs nothing. City 2 is new and is refused with 248.
        foreach (var city in new[] { 3, 3, 2 })
        {
            NetWorkManager.Instance.Send<UnlockSecondCityData>(
                NetMessageId.WORLD2_UNLOCK_CITY,
                new ReqUnlockSecondCity { type = 1, cityId = city },
                reply => heard.Add($"{reply.Code}: {reply.Data!.changeItemList[0].itemNum}"));
            game.App.RunUntilIdle();
        }

        Assert.Equal(["0: 0", "0: 0", "248: 0"], heard);
    }

    [Fact]
    public void TheDailySyncRunsOnceADay()
    {
        // Today's sync is used up before anyone listens. Of the three refreshes that follow, the
        // one after the skipped day is heard, and those with 0 days find nothing due.
        Player.TryRefreshGoodsDataFromServer();
        game.App.RunUntilIdle();
        CurrencyVerificationManager.Instance.DailySyncAnswered.Add((state, _) => heard.Add($"{state}"));
        foreach (var days in new[] { 0, 1, 0 })
        {
            TimeManager.Skip(TimeSpan.FromDays(days));
            Player.TryRefreshGoodsDataFromServer();
            game.App.RunUntilIdle();
        }

        Assert.Equal(["SUCCESS"], heard);
    }

    [Fact]
    public void ADailySyncThatHasFailedIsTriedAgain()
    {
        var server = game.App.Get<LocalServer>();
        TimeManager.Skip(TimeSpan.FromDays(1));
        // With the server down the attempt must not use up the day. The same day's sync then
        // succeeds once the server is back.
        server.Stop();
        Player.TryRefreshGoodsDataFromServer();
        game.App.RunUntilIdle();
        Assert.True(DailyGoodsSync.IsDue());

        server.Start();
        Player.TryRefreshGoodsDataFromServer();
        game.App.RunUntilIdle();
        Assert.False(DailyGoodsSync.IsDue());
    }

    [Fact]
    public void ADailySyncThatIsAnsweredAfterMidnightLeavesTheNewDaysOneDue()
    {
        TimeManager.Skip(TimeSpan.FromDays(1));
        Player.TryRefreshGoodsDataFromServer();
        // The clock passes midnight while the reply is outstanding. The answer belongs to the day
        // on which it was asked for, so the new day still has its own sync to do.
        TimeManager.Skip(TimeSpan.FromDays(1));
        game.App.RunUntilIdle();
        Assert.True(DailyGoodsSync.IsDue());
    }

    [Fact]
    public void NothingOfOneAccountShowsInAnother()
    {
        // Leaves traces of the first account in different places: hammers on the server, and
        // progress, recent kits, lottery marks and a world transform among the device's records.
        var store = UserDataManager.Instance;
        var login = store.UserInfoData;
        Player.AddGoods(GoodsType.Hammer, 9);
        Player.SetPuzzleProgress(PuzzleName.Lighthouse, """{"Lighthouse":["A1"]}""");
        Player.AddRecentPlayKit(Kit.Showa);
        (LotteryKeys.HadWatchAd.Value, LotteryKeys.OwesAdTicket.Value) = (true, true);
        PlayerWorldManager.Instance.SaveTargetWorldTransform(new SceneObject("View"));
        game.App.RunUntilIdle();

        // A second account is made by logging in to the server directly, past the game, so that
        // its user id and token are real.
        var request = Brenvale.Engine.WebRequest.Post(
            $"{HttpUrlConfig.ApiRoot}/{AccountPaths.Login.TrimStart('/')}",
            Json.Write(new LoginRequest("the device of another player", AccountKind.Device))).Send();
        game.App.RunUntil(() => request.IsDone);
        var other = WireJson.Read<MessageDataTemplate<LoginData>>(request.Bytes).data!;
        // The login is copied before id and token are replaced; the first one must stay intact for
        // the way back. The other account may see no coins, hammers, finished levels or device
        // records.
        Load(new(login!) { ["userId"] = other.UserId, ["token"] = other.Token }, """{"FirstLoginStatus":"1"}""");
        Assert.Equal((0, 0, 0), (Coins, Player.GetGoods(GoodsType.Hammer), Player.FinishLevelNum));
        Assert.Equal((false, false, false, false, false), DeviceRecords());

        // Back in the first account, the device records have to return, not just the goods. The
        // one finished level comes from the save passed in here.
        Load(login, """{"FirstLoginStatus":"1","WindmillFinishStatus":"1"}""");
        Assert.Equal((2000, 9, 1), (Coins, Player.GetGoods(GoodsType.Hammer), Player.FinishLevelNum));
        Assert.Equal((true, true, true, true, true), DeviceRecords());

        Load(new(login!) { ["userId"] = other.UserId, ["token"] = other.Token }, """{"FirstLoginStatus":"1"}""");
        // While another account is active, the records lie in the settings under the first
        // account's id. They are overwritten with text that is no valid JSON: the login must still
        // bring the coins, give up the records and remove the damaged entry.
        var setAside = "DeviceRecords_" + login!["userId"];
        Assert.True(game.App.Get<Settings>().Has(setAside));
        game.App.Get<Settings>().Set(setAside, "[damaged");
        Load(login, """{"FirstLoginStatus":"1","WindmillFinishStatus":"1"}""");
        Assert.Equal((2000, false, false), (Coins, DeviceRecords().Item1, game.App.Get<Settings>().Has(setAside)));

        static (bool, bool, bool, bool, bool) DeviceRecords() => (
            Player.IsHaveProgress(PuzzleName.Lighthouse), Player.GetRecentKitList()!.Contains(Kit.Showa),
            LotteryKeys.HadWatchAd.Value, LotteryKeys.OwesAdTicket.Value, PlayerWorldManager.Instance.CustomWorldTransformIsSaved());

        void Load(Dictionary<string, object?>? account, string save)
        {
            store.UserInfoData = account;
            store.JsonConvertToDictionary(save);
            // Raised after both assignments, because it tells the game that the account and its
            // save are in place.
            UserDataManager.LoadDataComplete.Raise(true);
            game.App.RunUntilIdle();
        }
    }

    private void Spend(int amount, GoodsType type = GoodsType.Coin) =>
        Player.CostGoods(type, amount, result => heard.Add($"{amount}: {result.ResCode}"));

    /// <summary>
    /// Turns a text id into its text; null is passed on and means that the question is not checked.
    /// </summary>
    private void Answer(int? text, bool yes) => Answer(text is { } id ? Texts.Get(id) : null, yes);

    private void Answer(string? text, bool yes)
    {
        // The failure has to arrive before its dialog can be read, and the click has to take
        // effect before the test goes on, so the app runs before and after.
        game.App.RunUntilIdle();
        if (text is not null) Assert.Equal(text, Question);
        game.App.Run(0.5f);
        game.Hand.Click(yes ? "CommonDialog/YesBtnObj" : "CommonDialog/CancelBtnObj");
        game.App.RunUntilIdle();
    }

    private void AssertCoinsNowAndAfterRestart(int coins)
    {
        Assert.Equal(coins, Coins);
        // The restart makes the game load its counts anew. A client that merely looked right would
        // differ from the server here.
        game.Restart();
        Assert.Equal(coins, Coins);
    }
}
