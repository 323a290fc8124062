/*
 * Plays whole battles against a local server and checks what they cost and pay, what skipping
 * changes, and what survives a lost reply, a stopped server or a restart. The usual path is
 * FindOpponent, WatchBattle and ReturnToArena, in this order, as each starts on the screen where
 * the one before ends. Many tests close with GoodsCheck, which compares the goods of the game with
 * those of the server, so a change must be booked on both sides. Two tables at the end check tips
 * and the origin of models without a battle.
 */
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Arena;
using Brenvale.Game.Assets;
using Brenvale.Game.Home;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.RandomPlay;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Arena;

/// <summary>Battles by touches.</summary>
public sealed class BattleTests : ArenaTest
{
    /// <summary>
    /// Each test begins on the arena's screen with its greetings closed, since a dialog on top
    /// would take the first touch.
    /// </summary>
    public BattleTests() => Enter();

    [Fact]
    public void AWatchedBattlePaysWhatItsResultSays()
    {
        var tickets = Arena.GetLeftTicketCount();
        FindOpponent();
        WatchBattle();
        var result = Arena.CurArenaMatchResultData!;
        ReturnToArena();

        // The total honor equals the honor of this one battle only because the player starts
        // without any.
        Assert.Equal((tickets - 1, result.addScore), (Arena.GetLeftTicketCount(), Arena.GetCurrentHonorScore()));
        Assert.Equal(Arena.Season!.CurrentHonorScores, Arena.GetCurrentHonorScore());
        GoodsCheck.CompareWithServer(Game.App);
    }

    [Fact]
    public void ABattleStartsWhenItsModelHasArrivedAtTheSecondTry()
    {
        var (server, battles) = (Game.App.Get<LocalServer>(), Arena.GetBattleNumber());
        FindOpponent();
        // The model now has to come from the server, which is stopped next, so that the first try
        // fails.
        AssetProvider.Instance.UseSimulatedPath = false;
        server.Stop();
        Hand.Click("StartBtn");
        Assert.True(Panels.IsOpenPanel(GameState.DownLoadPanel));

        // Another model has arrived, or can't be had.
        AssetProvider.DownloadFinished.Raise(PuzzleName.None);
        AssetProvider.DownloadFailed.Raise(PuzzleName.None);
        Assert.False(Panels.IsOpenPanel(GameState.ArenaBattleDetailPanel) || Panels.IsOpenPanel(GameState.ArenaResultPanel));
        // Only the failure of the battle's own model leads to this dialog, and a battle that never
        // began isn't counted.
        Game.App.RunUntil(() => Panels.IsOpenPanel(GameState.CommonDialog));
        Assert.Equal(battles, Arena.GetBattleNumber());

        // The server has to run again before the dialog is answered; WatchBattle then touches
        // StartBtn anew.
        server.Start();
        Hand.Click("CommonDialog/YesBtnObj");
        WatchBattle();
        Assert.Equal(battles + 1, Arena.GetBattleNumber());
    }

    [Fact]
    public void ABattleThatTheGamesEndHasHiddenIsTold()
    {
        FindOpponent();
        Hand.Click("StartBtn");
        // Here the server has already decided the battle, but the player has not seen its result.
        Game.App.RunUntil(() => Panels.IsOpenPanel(GameState.ArenaBattleDetailPanel), seconds: 20);

        Game.Restart();
        Game.Open(GameState.ArenaPanel);
        // After the restart the arena's screen tells the result by itself; once confirmed, it must
        // not come back.
        Hand.Click("ArenaBattleResultRewardPanel/ConfirmBtn");
        Game.Open(GameState.ArenaPanel);
        Assert.False(Panels.IsOpenPanel(GameState.ArenaBattleResultRewardPanel));
    }

    [Fact]
    public void ASkipCardLeadsStraightToTheResultAndIsTakenOnce()
    {
        // The switch for skipping appears only after ten battles, so this has to come before the
        // opponent is sought.
        OfferToSkip();
        Player.AddGoods(GoodsType.Arena_SkipCard, 2);
        Game.App.RunUntilIdle();
        FindOpponent();
        Hand.Click("SkipToggle");
        Hand.Click("StartBtn");
        Game.App.RunUntil(() => Panels.IsOpenPanel(GameState.ArenaResultPanel));

        Assert.False(Panels.IsOpenPanel(GameState.ArenaBattleDetailPanel));
        // Of the two cards one is left, so both touches together took only one.
        Assert.Equal(1, Arena.GetSkipCardNum());
        GoodsCheck.CompareWithServer(Game.App);
    }

    [Fact]
    public void AMemberSkipsBattlesAndTheirPresentationAndKeepsTheCards()
    {
        OfferToSkip();
        PayMgr.Instance.ConfirmBuyProduct(PayProductEnum.MonthCard_Id, PurchaseEnterType.Store_Purchase);
        // The purchase goes through the payment sheet and then a dialog, and each can be touched
        // only after a while.
        Game.App.RunUntil(() => Hand.Sight.CanTouch("PaymentSheet/ConfirmBtn"));
        Hand.Click("PaymentSheet/ConfirmBtn");
        Game.App.RunUntil(() => Hand.Sight.CanTouch("CommonDialog/YesBtnObj"));
        Hand.Click("CommonDialog/YesBtnObj");
        Player.AddGoods(GoodsType.Arena_SkipCard, 1);
        Game.App.RunUntilIdle();
        FindOpponent();
        Hand.Click("SkipToggle");
        Hand.Click("StartBtn");
        Game.App.RunUntil(() => Panels.IsOpenPanel(GameState.ArenaResultPanel));

        Assert.False(Panels.IsOpenPanel(GameState.ArenaBattleDetailPanel));
        // The card is still there, because a member's skipping doesn't need one.
        Assert.Equal(1, Arena.GetSkipCardNum());

        ReturnToArena();
        Hand.Click("playBtn");
        Game.App.RunUntil(() => Panels.IsOpenPanel(GameState.ArenaBattlePanel));
        // The panel of the preparation gets time to open, so that its absence means that it was
        // skipped.
        Game.App.Run(0.5f);
        Assert.False(Panels.IsOpenPanel(GameState.ArenaBattlePreparePanel));
    }

    [Fact]
    public void ATicketWhoseReplyIsLostIsPaidAndShown()
    {
        // The battle uses up a ticket; only then is there room to buy one below the limit of 15.
        FindOpponent();
        WatchBattle();
        ReturnToArena();
        var coins = Player.GetGoods(GoodsType.Coin);
        // The server books the purchase but the game doesn't get this reply. The coins must still
        // go down by 1000 once, and the ticket must arrive.
        NetWorkManager.Instance.LostReplyId = NetMessageId.ARENA_REQUEST_BYBATTLETICKET_MESSAGE;
        Hand.Click("buyCountBtn");
        Hand.Click("YesBtnObj");
        Game.App.RunUntilIdle();

        Assert.Equal((15, coins - 1000), (Arena.GetLeftTicketCount(), Player.GetGoods(GoodsType.Coin)));
        GoodsCheck.CompareWithServer(Game.App);
    }

    [Fact]
    public void AnotherOpponentIsFreeOnceAndThenCostsCoins()
    {
        FindOpponent();
        var coins = Player.GetGoods(GoodsType.Coin);
        var names = new HashSet<string> { Opponent() };
        // The first change is free, then the price doubles from 200 to 400 and 800, so the sum
        // paid grows from 0 to 200, 600 and 1400.
        foreach (var price in new[] { 0, 200, 400, 800 })
        {
            Hand.Click("ChangeBtn");
            // The second touch comes before the reply to the first and must not count: two changes
            // in the first turn would already cost 200.
            Hand.Click("ChangeBtn");
            Game.App.Run(1);
            names.Add(Opponent());
            Assert.Equal(coins -= price, Player.GetGoods(GoodsType.Coin));
        }

        // After four changes no more are sold.
        Assert.False(IsEnabled(GameState.ArenaBattlePanel, "ChangeBtn"));
        // Five opponents were seen; at least four names must differ, which leaves room for one
        // repeat.
        Assert.True(names.Count > 3);
        GoodsCheck.CompareWithServer(Game.App);
    }

    [Fact]
    public void WhatTheServerHasBookedIsPaidThoughItsScreenHasClosed()
    {
        FindOpponent();
        // With the screen closed, the replies below have to be booked without it.
        Panels.HideUI(GameState.ArenaBattlePanel);
        Game.App.Run(1);
        var coins = Player.GetGoods(GoodsType.Coin);
        Arena.RequestRefreshOpponentData();
        Arena.RequestRefreshOpponentData();
        Arena.RequestBuyTicket();
        Game.App.RunUntilIdle();

        // The first change is free, the second costs 200 and the ticket 1000.
        Assert.Equal(coins - 1200, Player.GetGoods(GoodsType.Coin));
        GoodsCheck.CompareWithServer(Game.App);
    }

    [Fact]
    public void TicketsAreSoldUntilTheDayIsFull()
    {
        for (var i = 0; i < 2; i++)
        {
            FindOpponent();
            WatchBattle();
            ReturnToArena();
        }

        var coins = Player.GetGoods(GoodsType.Coin);
        Hand.Click("buyCountBtn");
        // The dialog stays open for the second purchase, which is why buyCountBtn is touched only
        // once. The tickets cost 1000 and 2000, and the dialog closes by itself when 15 are
        // reached.
        for (var i = 0; i < 2; i++)
        {
            Hand.Click("YesBtnObj");
            Game.App.RunUntilIdle();
        }

        Assert.False(Panels.IsOpenPanel(GameState.CommonDialog));
        Assert.Equal((15, coins - 3000), (Arena.GetLeftTicketCount(), Player.GetGoods(GoodsType.Coin)));
        GoodsCheck.CompareWithServer(Game.App);
    }

    /// <summary>
    /// The other side has 10 in everything. A missing character comes before all else; among equal
    /// gaps of 1 the model goes before the character and the character before the time. With no gap
    /// left, the build is praised.
    /// </summary>
    [Theory]
    [InlineData(1, 10, 10, 10, TextId.ArenaTipWellBuilt)]
    [InlineData(0, 9, 9, 9, TextId.ArenaTipTakeCharacter)]
    [InlineData(1, 9, 9, 9, TextId.ArenaTipModel)]
    [InlineData(1, 9, 10, 9, TextId.ArenaTipCharacter)]
    [InlineData(1, 10, 10, 9, TextId.ArenaTipTime)]
    public void TheTipNamesWhatWouldHaveHelpedMost(int character, int characterScore, int modelScore, int timeScore, int tip)
    {
        var own = new MatchScoreData
        {
            charactorId = character,
            charactorScore = characterScore,
            modelScore = modelScore,
            timeScore = timeScore,
        };
        Assert.Equal(tip, ArenaScores.TipFor(own, new() { charactorScore = 10, modelScore = 10, timeScore = 10 }));
    }

    /// <summary>
    /// The second line of the origin starts with the word for kit or city, and the whole text ends
    /// with the name of that kit or city.
    /// </summary>
    [Theory]
    [InlineData(PuzzleName.JordanTreasury, TextId.StoreKit)]
    [InlineData(PuzzleName.RamenShop, TextId.City)]
    public void AnOpponentsModelIsFoundInItsKitOrCity(PuzzleName model, int place)
    {
        var data = Player.LevelDataDic[model];
        var name = place == TextId.City ? CityLook.NameOf(data.CityIndex) : KitLook.NameOf(data.KitIndex);
        Assert.StartsWith(Texts.Get(place).TrimEnd(' ', ':'), ArenaScores.OriginOf(model).Split('\n')[1], StringComparison.Ordinal);
        Assert.EndsWith(name, ArenaScores.OriginOf(model), StringComparison.Ordinal);
    }

    /// <summary>
    /// Reads the name from the screen, so the test also notices when new data has arrived but isn't
    /// shown.
    /// </summary>
    private static string Opponent() =>
        Panels.GetObjByGameState(GameState.ArenaBattlePanel)!.Get<ArenaBattlePanel>()!.OtherPlayerInfo.PlayerNameText.Text;

    private static bool IsEnabled(GameState panel, string button) =>
        Panels.GetObjByGameState(panel)!.FindDeep(button)!.Get<Button>()!.Interactable;

    /// <summary>
    /// Needs an opponent who is ready, and skipping turned off: with it on, the first wait would
    /// find no battle screen.
    /// </summary>
    private void WatchBattle()
    {
        Hand.Click("StartBtn");
        Game.App.RunUntil(() => Panels.IsOpenPanel(GameState.ArenaBattleDetailPanel), seconds: 20);
        Game.App.RunUntil(() => Panels.IsOpenPanel(GameState.ArenaResultPanel), seconds: 20);
    }

    /// <summary>Takes the rewards one after another.</summary>
    private void ReturnToArena()
    {
        // Whoever leaves before would miss them.
        Assert.False(IsEnabled(GameState.ArenaResultPanel, "SureBtn") || IsEnabled(GameState.ArenaResultPanel, "ReplayBtn"));
        // The condition itself does the work: at each check it touches whatever reward is in
        // reach, since their number and order differ between battles. SureBtn must be both in
        // reach and enabled, because it can be seen earlier.
        Game.App.RunUntil(() =>
        {
            foreach (var button in new[] { "ConfirmBtn", "GetRewardBtn", "ClickBg" })
            {
                if (Hand.Sight.CanTouch(button)) Hand.Click(button);
            }

            return Hand.Sight.CanTouch("SureBtn") && IsEnabled(GameState.ArenaResultPanel, "SureBtn");
        }, seconds: 40);
        Hand.Click("SureBtn");
        Game.App.RunUntil(() => Panels.IsOpenPanel(GameState.ArenaPanel));
        // The way back can bring up dialogs like a first visit does, and these would cover
        // playBtn.
        CloseGreetings();
    }
}
