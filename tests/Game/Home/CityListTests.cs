using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Home;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Tests.Home;

public sealed class CityListTests : HomeTest
{
    private static PuzzleName LockedLevel => (PuzzleName)Player.CityDataDic[City.Jeju].LevelIdList[0];

    [Fact]
    public void ALevelBuiltFromItsCardIsInColourAtTheSamePlaceAfterwards()
    {
        ShowCard(Unbuilt);
        Game.Hand.Wheel(Unbuilt.ToString(), -1);
        Settle();
        var offset = CityList.ScrollHorizontal.Offset;

        Game.Hand.Click(Unbuilt.ToString());
        var level = new LevelHand(Game.App);
        level.WaitForScreen();
        level.FinishLevel();
        Settle(2);
        PuzzleManager.Instance.ExitBattle();
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.MainUI));
        Settle();

        Assert.True(offset > 100);
        Assert.Equal(offset, CityList.ScrollHorizontal.Offset, 1f);
        Assert.Equal("ramenshop", Game.Hand.Sight.Find(Unbuilt.ToString()).Get<LevelCardView>()!.Titleimg.Sprite!.Name, ignoreCase: true);
    }

    [Fact]
    public void ACityThatWasPaidWithoutAReplyNeedsNoMorePhotos()
    {
        Own(GoodsType.Photo, 0);
        Assert.False(FirstWorldLocks.HasPhotosFor(City.Jeju));
        UserDataManager.Instance.SetInt(CityUnlockRequest.RequestedKey, (int)City.Jeju, KeyStore.Account);
        Assert.True(FirstWorldLocks.HasPhotosFor(City.Jeju));
    }

    [Fact]
    public void TheNextModelsAreThoseAfterTheLastOneAndThenWhatWasLeftOut()
    {
        var open = Player.CityDataDic[City.Kyoto].LevelIdList.Select(id => (PuzzleName)id)
            .Where(level => !Player.GetFinishStatus(level) && Player.GetIsUnlocked(level, true, false)).ToList();
        Assert.Equal([.. open.Skip(3), .. open.Take(2)], NextLevels.After(open[2]).Take(open.Count - 1));
    }

    [Fact]
    public void TheNextUnfinishedCardIsInSightAfterAFinish()
    {
        var levels = Player.CityDataDic[City.Kyoto].LevelIdList.ConvertAll(id => (PuzzleName)id);
        Game.Hand.Click(ShowCard(Unbuilt).Owner);
        new LevelHand(Game.App).WaitForScreen();

        foreach (var level in levels.Take(7)) Player.SetFinishStatus(level, true);
        PuzzleManager.Instance.ExitBattle();
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.MainUI));
        Settle();

        Assert.True(Game.Hand.Sight.CanTouch(levels[7].ToString()));
    }

    [Fact]
    public void PicturesAreReleasedWithTheirCards()
    {
        int OpenPictures() => Player.LevelDataDic.Keys.Count(level => AssetBundleManager.Instance.IsOpen(BundleNames.Gray(level)));
        OpenCityList();
        CityList.ShowCity(City.Jeju);
        Settle();
        var list = CityList.ScrollHorizontal;

        foreach (var end in new[] { list.MaxOffset, 0, list.MaxOffset })
        {
            list.ScrollTo(end, 1.5f);
            Settle(2);
            Assert.InRange(OpenPictures(), 0, 14);
        }

        Assert.NotEqual(0, OpenPictures());
        Click("backToWorldChoseGuideObj");
        Assert.Equal(0, OpenPictures());
    }

    [Fact]
    public void OnlyTheTwoCitiesOpenedLastStayFoldedOut()
    {
        UserDataManager.Instance.SetString("citySate_TheOrderList", "Brenvale3D|Nowhere||Kyoto|", KeyStore.Account);
        var memory = new CityListMemory();
        Assert.Equal([City.Brenvale3D, City.Kyoto], memory.ReadExpanded(Player.CityDataDic.Keys));

        memory.SetExpanded(City.Jeju, true);
        memory.SetExpanded(City.Jeju, true);

        Assert.Equal([City.Kyoto, City.Jeju], new CityListMemory().ReadExpanded(Player.CityDataDic.Keys));
    }

    [Fact]
    public void TheListOpensAtTheNextLevelWhoseHeaderFoldsItsCardsInAndOut()
    {
        OpenCityList();
        Assert.True(Game.Hand.Sight.CanTouch(Unbuilt.ToString()));

        Click("item_Kyoto/Header");
        Assert.False(Game.Hand.Sight.CanTouch(Unbuilt.ToString()));
        Click("item_Kyoto/Header");
        Assert.True(Game.Hand.Sight.CanTouch(Unbuilt.ToString()));
    }

    [Fact]
    public void TheListOpensWhereItWasLeftAboveItsEntrances()
    {
        new HomeDebugOptions().MeetNextCityConditions();
        Own(GoodsType.Photo, 45);
        OpenCityList();
        Assert.True(Game.Hand.Sight.CanTouch("NextCityEnter"));
        CityList.ScrollHorizontal.Offset -= 60;
        Settle();
        var offset = CityList.ScrollHorizontal.Offset;

        Click("backToWorldChoseGuideObj", "firstWorldBtn");
        Settle();

        Assert.InRange(offset, 100, CityList.ScrollHorizontal.MaxOffset - 100);
        Assert.Equal(offset, CityList.ScrollHorizontal.Offset, 1f);
    }

    [Fact]
    public void AWideWindowHasThreeCardsInARow()
    {
        OpenCityList();
        Game.App.Screen.Resize(1920, 1080);
        Settle();

        var heights = Player.CityDataDic[City.Kyoto].LevelIdList.Take(4)
            .Select(id => Game.Hand.Sight.Find($"{(PuzzleName)id}").Rect!.ScreenArea.Centre.Y).ToList();
        Assert.Equal([true, true, false], heights.Skip(1).Select(height => height == heights[0]));
    }

    [Fact]
    public void AHeaderAtTheLowerEdgeLeadsToItsCardsInsteadOfFoldingThem()
    {
        OpenCityList();
        CityList.ShowCity(City.Kyoto);
        Settle();
        CityList.ScrollHorizontal.Offset -= CityList.ScrollHorizontal.Viewport.Height - 180;
        Settle();

        Click("item_Kyoto/Header");

        Assert.True(Game.Hand.Sight.CanTouch(Unbuilt.ToString()));
    }

    [Fact]
    public void TheLevelsThatOpenTheNextCityAreMarked() =>
        Assert.Equal((true, false),
            (ShowCard(Unbuilt).CityCondition.ActiveSelf, ShowCard(PuzzleName.KyotoPagoda).CityCondition.ActiveSelf));

    [Fact]
    public void CitiesAreLockedBeforeTheListWasEverOpen() => Assert.Equal(City.Jeju, FirstWorldLocks.Next);

    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void ALockedCityTellsWhatIsMissingHoweverManyTicketsWereBought(int bought)
    {
        Player.CurrentBuyTickCount = bought;

        TapCard(LockedLevel);

        Assert.Contains("Kyoto first (0/", DialogText);
        Assert.False(IsInLevel);
    }

    [Fact]
    public void AnEntranceLeadsToTheNextCityWhileItCanBeOpened()
    {
        OpenCityList();
        Assert.False(Game.Hand.Sight.CanTouch("NextCityEnter"));
        new HomeDebugOptions().MeetNextCityConditions();
        Own(GoodsType.Photo, 45);

        Click("NextCityEnter", LockedLevel.ToString(), "unlockBtn", "YesButton");
        Settle(4);

        Assert.False(FirstWorldLocks.IsLocked(City.Jeju));
        Assert.False(Game.Hand.Sight.CanTouch("NextCityEnter"));
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void TheEntranceHasADotWhileThePlayerHasATicket(int tickets, bool hasDot)
    {
        OpenCityList();
        new HomeDebugOptions().MeetNextCityConditions();
        Player.CurrentTheTicketCount = tickets;
        Player.LevelLocksChanged.Raise();
        Assert.Equal(hasDot, Panel<NextCityEntrance>(GameState.MainUI).RedPointObj.ActiveSelf);
    }

    [Fact]
    public void TheNextCityAsksForPhotosBeforeItSaysHowToTravel()
    {
        OpenCityList();
        new HomeDebugOptions().MeetNextCityConditions();
        Own(GoodsType.Photo, 5);
        Click("NextCityEnter");
        var city = Game.App.World.FindComponents<CityItem>().First(city => city.CityID == City.Jeju);
        Assert.Equal(Texts.Labelled(TextId.Photos, "5/20"), city.HintText.Text);
        Own(GoodsType.Photo, 20);
        Assert.Equal(Texts.Get(TextId.CityTapLevelToTravel), city.HintText.Text);
    }

    [Fact]
    public void MyWorldLeadsToTheNextCityWhenNoModelIsLeft()
    {
        OpenCityList();
        CityList.ShowCity(City.Brenvale3D);
        Settle();
        foreach (var level in NextLevels.After(PuzzleName.None).ToList()) Player.SetFinishStatus(level, true);

        Click("backToWorldChoseGuideObj", "MyWorldBtn", "NextModel");
        Settle(1);

        Assert.True(Game.Hand.Sight.CanTouch(LockedLevel.ToString()));
    }

    [Fact]
    public void TheNextCityIsPaidOnceAndStaysOpen()
    {
        FinishConditions();
        Own(GoodsType.Photo, 45);
        var tickets = Player.CurrentTheTicketCount;
        TapCard(LockedLevel);

        var unlock = Game.Hand.Sight.Find("unlockBtn").Get<Button>()!;
        unlock.Click();
        unlock.Click();
        Settle();
        Click("YesButton");
        Settle(4);
        Assert.False(ShowCard(LockedLevel).TheLockImage.ActiveSelf);
        Game.Restart();

        Assert.False(FirstWorldLocks.IsLocked(City.Jeju));
        Assert.Equal((25, tickets - 1), (Player.GetGoods(GoodsType.Photo), Player.CurrentTheTicketCount));
    }

    [Fact]
    public void ACityIsOpenWhenTheGameEndsDuringItsCelebration()
    {
        FinishConditions();
        Own(GoodsType.Photo, 20);
        TapCard(LockedLevel);
        Click("unlockBtn");

        Game.Restart();

        Assert.Equal((false, 0), (FirstWorldLocks.IsLocked(City.Jeju), Player.GetGoods(GoodsType.Photo)));
    }

    [Fact]
    public void ACityWhoseReplyNeverCameOpensOnceAtTheNextStart()
    {
        FinishConditions();
        Own(GoodsType.Photo, 20);
        var expected = (City.London, 0, Player.CurrentTheTicketCount - 1);
        TapCard(LockedLevel);
        NetWorkManager.Instance.LostReplyId = -1;
        Click("unlockBtn");
        Assert.Equal(City.Jeju, FirstWorldLocks.Next);

        for (var start = 0; start < 2; start++)
        {
            Game.Restart();
            Assert.Equal(expected, (FirstWorldLocks.Next, Player.GetGoods(GoodsType.Photo), Player.CurrentTheTicketCount));
        }
    }

    [Theory]
    [InlineData(1, 19, "photoContentObj/GetMoreBtn", GameState.HowToGetPhotoDialog)]
    [InlineData(0, 20, "ticketCost/GetMoreBtn", GameState.TicketsRunOuDialog)]
    public void WhatIsMissingForACityLeadsToItsSource(int tickets, int photos, string button, GameState source)
    {
        FinishConditions();
        Own(GoodsType.Photo, photos);
        Player.CurrentTheTicketCount = tickets;
        TapCard(LockedLevel);
        Assert.False(Panel<CityUnlockConfirmDialog>(GameState.CityUnlockConfirmDialog).UnlockBtn.Interactable);

        Click(button);

        Assert.Equal(source, Ui.GetCurrentState());
    }

    [Fact]
    public void ACityCanBeOpenedWithATicketBoughtOverItsDialog()
    {
        FinishConditions();
        Own(GoodsType.Photo, 20);
        Own(GoodsType.Diamond, 50);
        Player.CurrentTheTicketCount = 0;
        TapCard(LockedLevel);

        Click("ticketCost/GetMoreBtn", "YesBtn", "YesBtnObj");

        Assert.True(Panel<CityUnlockConfirmDialog>(GameState.CityUnlockConfirmDialog).UnlockBtn.Interactable);
    }

    [Fact]
    public void BuyingATicketClosesTheDialogAndRaisesTheCounter()
    {
        Own(GoodsType.Diamond, 50);
        Player.CurrentTheTicketCount = 0;
        OpenCityList();
        Game.Open(GameState.TicketsRunOuDialog);
        Settle();

        Click("YesBtn", "YesBtnObj");

        Assert.Equal("1/2", CityList.Get<CityCounters>()!.TheTicketNum.Text);
        Assert.Equal(30, Player.GetGoods(GoodsType.Diamond));
    }

    [Fact]
    public void ThePlayerIsToldWhenAllTicketsOfTheDayAreBought()
    {
        Player.CurrentBuyTickCount = Player.MaxCanBuyTheTicketCount;
        Game.Open(GameState.TicketsRunOuDialog);
        Click("YesBtn");
        Assert.Contains(Texts.Get(TextId.TicketsSoldOut), DialogText);
    }

    /// <param name="diamonds">Enough for a ticket, or too few.</param>
    /// <param name="answers">No to the ticket, or to the way to more diamonds.</param>
    [Theory]
    [InlineData(50, new[] { "CancelBtnObj" })]
    [InlineData(5, new[] { "YesBtnObj", "CancelBtnObj" })]
    public void WhoBuysNoTicketIsOfferedAGiftWithSome(int diamonds, string[] answers)
    {
        Own(GoodsType.Diamond, diamonds);
        PlayerKeys.Tickets.Value = 0;
        OpenCityList();
        Player.BuyTicketWindow();
        Settle();
        Click(answers);
        Assert.Equal(GameState.SaleGiftDialog, Ui.GetCurrentStateWithoutNotices());
    }

    private static void FinishConditions() => new HomeDebugOptions().MeetNextCityConditions();
}
