/*
 * Plays achievements from the finished city or raised counter to the paid reward, partly by clicks
 * on the real panels and partly by direct calls to the manager. The tests share one game at the
 * first city, and the static managers act on it, so each test reads its starting goods first and
 * compares against them. A local server books the claims; some tests stop it to break the line or
 * to write a win into its database. The click helpers wait for the game to settle, because panels
 * open and close over several frames.
 */
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Progress;
using Brenvale.Game.Store;
using Brenvale.Protocol;
using Microsoft.Data.Sqlite;

namespace Brenvale.Game.Tests.Progress;

public sealed class AchievementTests : IDisposable
{
    /// <summary>
    /// The id of a city's achievement is 1000 plus the city's number, so 1002 belongs to city 2.
    /// </summary>
    private const int Kyoto = 1002;
    private const int Builder = 1;
    private const int Spending = 7;

    private readonly TestGame game = new(PlayerStage.FirstCity);

    // The player's world is still loading when the landing is over, and its pop-ups come after that.
    public AchievementTests()
    {
        game.App.RunUntil(() => !UIManager.Instance.IsOpenPanel(GameState.Loading));
        game.App.Run(3);
    }

    private static AchievementDataManager Manager => AchievementDataManager.Instance;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    private static (int Diamonds, int Coins) Goods => (Player.GetGoods(GoodsType.Diamond), Player.GetGoods(GoodsType.Coin));

    private static IEnumerable<int> Waiting => Manager.PopUps.Waiting.Select(entry => entry.AchieveId);

    public void Dispose() => game.Dispose();

    [Fact]
    public void AFinishedCityPopsUpPaysOnceAndKeepsItsPlace()
    {
        var before = Goods;
        // This completes the levels through the manager only, so the pop-up has to be fetched by
        // going to the main page and back into the world.
        Finish(Kyoto);
        Click("mainPageBtn");
        Click("firstWorldBtn");
        game.App.RunUntil(() => Ui.IsOpenPanel(GameState.AchievementAniPanel));
        Settle();
        Click("GetAchieveBtn");
        ClickCard(Kyoto);
        ClaimOverABrokenLine();
        game.App.RunUntil(() => !Ui.IsOpenPanel(GameState.AchievementRewardPanel));

        game.Restart();
        // The goods are compared after the restart, so a reward that was only shown, or one that
        // is paid again on loading, would fail here.
        Assert.Equal((before.Diamonds + 20, before.Coins + 7000), Goods);
        Assert.Empty(Waiting);
        game.Open(GameState.AchievementPanel);
        Settle();
        Assert.False(Card(Kyoto).ImgGift.ActiveSelf);
        ClickCard(Kyoto);
        var detail = game.App.World.FindComponent<AchievementPopPanel>()!;
        Assert.Equal("No. 1 to finish", detail.Emblem.TipText.Text);
        Assert.Matches(@"\d+ \w{3} \d{4}", detail.Description.Text);
    }

    [Fact]
    public void AReportThatComesAfterTheClaimShowsPlaceAndDateAndDoesNotBringTheRewardBack()
    {
        // Without this handler the completion is not reported when the city is finished. It stays
        // in the unsent list through the claim, until the achievement screen opens and sends it.
        Manager.CityCompleted.Remove(GameManager.Instance!.OnCityAchieveComplete);
        Finish(Kyoto);
        Manager.Claim(Kyoto, AchievementType.City);
        game.App.RunUntil(() => !Manager.GetCityAchievementById(Kyoto)!.IsReward);
        Assert.Equal([Kyoto], Manager.GetUnSendAchieveDatas());

        Click("AchievementBtn");
        game.App.RunUntil(() => Manager.GetUnSendAchieveDatas().Count == 0);
        Settle();

        // The late report may add place and date to the card, but it must not turn the claimed
        // reward back into an open one.
        Assert.False(Manager.GetCityAchievementById(Kyoto)!.IsReward);
        Assert.Equal("No. 1 to finish", Card(Kyoto).Emblem.TipText.Text);
        Assert.Matches(@"\d+ \w{3} \d{4}", Card(Kyoto).Goal.Text);
    }

    [Fact]
    public void TapsWhileTheGoodsFlyClaimNoSecondLevel()
    {
        var before = Goods;
        // A count of 50 reaches two medals at once, those for 10 and for 50 models, so a second
        // claim is there to be taken by mistake.
        SetBuilder(50);
        Click("AchievementBtn");
        Click("SystemTab");
        ClickCard(Builder);
        var panel = game.App.World.FindComponent<AchievementRewardPanel>()!;
        // The condition doubles as the tapping: each check presses the button again until the
        // panel is gone. The variable is never reassigned, so the wait relies on a removed panel
        // comparing equal to null.
        game.App.RunUntil(() =>
        {
            if (panel != null) panel.OnGetBtnCallBack();
            return panel == null;
        });
        // Only the first medal may be paid by now, 10 diamonds and 200 coins, however many taps
        // came in.
        Assert.Equal((before.Diamonds + 10, before.Coins + 200), Goods);

        Settle();
        ClickCard(Builder);
        Click("getBtn");
        game.App.RunUntil(() => !Ui.IsOpenPanel(GameState.SysAchievementRewardPanel));
        Settle();
        Assert.Equal("Finish 100 models: 50/100", Card(Builder).Goal.Text);
        ClickCard(Builder);
        // The second medal adds 25 diamonds and 500 coins to the first, which makes 35 and 700.
        // With 50 models done, the card then counts towards 100.
        Assert.Equal((before.Diamonds + 35, before.Coins + 700), Goods);
        Assert.Equal("Goal: Finish 100 models", game.App.World.FindComponent<SysAchievementPopPanel>()!.AchievementDesc.Text);
    }

    [Fact]
    public void ACounterIsNamedByItsLevel()
    {
        (int, string)[] cases = [(9, "Builder (9/10)"), (10, "Builder·I (10/50)"), (99, "Builder·II (99/100)"), (100, "Builder·III")];
        // The counts sit on both sides of the limits: 9 is still without a medal, 10 has the
        // first, 99 has only the second, and 100 has the third and no further goal to count to.
        foreach (var (count, name) in cases)
        {
            SetBuilder(count);
            Assert.Equal(name, Manager.GetUserAchievementName(Builder));
        }
    }

    [Fact]
    public void AMedalOnACardIsDescribedByTheCountThatHasWonIt()
    {
        string[] texts = ["Builder Not earned yet", "Finish 10 models", "Finish 50 models", "Finish 100 models"];
        // Only the index of each text is used, as the medal level from 0 to 3. The texts
        // themselves are the expected results.
        Assert.Equal(texts, texts.Select((_, level) => Manager.GetUserAchievementDes(Builder, level, 0)));
    }

    [Fact]
    public void ACardNamesTheGoalOfEachMedalUntilTheLastOneIsClaimed()
    {
        SetBuilder(100);
        var goals = new List<string>();
        // Three medals need four rounds: a goal is noted before each claim, and once more after
        // the last one. All 100 models are done from the start, so the goal moves on by claims and
        // not by the count.
        for (var claimed = 0; claimed <= 3; claimed++)
        {
            goals.Add(AchievementTexts.GoalWithCount(Manager.GetSysAchievementById(Builder)!));
            if (claimed < 3) Manager.Claim(Builder, AchievementType.System);
            game.App.RunUntilIdle();
        }

        Assert.Equal(["Finish 10 models", "Finish 50 models", "Finish 100 models", Texts.Get(TextId.AchievementMastered)], goals);
    }

    [Fact]
    public void ARankBadgeIsDescribedByAllThePlacesThatWinIt()
    {
        // An earned badge with a stored count of 0 is still told as won once. At level 0 the count
        // decides: 0 reads as not earned, while 2 reads as won twice. The tower's text has no
        // count.
        Assert.Equal("End an arena season in place 4 to 100\nTimes won: 1", Describe(SysAchievementName.Ranking100, 0));
        Assert.Equal("End an arena season in place 3\nTimes won: 2", Describe(SysAchievementName.Ranking3, 2));

        Assert.EndsWith(Texts.Get(TextId.AchievementNotEarned), Manager.GetUserAchievementDes((int)SysAchievementName.Ranking3, 0, 0));
        Assert.EndsWith("Times won: 2", Manager.GetUserAchievementDes((int)SysAchievementName.Ranking3, 0, 2), StringComparison.Ordinal);
        Assert.Equal("Reach the tower's top 10", Describe(SysAchievementName.TowerRanking10, 1));

        string Describe(SysAchievementName badge, int wins) => Manager.GetUserAchievementDes((int)badge, 1, wins);
    }

    [Fact]
    public void APurchaseRaisesSpendingByOneLevelAndTheServerPaysOnlyWhatItsReceiptsShow()
    {
        var product = (PayProductEnum)4;
        // The server gets one receipt for this product. The two purchases below are told to the
        // client alone, so only the first of them has a receipt behind it.
        NetWorkManager.Instance.Send(NetMessageId.RECEIPT_BOOK, new ReceiptData("order", (int)product), _ => { });
        game.App.RunUntilIdle();
        var spending = Manager.GetSysAchievementById(Spending)!;
        // A product id that is not known must not raise the medal.
        Manager.UpdateSysAchievementSpendBigMoney(Spending, "unknown");
        Assert.Equal(SysAchievementLevel.None, spending.SysAchievementLevel);
        foreach (var level in new[] { SysAchievementLevel.Copper, SysAchievementLevel.Silver })
        {
            Manager.UpdateSysAchievementSpendBigMoney(Spending, PayMgr.Instance.GetProductIdByProductIdEnum(product));
            Assert.Equal(level, spending.SysAchievementLevel);
            Manager.Claim(Spending, AchievementType.System);
            game.App.RunUntil(() => !CurrencyVerifyWebRequestManager.Instance.IsSendLoading);
        }

        // The client reached silver, but the claim for it found no second receipt, so the rewarded
        // level stays at copper.
        Assert.Equal(SysAchievementLevel.Copper, spending.SysAchievementRewardLevel);
    }

    [Theory]
    [InlineData(1001002, 60, 1200)]
    [InlineData(601020, 60, 1200)]
    public void ABadgeThatTheServerAwardsStandsForItsGroupAndPaysOnce(int id, int diamonds, int coins)
    {
        var before = Goods;
        Award(id);
        // The server's data and the client must both know of the win: the row lets the claim be
        // paid, and this call makes the card claimable. The pop-ups are cleared so that none
        // covers the screen opened next.
        Manager.UpdateTowerAchievementDatasByServer([new(id, 1, TowerAchievementState.CanReceive)]);
        Manager.PopUps.Clear();
        Ui.ShowAchievementByEnterType(0, AchievementEnterType.Sys, id);
        Settle();
        ClickCard(id);
        ClaimOverABrokenLine();
        game.App.RunUntil(() => !Ui.IsOpenPanel(GameState.SysAchievementRewardPanel));
        Settle();
        ClickCard(id);

        // The badge is announced as claimable once more and claimed directly. This must neither
        // open a dialog nor pay again, and the restart shows that the goods stay at one reward.
        Manager.UpdateSysAchievementInfo(id, 0, isFromLogin: false, SysAchievement.Receivable);
        Manager.Claim(id, AchievementType.System);
        game.App.RunUntilIdle();
        Assert.False(Ui.IsOpenPanel(GameState.CommonDialog));
        game.Restart();
        Assert.Equal((before.Diamonds + diamonds, before.Coins + coins), Goods);
        Assert.True(Manager.GetSysAchievementById(id)!.IsGot);
    }

    [Fact]
    public void ABadgeThatTheServerDoesNotKnowIsNotPaid()
    {
        const int badge = (int)SysAchievementName.TowerRanking10;
        var before = Goods;
        // News that comes from the login makes the badge claimable without queueing a pop-up. No
        // row was written for it on the server, so the claim changes no goods and opens no reward
        // panel.
        Manager.UpdateSysAchievementInfo(badge, 0, isFromLogin: true, SysAchievement.Receivable);
        Assert.Empty(Waiting);
        Ui.ShowAchievementByEnterType(0, AchievementEnterType.Sys, badge);
        Settle();
        ClickCard(badge);
        Click("getBtn");
        Assert.Equal((before, false), (Goods, Ui.IsOpenPanel(GameState.SysAchievementRewardPanel)));
    }

    [Fact]
    public void EachScreenShowsTheBadgeThatItsOfferChose()
    {
        Finish(Kyoto);
        // Of the two 601 badges only 601020 waits at the end: it takes the place of 601010, and
        // the repeated 601010 does not come back. The city and 1001001 keep their own entries.
        foreach (var id in new[] { 601010, 601020, 601010, 1001001 })
            Manager.UpdateSysAchievementInfo(id, 0, isFromLogin: false, SysAchievement.Receivable);
        Assert.Equal([Kyoto, 601020, 1001001], Waiting);
        Assert.False(Manager.PopUps.OfferAtHome(isSecond: true));

        // This call also brings up the panel, which is why frames are run before it is looked for.
        Assert.True(Manager.PopUps.IsHaveTowerAchievementReward());
        game.App.Frames(2);
        var panel = game.App.World.FindComponent<AchievementAniPanel>()!;
        Assert.Equal("Tower Master", panel.AchieveTitle.Text);
        panel.OnCloseBtnCallBack();

        Manager.UpdateSysAchievementInfo(601010, 0, isFromLogin: false, SysAchievement.Receivable);
        // Once 601020 has been shown and closed, its entry is gone, and the lower 601010 is not
        // queued after it.
        Assert.Equal([Kyoto, 1001001], Waiting);
    }

    [Fact]
    public void AnAccountWithoutCompletionsInheritsNone()
    {
        Finish(Kyoto);
        foreach (var key in new[] { "cityAchieveCompleteIds", "cityAchieveBase_1001", "cityAchieveBase_1002" })
            UserDataManager.Instance.SetString(key, "");

        // An empty list from the server must leave no pop-up and every city inactive, although
        // Kyoto was finished earlier in the same session.
        Manager.LoadDataFromServer([]);

        Assert.Empty(Waiting);
        Assert.All(Manager.Cities,
            city => Assert.Equal((CityAchievementState.UnActive, false), (city.CityAchievementState, city.IsReward)));
    }

    [Fact]
    public void EveryAchievementHasItsPicturesAndItsOwnFreeLevels()
    {
        // Pairs each achievement with each level, None included, so a card without a medal needs a
        // picture too.
        var pictures = from each in Manager.Systems
                       from level in Enum.GetValues<SysAchievementLevel>()
                       select each.GetArenaAchievementIconNameBySysAchievementLevel(level);
        Assert.All(pictures, name => Assert.NotNull(Resources.Load<Sprite>("achievements/" + name)));
        // Looking a level up must lead back to the very city that lists it, so a level listed by
        // two cities would fail for one of them.
        Assert.All(Manager.Cities.SelectMany(city => city.LevelIdList, (city, level) => (city, level)), pair =>
            Assert.Same(pair.city, Manager.GetCityAchievementBypuzzleName((PuzzleName)pair.level)));
        // Both sides are sorted, so only the set of levels counts: a city's achievement must ask
        // for exactly its free levels and no paid one.
        Assert.All(Player.CityOrder, city => Assert.Equal(
            Player.GetCityLevelList(city)!.Where(level => Player.GetLevelDataById(level)!.Value.PlayMode == PlayMode.PlayMode_Free).Order(),
            Manager.GetCityAchievementById(1000 + (int)city)!.LevelIdList.Order()));
    }

    /// <summary>
    /// Adds each level of the city, so the achievement is complete when this returns. No puzzle is
    /// played.
    /// </summary>
    private static void Finish(int id) =>
        Manager.GetCityAchievementById(id)!.LevelIdList.ForEach(level => Manager.AddCityAchievementLevel((PuzzleName)level));

    /// <summary>
    /// The player's data can only be added to, so the difference is passed: going from 9 to 50 adds
    /// 41.
    /// </summary>
    private static void SetBuilder(int count) => Player.AddLevelCompleteCount(count - Player.GetLevelCompleteCount());

    /// <summary>Writes a win into the server's data, as the arena or the tower would.</summary>
    private void Award(int id)
    {
        // The server is stopped before its database is edited and started afterwards. Pooling is
        // off so that closing the connection releases the file before the server opens it again.
        var server = game.App.Get<LocalServer>();
        server.Stop();
        using (var data = new SqliteConnection($"Data Source={Path.Combine(game.App.Files.Data, "server", "server.db")};Pooling=False"))
        {
            data.Open();
            using var command = data.CreateCommand();
            // The file's checksum is cleared, or the server would take this edit for damage.
            command.CommandText = """
                PRAGMA user_version = 0;
                INSERT INTO notes SELECT user_id, $name, '{"Wins":1,"HasReward":true}' FROM accounts
                """;
            command.Parameters.AddWithValue("$name", $"badge/{id}");
            command.ExecuteNonQuery();
        }

        server.Start();
    }

    /// <summary>
    /// Needs the achievement panel to be open, and throws unless exactly one card has this id.
    /// </summary>
    private AchievementItem Card(int id) => game.App.World.FindComponent<AchievementPanel>()!.List.Owner
        .GetAllBelow<AchievementItem>().Single(card => card.AchieveId == id);

    /// <summary>The first request fails, and the player accepts the offer to try again.</summary>
    private void ClaimOverABrokenLine()
    {
        // The server must be running again before the player agrees to retry, or the second
        // request would fail as well. The goods are checked while the dialog is up, since a failed
        // claim must not have paid anything.
        var (server, before) = (game.App.Get<LocalServer>(), Goods);
        server.Stop();
        Click("getBtn");
        game.App.RunUntil(() => game.Hand.Sight.CanTouch("CommonDialog/YesBtnObj"));
        Assert.Equal(before, Goods);
        server.Start();
        Click("CommonDialog/YesBtnObj");
    }

    private void ClickCard(int id)
    {
        game.Hand.Click(Card(id).Owner);
        Settle();
    }

    private void Click(string name)
    {
        game.Hand.Click(name);
        Settle();
    }

    private void Settle()
    {
        // Pending work comes first because it may open the loading screen. Then that screen has to
        // close, and a little more time lets the panels come to rest.
        game.App.RunUntilIdle();
        game.App.RunUntil(() => !Ui.IsOpenPanel(GameState.Loading));
        game.App.Run(0.5f);
    }
}
