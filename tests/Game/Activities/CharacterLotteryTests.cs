/*
 * Plays the character lottery through its screens: a test hands out goods, clicks buttons by name
 * and compares the open cards, the player's goods and the dialogs. The constructor starts a round
 * before each test. Deal gives diamonds, opens the lottery, picks the character and shuffles, so
 * the tests that tap cards begin with it. CloseBars then waits out a draw and dismisses its
 * progress screens, which would otherwise still be open at the next click. One theory needs no
 * screen and checks directly how LotteryPositions lays out stored cards.
 */
using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.Lottery;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Game.Tests.Records;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

public sealed class CharacterLotteryTests : ActivityTest
{
    /// <summary>
    /// The two kinds of pieces among the cards. A whole board holds three of each, which the tests
    /// below count on.
    /// </summary>
    private const GoodsType FirstPieces = (GoodsType)306, SecondPieces = (GoodsType)307;
    private const GameState Progress = GameState.CharacterLotteryRewardPlayerPanel;
    private const string Yes = "CommonTwoConfirmDialog/YesBtn";

    public CharacterLotteryTests() => StartRound(ActivityOpenStateType.CharLottery);

    /// <summary>
    /// Asked of the manager at each use, so that a test sees the present state after a draw or a
    /// restart. It needs the round that the constructor starts.
    /// </summary>
    private static CharLotteryConfigData Data => CharacterLotteryManager.Instance.Data!;

    private static CharacterLotteryTenPanel Board => Panel<CharacterLotteryTenPanel>(GameState.OverallActivtyBar);

    private static List<CharacterLotteryRewardItem> Cards => [.. Board.Owner.GetAllBelow<CharacterLotteryRewardItem>()];

    /// <summary>
    /// A card counts as open when the owner of its BgImage is active. Positions count from zero
    /// while the buttons count from one, so a tap on Slot5 shows up here as position 4.
    /// </summary>
    private static List<(int Position, int Id)> OpenCards =>
        [.. Cards.Index().Where(each => each.Item.BgImage.Owner.IsActive).Select(each => (each.Index, each.Item.Card.id))];

    [Fact]
    public void AFreeAndAPaidCardStayWhereTheyWereTappedAndTheRestComesAtOnce()
    {
        // The free card costs nothing and the paid one 20 diamonds, which leaves 378 of 398.
        // Turning the other seven then takes exactly these 378, so the balance ends at 0.
        Deal(diamonds: 398);
        Click("AdButton");
        AssertNoFreeCard(TextId.LotteryGuidePick);
        Click("Slot5/Card/Body/BackImage");
        CloseBars();
        AssertNoFreeCard(TextId.LotteryFreeCardUsed);
        Click("Slot9/Card/Body/BackImage", Yes);
        CloseBars();
        var turned = OpenCards;
        Assert.Equal([4, 8], turned.Select(card => card.Position));

        // After the shuffle they lie straight again.
        Assert.All(Cards, card => Assert.Equal(0, card.Owner.LocalAngles.Z + card.Body.LocalAngles.Z, 0.1f));
        // Only the second card was paid for: 398 - 20 = 378.
        Assert.Equal(378, Player.GetGoods(GoodsType.Diamond));

        // Open is called instead of Deal after the restart, because a new shuffle would hide
        // whether the two open cards kept their places. The count of finished levels is set again
        // so that the lottery is unlocked.
        Game.Restart();
        Player.FirstWorldLevelCompleteCount = GuideHelper.Instance.GetUnlockNeedNum(FunctionIdType.CharacterLottery);
        Settle();
        Ui.HideAllUI();
        Open();
        Assert.Equal(turned, OpenCards);

        // Only face-down cards can still be drawn.
        Click("DetailsButtonObj", "RulesTab");
        var odds = Ui.GetObjByGameState(GameState.CharacterLotteryDetailsPanel)!.GetAllBelow<DrawOddsRow>();
        // Nine cards less the two open ones leave seven rows.
        Assert.Equal(7, odds.Count);
        // The sum may miss 100 by up to 1, since each row shows a percentage as text that can be
        // rounded.
        Assert.Equal(100, odds.Sum(row => double.Parse(row.PercentText.Text.TrimEnd('%'), CultureInfo.InvariantCulture)), 1.0);

        Click("CharacterLotteryDetailsPanel/CloseBtn", "AllOpenBtnObj", Yes);
        CloseBars();
        Assert.Equal(9, OpenCards.Count);
        // Pairs of position and id are compared, so a card that moved while the rest were turned
        // would fail here even if it stayed open.
        Assert.Subset(OpenCards.ToHashSet(), turned.ToHashSet());
        Assert.Equal((0, 3, 3), (Player.GetGoods(GoodsType.Diamond), Player.GetGoods(FirstPieces), Player.GetGoods(SecondPieces)));

        Click("DetailsButtonObj", "RulesTab");
        Assert.Equal(
            Texts.Get(TextId.LotteryAllTurned), Panel<CharacterLotteryDetailsPanel>(GameState.CharacterLotteryDetailsPanel).SureText.Text);

        // After a reset the character is picked again, and the board then waits for its shuffle.
        Click("CharacterLotteryDetailsPanel/CloseBtn", "ResetBtnObj", "SelectCharBtn");
        Assert.True(Board.ShuffleBtnObj.Owner.IsActive);
    }

    [Fact]
    public void TheBarsOfOneDrawCountOnAndEnoughPiecesPromptTheUnlock()
    {
        // With 7 pieces owned, the 3 on the board make exactly the 10 that the character needs.
        Own(FirstPieces, 7);
        Deal(diamonds: 405);
        Click("AllOpenBtnObj", Yes);

        var bars = CloseBars().FindAll(bar => bar.EndsWith("/10", StringComparison.Ordinal));

        // The 3 pieces lie on two cards, as 1 and 2, in either order. The bars therefore read 8/10
        // and 10/10, or 9/10 and 10/10: the second goes on from the first instead of starting at 7
        // again.
        Assert.Matches("^[89]/10 10/10$", string.Join(' ', bars));
        Assert.True(Ui.IsOpenPanel(GameState.FortuneGetPlayerPanel));

        Click("ImmediatelyToBtn");
        Assert.False(Ui.IsOpenPanel(GameState.AchievementCharactorPopPanel));
        // The unlock has used up all 10 pieces.
        Assert.Equal(0, Player.GetGoods(FirstPieces));
    }

    [Fact]
    public void TooFewDiamondsLeadToTheOfferAndLeaveTheBoardPlayable()
    {
        Deal(diamonds: 10);
        Click("AllOpenBtnObj", Yes);
        Assert.True(Ui.IsOpenPanel(GameState.BuyDiamondDialog));

        // The free card needs no video here, so the first tap takes it.
        Click("BuyDiamondDialog/CloseBtn", "Slot1/Card/Body/BackImage");
        CloseBars();
        // One card is open and the 10 diamonds are untouched, so the refused purchase took neither
        // the diamonds nor the free card.
        Assert.Equal((1, 10), (OpenCards.Count, Player.GetGoods(GoodsType.Diamond)));
    }

    [Fact]
    public void AnAdTicketIsTakenWithTheCardThatItMadeFree()
    {
        KitSettings.Channel = "cnArm";
        Own(GoodsType.AdTicket, 2);
        Deal(diamonds: 10);

        Click("AdButton", "AdPropsBtn", "Slot2/Card/Body/BackImage");
        CloseBars();

        // One of two tickets is gone, the diamonds are untouched and the free draw is used up.
        Assert.Equal((1, 10, 0), (Player.GetGoods(GoodsType.AdTicket), Player.GetGoods(GoodsType.Diamond), Data.freeTimes));
    }

    [Fact]
    public void WhereTheAdTicketIsGoneTheFreeCardCanBeEarnedAgain()
    {
        KitSettings.Channel = "cnArm";
        Own(GoodsType.AdTicket, 1);
        Deal(diamonds: 10);
        Click("AdButton", "AdPropsBtn");
        // The goods are replaced after the ticket has been chosen but before the card is tapped,
        // because the ticket is taken only with the card. The dialog that follows must leave the
        // way open to earn the free card once more.
        using var spent = new SpentGoods(Game.App, [GoodsType.AdTicket]);
        Click("Slot2/Card/Body/BackImage");
        Click("CommonDialog/YesBtnObj", "AdButton");
        Assert.True(Ui.IsOpenPanel(GameState.AdPropsUsePanel));
    }

    [Fact]
    public void AVideoMakesOneCardFreeEvenWhenItsReplyIsLost()
    {
        KitSettings.Channel = "cnArm";
        Deal(diamonds: 10);
        Click("AdButton");
        Game.Hand.WatchVideo();
        Settle();

        // Set only after the video, so that it is the reply to the draw that gets lost.
        new NetworkDebugOptions().LoseReplyTo = NetMessageId.CHAR_LOTTERY_HUNCH_ITEM;
        Click("Slot2/Card/Body/BackImage", "CancelBtnObj");
        // Waits for the state instead of a fixed time, as the draw is settled some time after the
        // dialog is cancelled.
        Game.App.RunUntil(() => Data.freeTimes == 0);

        Assert.Equal((1, 10, false), (OpenCards.Count, Player.GetGoods(GoodsType.Diamond), LotteryKeys.HadWatchAd.Value));
        AssertNoFreeCard(TextId.LotteryVideoUsed);
    }

    [Fact]
    public void TheRedDotGoesWithAVisitAndComesBackWithTheFreeCard()
    {
        Unlock(FunctionIdType.CharacterLottery);
        Assert.True(CharacterLotteryManager.Instance.IsShowRedPoint());
        Open();
        Assert.False(CharacterLotteryManager.Instance.IsShowRedPoint());

        Ui.HideAllUI();
        // The visit has cleared the dot for the day, so the clock has to pass to the next one
        // before it can return.
        SkipTo(TimeManager.Now.AddDays(1));
        Assert.True(CharacterLotteryManager.Instance.IsShowRedPoint());
    }

    [Fact]
    public void ThreeWishesGreyTheButtonOfThatCharacterOnly()
    {
        Open();
        // Each round picks the character, shuffles and ends the board without a draw. Three of
        // them use up the wishes of this character, while the one at index 1 can still be picked.
        for (var wish = 0; wish < 3; wish++)
        {
            Click("SelectCharBtn", "ShuffleBtnObj");
            Settle(4);
            Click("EndBtnObj", "YesBtnObj");
        }

        var panel = Panel<CharacterLotteryPanel>(GameState.OverallActivtyBar);
        Assert.False(panel.SelectCharBtn.Interactable);
        Game.Hand.Click(panel.Roles[1].Owner);
        Assert.True(panel.SelectCharBtn.Interactable);
    }

    [Fact]
    public void TheFirstVisitIsGuidedToAShuffledBoard()
    {
        GuideHelper.Instance.ForceFinishModule(GuideIdType.CharacterLottery, false);
        Open();

        for (var part = 0; part < 3; part++)
        {
            // The guide has three parts, and the pause after each lets the screen reach the state
            // in which the next can be followed.
            new LevelHand(Game.App).FollowTutorial();
            Settle(4);
        }

        Assert.True(GuideHelper.Instance.IsGuideFinished(GuideIdType.CharacterLottery));
        Assert.Equal((5, 0), (Data.wishCharId, OpenCards.Count));
        Assert.True(Data.IsNextCardFree);
    }

    /// <summary>
    /// Cards 1 and 2 are turned and have stored positions, counted from zero; 3 and 4 fill what is
    /// left in order. With 2 and 2, card 1 gets position 2, card 2 finds it taken and moves to 0,
    /// and the result is 2 3 1 4. With 7 and -1 both lie outside the four places, so both take the
    /// first free ones.
    /// </summary>
    [Theory]
    [InlineData(2, 2, "2 3 1 4")]
    [InlineData(3, 0, "2 3 4 1")]
    [InlineData(7, -1, "1 2 3 4")]
    public void StoredPositionsThatAreTakenOrOutsideGiveWayToFreeOnes(int first, int second, string ids)
    {
        var data = new CharLotteryConfigData { luckPoolItems = [.. Enumerable.Range(1, 4).Select(id => Card(id, id <= 2))] };
        var stored = new Dictionary<int, int> { [1] = first, [2] = second };

        var cards = LotteryPositions.Arrange(data, LotteryPositions.OfTurned(data, stored));

        Assert.Equal(ids, string.Join(' ', cards.Select(card => card.id)));

        static CharLotteryItemData Card(int id, bool isTurned) => new(id, isTurned ? 1 : 0, (int)GoodsType.Coin, 1, 10);
    }

    [Fact]
    public void ThePosterComesOnceADayAndLeadsToTheLottery()
    {
        const GameState Poster = GameState.CharacterLotteryPublicPanel;
        // An end that lies a day back makes the poster due again.
        new DailyFlag(LotteryKeys.Announced).SetUntil(TimeManager.Now.AddDays(-1));
        HomeVisit.Begin();
        Click("mainPageBtn", "MyWorldBtn");
        Assert.True(Ui.IsOpenPanel(Poster));

        Click("StartBtn");
        Settle();
        Assert.True(Game.Hand.Sight.CanTouch("SelectCharBtn"));
        Click("Close");
        Assert.Equal((true, false), (Ui.IsOpenPanel(GameState.MyWorld), Ui.IsOpenPanel(Poster)));
    }

    /// <summary>
    /// The second pause lets whatever the first one has opened or started come to rest before a
    /// test clicks.
    /// </summary>
    private void Open()
    {
        Hub.OpenOverallActivityUI(OverallActivityType.CharacterLottery);
        Settle();
        Settle();
    }

    private void Deal(int diamonds)
    {
        Own(GoodsType.Diamond, diamonds);
        Open();
        Click("SelectCharBtn", "ShuffleBtnObj");
        Settle(4);
    }

    /// <summary>
    /// Clicks the button for a free card and expects a refusal with the given text. The dialog is
    /// closed again, so that the caller can go on with the board.
    /// </summary>
    private void AssertNoFreeCard(int reason)
    {
        Click("AdButton");
        Assert.Contains(Texts.Get(reason), DialogText, StringComparison.Ordinal);
        Click("YesBtnObj");
    }

    /// <summary>Waits for the end of a draw, and answers what its progress screens said.</summary>
    private List<string> CloseBars()
    {
        List<string> bars = [];
        // The first wait covers the turning of the cards; the shorter one after each click gives
        // the next progress screen time to open. The loop ends when none follows, and a draw
        // without pieces gives an empty list.
        for (Settle(5); Ui.IsOpenPanel(Progress); Settle(2))
        {
            bars.Add(Panel<CollectionProgressPanel>(Progress).SliderText.Text);
            Click("m_cancelBt");
        }
        return bars;
    }
}
