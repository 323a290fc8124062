using System.Globalization;
using System.Net;
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Kits;
using Brenvale.Game.Tests.Kits;
using Brenvale.Game.Tests.Player;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

public sealed class GachaDrawTests : GachaTest
{
    [Fact]
    public void TheFilmComesOnceAndThePosterOnceADay()
    {
        new GachaDebugOptions().ForgetGachaPoster();
        Assert.True(GachaPublicity.ShowIfDue());
        Assert.True(Ui.IsOpenPanel(GameState.CGVideoPanel));
        Game.App.RunUntil(() => Sees("StartBtn"), seconds: 30);
        Click("GachaPublicityPanel/CloseBtn");
        Assert.False(GachaPublicity.ShowIfDue());

        SkipTo(TimeManager.Now.AddDays(1));
        if (!Ui.IsOpenPanel(GameState.GachaPublicityPanel)) Assert.True(GachaPublicity.ShowIfDue());
        Settle();
        Click("StartBtn");
        Assert.True(Ui.IsOpenPanel(GameState.GachaMakeWishPanel));
    }

    [Fact]
    public void TheNextRoundFollowsWithinSeconds()
    {
        var round = Gacha.Round;
        Enter();
        ActivityDialogs.GoHome();

        TimeManager.Skip(Gacha.EndDate - TimeManager.Now);
        Game.App.Run(3);

        Assert.Equal((true, round + 1, Kit.None), (Gacha.IsActivated(), Gacha.Round, Gacha.WishedKit));
    }

    [Fact]
    public void AVisitTakesThePlaceOfTheDaysPoster()
    {
        new GachaDebugOptions().ForgetGachaPoster();
        Enter();

        Assert.True(GachaPublicity.Shown.IsSet);
    }

    [Fact]
    public void TheDetailsAreThoseOfTheKitInSight()
    {
        const float SecondsToTheSecond = 5;
        Enter();
        Settle(SecondsToTheSecond);
        Click("GachaPanel/KitDetailBtn");
        Assert.Equal((Kit)Gacha.DetailsKits[1], Player.CurrentKit);
    }

    [Fact]
    public void ABannerTellsWhatIsCertainAndWhatIsComplete()
    {
        Enter();
        var banner = Panel<GachaBodyInfoController>(GameState.GachaPanel);
        var prize = State.gachaLess.First(entry => entry.kitId == (int)banner.Kit);
        foreach (var (draws, text) in new[] { (1, Texts.Get(TextId.CertainNextDraw)), (2, Texts.Get(TextId.CertainWithin, 2)) })
        {
            banner.Show(new() { gachaLess = [prize with { less = draws }] });
            Assert.Equal(text, banner.Owner.GetBelow<GachaPoolSlot>()!.ItemDesc.Text);
        }

        banner.Show(new() { gachaLess = [prize with { kitId = Gacha.DetailsKits[1] }] });
        Assert.Equal(Texts.Get(TextId.GachaKitComplete), banner.IdleText.Text);
    }

    [Fact]
    public void FreeDrawsRunOutAndComeBackAtMidnight()
    {
        Enter();
        for (var draw = 0; draw < 2; draw++)
        {
            Assert.False(Panel<DrawButtons>(GameState.GachaPanel).CountTimeText.Owner.ActiveSelf);
            Click("HardcoreButton");
            CloseResults();
        }

        Assert.True(Sees("SceneOneBtn"));
        Assert.StartsWith(Texts.Get(TextId.FreeAgainIn) + "22:5", TextOf("CountTimeText"));

        SkipTo(TimeManager.Now.AddDays(1));
        Settle();
        Assert.Equal("2", TextOf("FreeCountText"));
    }

    [Fact]
    public void ADrawThatIsLeftAtMidnightDoesNotKeepTheScreenOnTheOldDay()
    {
        Enter();
        Click("HardcoreButton");
        CloseResults();
        Assert.Equal("1", TextOf("FreeCountText"));

        SkipTo(TimeManager.Now.AddDays(1));
        Settle();
        Assert.Equal("2", TextOf("FreeCountText"));
    }

    [Fact]
    public void TheRedDotComesBackWithTheFreeDraws()
    {
        Enter();
        for (var draw = 0; draw < 2; draw++)
        {
            Click("HardcoreButton");
            CloseResults();
        }

        Click("ShopBtn");
        Ui.HideAllUI();
        Assert.False(Gacha.IsShowRedPoint());

        SkipTo(TimeManager.Now.AddDays(1));
        Assert.True(Gacha.IsShowRedPoint());
    }

    [Fact]
    public void MissingTicketsAreBoughtWithTheLastDiamondsAndCardsTurnOneAtATime()
    {
        Own(Ticket, 7);
        Own(GoodsType.Diamond, 60);
        Enter();
        Click("SceneTenBtn", "CachaBuyCouponPanel/BuyBtn");
        Assert.Equal((10, 0), (Player.GetGoods(Ticket), Player.GetGoods(GoodsType.Diamond)));

        Settle(3);
        Click("CachaBuyCouponPanel/CloseBtn", "SceneTenBtn", "SkipOpeningBtn");
        var cards = Ui.GetObjByGameState(GameState.GachaTenPanel)!;
        Game.Hand.Click("Card1/BackImage");
        Settle(3);
        Assert.DoesNotContain(cards.GetAllBelow<PrizeCard>(), card => card.IsOpened);

        Game.Hand.Click("Card1/BackImage");
        Game.Hand.Click("Card2/BackImage");
        Assert.Single(cards.GetAllBelow<PrizeCard>(), card => card.IsOpened);
        Assert.False(Sees("BgButton"));

        var bars = CloseResults();
        Assert.NotEmpty(bars);
        Assert.Equal((0, bars.Count), (Player.GetGoods(Ticket), State.getNum));
    }

    [Fact]
    public void TheSurePrizeOfASingleDrawShowsItsBarAndIsKeptAfterARestart()
    {
        Own(Ticket, 8);
        Enter(wish: 1);
        List<string> bars = [];
        for (var draw = 0; draw < 10; draw++)
        {
            Click(draw < 2 ? "HardcoreButton" : "SceneOneBtn");
            bars = CloseResults();
        }

        var kit = (Kit)Gacha.KitIds[1];
        var won = PrizeBooking.UnlockedCount(kit);
        Assert.Equal([$"{won}/{Player.GetKitLevelList(kit).Count}"], bars);

        Click("DetailsBtn");
        Assert.StartsWith(LevelNames.Of(kit), Panel<DrawDetailsSection>(GameState.GachaDetailsPanel).TitleText.Text);
        Click("RulesTab");
        var odds = Ui.GetObjByGameState(GameState.GachaDetailsPanel)!.GetAllBelow<DrawOddsRow>();
        Assert.Equal(100, odds.Sum(row => double.Parse(row.PercentText.Text.TrimEnd('%'), CultureInfo.InvariantCulture)), 1);

        Game.Restart();
        Assert.Equal(won, PrizeBooking.UnlockedCount(kit));
    }

    [Fact]
    public void PrizesThatTheGamesEndHasHiddenAreShownOnceMore()
    {
        Own(Ticket, 10);
        Enter();
        Click("SceneTenBtn");
        Assert.True(Ui.IsOpenPanel(GameState.GachaTenPanel));

        Game.Restart();
        Assert.True(Gacha.ShowUnseenResults(() => { }));
        CloseResults();
        Assert.False(Gacha.ShowUnseenResults(() => { }));
    }

    [Theory]
    [InlineData(HttpStatusCode.BadGateway)]
    [InlineData(HttpStatusCode.OK)]
    public void ALostReplyAndADoubleTapTakeTheTicketsOnce(HttpStatusCode status)
    {
        Own(Ticket, 30);
        Enter();
        using var proxy = new LossyProxy(Game.App, NetMessagePaths.Of(NetMessageId.GACHA_HUNCH_ITEM), status: status);
        var ten = Game.Hand.Sight.Find("SceneTenBtn").Get<Button>()!;
        ten.Click();
        ten.Click();
        Settle();
        if (status == HttpStatusCode.OK) Game.App.ExpectError("cannot be read");
        Click(Yes);
        var bars = CloseResults();

        Assert.Equal((20, bars.Count), (Player.GetGoods(Ticket), State.getNum));
    }

    [Fact]
    public void PrizesOfALostReplyArriveAlthoughTheRetryIsDeclined()
    {
        Own(Ticket, 20);
        Enter();
        using var proxy = new LossyProxy(Game.App, NetMessagePaths.Of(NetMessageId.GACHA_HUNCH_ITEM), count: 2);

        // The sure prizes of the first two ten draws are a level and a piece.
        foreach (var left in new[] { 10, 0 })
        {
            Click("SceneTenBtn", "CancelBtnObj");
            Game.App.RunUntil(() => State.itemNum == left);
            Settle();
        }

        var levels = Gacha.KitIds.Sum(kit => PrizeBooking.UnlockedCount((Kit)kit));
        var pieces = Gacha.Chars.Select(id => CharacterDataManager.Instance.GetCharacterDataById(id)!)
            .Sum(character => character.GetHadPieceCount(CharacterForm.First) + character.GetHadPieceCount(CharacterForm.Second));
        Assert.True(levels > 0 && pieces > 0);
        Assert.Equal((0, State.getNum), (Player.GetGoods(Ticket), levels + pieces));
    }

    [Fact]
    public void BoughtTicketsArriveAtOnceAlthoughTheirReplyWasLost()
    {
        Own(GoodsType.Diamond, 200);
        Enter();
        new NetworkDebugOptions().LoseReplyTo = NetMessageId.GACHA_BUY_TICKET;
        Click("SceneTenBtn", "CachaBuyCouponPanel/BuyBtn", "CancelBtnObj");

        Assert.Equal((10, 0), (Player.GetGoods(Ticket), Player.GetGoods(GoodsType.Diamond)));
    }

    [Fact]
    public void ADoubleTapBuysTheMissingTicketsOnce()
    {
        Own(GoodsType.Diamond, 400);
        Enter();
        Click("SceneTenBtn");
        Game.Hand.Click("CachaBuyCouponPanel/BuyBtn");
        Game.Hand.Click("CachaBuyCouponPanel/BuyBtn");
        Settle();
        Assert.Equal((10, 200), (Player.GetGoods(Ticket), Player.GetGoods(GoodsType.Diamond)));
    }

    [Fact]
    public void ADialogOverThatOfAFailedDrawLeavesTheButtonsAlive()
    {
        Own(Ticket, 20);
        Enter();
        new NetworkDebugOptions().LoseReplyTo = NetMessageId.GACHA_HUNCH_ITEM;
        Click("SceneTenBtn");
        Ui.ShowDialog(new("News"));

        Click(Yes, "CancelBtnObj", "SceneTenBtn");
        CloseResults();
    }

    [Fact]
    public void TicketsThatTheServerDoesNotKnowAreCorrectedAndTheButtonsStayAlive()
    {
        Enter();
        Player.SetGoods(Ticket, 10);
        Click("SceneTenBtn");
        Assert.Contains(GoodItemsManager.Instance.TooFew(Ticket), DialogText);
        Assert.Equal(0, Player.GetGoods(Ticket));

        Click(Yes, "HardcoreButton");
        CloseResults();
    }

    [Fact]
    public void WhereFreeDrawsNeedAVideoAnAdTicketOrATicketCanReplaceIt()
    {
        KitSettings.Channel = "cnArm";
        Enter();
        Click("PriorityTicketBtn/Check");
        Assert.True(Sees("SceneOneBtn"));

        Click("PriorityTicketBtn/Check", "AdButton");
        Game.Hand.WatchVideo();
        Settle();
        CloseResults();
        Own(GoodsType.AdTicket, 1);
        Click("AdButton", "AdPropsBtn");
        CloseResults();

        Assert.Equal((0, 0), (State.freeTimes, Player.GetGoods(GoodsType.AdTicket)));
        Assert.False(Sees("PriorityTicketBtn/Check"));
    }

    [Fact]
    public void TheChoiceBetweenVideoAndTicketClosesWithTheGacha()
    {
        KitSettings.Channel = "cnArm";
        Enter();
        Click("AdButton");
        Assert.True(Ui.IsOpenPanel(GameState.AdPropsUsePanel));

        Ui.HideUI(GameState.GachaPanel);
        Settle();
        Assert.False(Ui.IsOpenPanel(GameState.AdPropsUsePanel));
    }

    [Fact]
    public void AFullCollectionPromptsForCharactersTurnsTicketsIntoCoinsAndOutlastsTheRound()
    {
        Own(Ticket, 700);
        Enter();
        while (!Gacha.IsFinished()) DrawUnseen();
        var (tickets, coins) = (Player.GetGoods(Ticket), Player.GetGoods(GoodsType.Coin));
        Click("GachaPanel/BackBtn");
        Assert.True(RepeatGuide.Crystal.IsDue);

        Ui.HideAllUI();
        Ui.ShowUI(GameState.GachaPanel);
        Settle();
        for (var form = 0; form < 4; form++) Click("CommonGetPlayerPanel/CloseBtn");
        Click("receiveBtn");
        Settle(3);
        Assert.Equal((0, coins + tickets * 1000), (Player.GetGoods(Ticket), Player.GetGoods(GoodsType.Coin)));
        Gacha.UnlockScreenClosed.Raise();
        Assert.False(Ui.IsOpenPanel(GameState.GachaEndExchangePanel));
        Click("GotoKitBtn");
        Assert.Equal((true, (Kit)Gacha.KitIds[0]), (Ui.IsOpenPanel(GameState.KitInfoPanel), Player.CurrentKit));
        Click("KitInfoPanel/closeBtn");

        RepeatGuide.Crystal.Finish();
        RepeatGuide.Piece.Finish();
        SkipTo(Gacha.EndDate.AddHours(1));
        Assert.Contains(Texts.Get(TextId.GachaNextRound), DialogText);

        Click(Yes, "WishBtn1", Yes);
        Click("GiftBtn");
        Assert.EndsWith(" 0", TextOf("hasHunchTime"));
        Assert.Equal(State.totalNum, State.getNum);
    }

    [Fact]
    public void TheCrystalGuideWaitsForACharacterToShowItOn()
    {
        RepeatGuide.Crystal.Arm();
        Assert.False(GachaGuides.IsDue);

        var options = new CharacterDebugOptions { CharacterId = Gacha.Chars[0] };
        options.GivePieces();
        Settle();
        options.Unlock();
        Settle();

        Assert.True(GachaGuides.IsDue);
    }

    [Fact]
    public void WithoutAServerTheScreenLeadsHome()
    {
        Game.App.Get<LocalServer>().Stop();
        Click("GachaEnter");
        Game.App.RunUntil(() => Sees("CancelBtnObj"));
        Click("CancelBtnObj");

        Assert.False(Ui.IsOpenPanel(GameState.GachaPanel));
        Assert.True(Ui.IsOpenPanel(GameState.MyWorld));
    }

    [Fact]
    public void AFlowerOfTheSecondTreeTurnsOnItsCard()
    {
        var item = new HunchItem
        {
            type = (int)GachaRewardType.HumanitiesFlower,
            typeId = (int)GoodsType.Flow_Cultural,
            typeValue = 5,
            oldIdAndNewId = (int)GoodsType.Flow_Cultural2,
            flowerSum = 3,
        };

        Gacha.ShowResults(PrizeBooking.Book(Gacha.Setup, [item], []));
        Settle();
        Click("SkipOpeningBtn");
        Settle(3);

        var card = Ui.GetObjByGameState(GameState.GachaTenPanel)!.FindDeep("Card1")!.Get<PrizeView>()!;
        Assert.Equal((GoodItemsManager.Instance.GetIconName(GoodsType.Flow_Cultural2), "×3"),
            (card.RewardNameText.Text, card.ItemNumText!.Text));
    }

    [Fact]
    public void OnceAllCardsAreTurnedNothingIsLeftToSkip()
    {
        Gacha.ShowResults([new(GoodsType.Tip, 1), new(GoodsType.Tip, 1)]);
        Settle();
        Click("SkipOpeningBtn");
        Settle(2);
        foreach (var card in new[] { "Card1", "Card2" })
        {
            Assert.True(Sees("SkipObj"));
            Click($"{card}/BackImage");
            Settle(2);
        }

        Assert.Equal((false, true), (Panel<DrawTenPanel>(GameState.GachaTenPanel).SkipObj.ActiveSelf, Sees("BgButton")));
    }

    [Fact]
    public void ACrystalInPlaceOfARepeatedModelHasNoTagsOfTheModel()
    {
        var item = new HunchItem
        {
            type = (int)GachaRewardType.Level1,
            typeId = Player.GetKitLevelList((Kit)Gacha.KitIds[0])[0],
            typeValue = 1,
            typeIdToId = (int)GoodsType.Crystal_SSR_RW,
        };
        Gacha.ShowResults(PrizeBooking.Book(Gacha.Setup, [item], []));
        Settle();
        var card = Panel<DrawSinglePanel>(GameState.GachaSinglePanel).LargeCard.Get<PrizeView>()!;
        Assert.Contains(card.Tags!.Children, tag => tag.ActiveSelf);
        Click("SkipOpeningBtn");
        Settle(3);

        Assert.Equal(GoodItemsManager.Instance.GetIconName(GoodsType.Crystal_SSR_RW), card.RewardNameText.Text);
        Assert.DoesNotContain(card.Tags!.Children, tag => tag.ActiveSelf);
    }

    /// <summary>The guide to surplus pieces comes with the first piece that the character has no use for.</summary>
    [Fact]
    public void APieceIsSurplusOnceTheFormHasAllOfThem()
    {
        var character = CharacterDataManager.Instance.GetCharacterDataById(Gacha.Chars[0])!;
        var piece = character.GetPieceGoodsType(CharacterForm.First);
        var item = new HunchItem { type = (int)GachaRewardType.Character1FirstPiece, typeId = (int)piece, typeValue = 1 };
        var needed = character.GetNeedPieceCount(CharacterForm.First);
        foreach (var (owned, isSurplus) in new[] { (needed - 1, false), (needed, true) })
        {
            Player.SetGoods(piece, owned);
            PrizeBooking.Book(Gacha.Setup, [item], []);
            Assert.Equal(isSurplus, RepeatGuide.Piece.IsDue);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void APieceThatOnlyComesWithTheLastCardIsReportedAsTheSurePrize(bool isLast)
    {
        var piece = CharacterDataManager.Instance.GetPieceGoodsTypeByCharacterId(Gacha.Chars[0], CharacterForm.First);
        var (sure, tip) = (new Prize(piece, 1), new Prize(GoodsType.Tip, 1));
        GachaReports.Drawn(new GachaConfigData(), isLast ? [tip, sure] : [sure, tip]);
        Assert.Equal(isLast, KitsTest.EventsOf(Game.App).Any(line => line.Contains("event_gacha_guaranteed")));
    }

    [Fact]
    public void TwoPiecesOfOneDrawShowConsecutiveCounts()
    {
        var piece = CharacterDataManager.Instance.GetPieceGoodsTypeByCharacterId(Gacha.Chars[0], CharacterForm.Second);
        var item = new HunchItem { type = (int)GachaRewardType.Character1SecondPiece, typeId = (int)piece, typeValue = 1, isNew = 1 };
        Player.SetGoods(piece, 3);
        Gacha.ShowResults(PrizeBooking.Book(Gacha.Setup, [item, item], [new() { itemId = (int)piece, itemNum = 5, replaced = 3 }]));

        Assert.Equal(["4/20", "5/20"], CloseResults());
    }
}
