/*
 * Follows the player to the first locked city: the hints on its card and entrance, the conditions,
 * the photos and tickets it costs, and the moment it opens. Jeju is that city in the starting
 * state, and Kyoto holds the levels that must be finished first. Most tests meet the conditions
 * with the debug options, set photos and tickets, and then tap the locked card or the entrance.
 * Several restart the game to check that a city is paid for once and stays open.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;

namespace Brenvale.Game.Tests.Home;

/// <summary>The way to the first city that is still locked.</summary>
public sealed class NextCityTests : HomeTest
{
    /// <summary>
    /// Read from the city data at each use, so it follows the data of the game that is running at
    /// that moment.
    /// </summary>
    private static PuzzleName LockedLevel => (PuzzleName)Player.CityDataDic[City.Jeju].LevelIdList[0];

    /// <summary>
    /// The city list is deliberately not opened first: the locks must be known without it.
    /// </summary>
    [Fact]
    public void CitiesAreLockedBeforeTheListWasEverOpen() => Assert.Equal(City.Jeju, FirstWorldLocks.Next);

    [Fact]
    public void TheLevelsThatOpenTheNextCityAreMarked() =>
        Assert.Equal((true, false),
            (ShowCard(Unbuilt).CityCondition.ActiveSelf, ShowCard(PuzzleName.KyotoPagoda).CityCondition.ActiveSelf));

    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void ALockedCityTellsWhatIsMissingHoweverManyTicketsWereBought(int bought)
    {
        // Bought tickets are no substitute for the levels: the dialog still counts 0 finished ones
        // in Kyoto.
        Player.CurrentBuyTickCount = bought;

        TapCard(LockedLevel);

        Assert.Contains("Kyoto first (0/", DialogText);
        Assert.False(IsInLevel);
    }

    /// <param name="sold">The tickets that are still for sale today.</param>
    [Theory]
    [InlineData(1, true)]
    [InlineData(0, false)]
    public void ALaterCityNamesTheOneBeforeOrLeadsToTheNextOne(int sold, bool isNamed)
    {
        OpenCityList();
        new HomeDebugOptions().MeetNextCityConditions();
        // Leaves exactly as many tickets for sale as the case says: with 1 the player is told to
        // open Jeju first, with 0 the dialog for opening Jeju appears instead.
        Player.CurrentBuyTickCount = Player.MaxCanBuyTheTicketCount - sold;
        // Skips to Jeju and takes the city right after it, so this relies on the order in which
        // the dictionary lists the cities.
        var later = Player.CityDataDic.Keys.SkipWhile(city => city != City.Jeju).ElementAt(1);
        CityUnlockGuard.Offer(later);
        Settle();
        Assert.Equal((isNamed, !isNamed), (Ui.IsOpenPanel(GameState.CommonDialog), Ui.IsOpenPanel(GameState.CityUnlockConfirmDialog)));
        if (isNamed) Assert.Contains(CityLook.NameOf(City.Jeju), DialogText, StringComparison.Ordinal);
    }

    [Fact]
    public void TheNextCityNamesTheFirstModelThatIsStillMissing()
    {
        OpenCityList();
        // Each round finishes the level that was just named, so the next round must find the
        // following one in the hint.
        foreach (PuzzleName missing in Player.CityDataDic[City.Kyoto].UnlockTheConditionsList!.Take(2))
        {
            Assert.Contains(LevelNames.Of(missing), Hint(), StringComparison.Ordinal);
            Player.SetFinishStatus(missing, true);
        }

        string Hint()
        {
            // The finish state was set directly, so the change is announced and the city shown
            // again before its hint is read.
            Player.LevelLocksChanged.Raise();
            CityList.ShowCity(City.Jeju);
            Settle();
            return Game.App.World.FindComponents<CityItem>().First(city => city.CityID == City.Jeju).HintText.Text;
        }
    }

    [Fact]
    public void AnEntranceLeadsToTheNextCityWhileItCanBeOpened()
    {
        OpenCityList();
        Assert.False(Game.Hand.Sight.CanTouch("NextCityEnter"));
        new HomeDebugOptions().MeetNextCityConditions();
        // More than the 20 photos the city costs, so that only the conditions decide whether the
        // entrance appears.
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
        // The ticket count is set directly, so the entrance is told to look again before its dot
        // is read.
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
        // With 5 of the 20 photos the hint counts them; once there are 20 it tells how to travel
        // instead.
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
        // The list is completed before the loop starts, because finishing levels could change the
        // sequence while it is still being walked.
        foreach (var level in NextLevels.After(PuzzleName.None).ToList()) Player.SetFinishStatus(level, true);

        Click("backToWorldChoseGuideObj", "MyWorldBtn", "NextModel");
        Settle(1);

        Assert.True(Game.Hand.Sight.CanTouch(LockedLevel.ToString()));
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
    public void TheNextCityIsPaidOnceAndStaysOpen()
    {
        FinishConditions();
        Own(GoodsType.Photo, 45);
        var tickets = Player.CurrentTheTicketCount;
        TapCard(LockedLevel);

        var unlock = Game.Hand.Sight.Find("unlockBtn").Get<Button>()!;
        // The second click must not pay again: a double payment would leave 5 of the 45 photos
        // instead of 25.
        unlock.Click();
        unlock.Click();
        Settle();
        Click("YesButton");
        Settle(4);
        // The card must lose its lock at once, before the restart below checks what was saved.
        Assert.False(ShowCard(LockedLevel).TheLockImage.ActiveSelf);
        Game.Restart();

        Assert.False(FirstWorldLocks.IsLocked(City.Jeju));
        Assert.Equal((25, tickets - 1), (Player.GetGoods(GoodsType.Photo), Player.CurrentTheTicketCount));
    }

    [Fact]
    public void ACityThatWasPaidWithoutAReplyNeedsNoMorePhotos()
    {
        Own(GoodsType.Photo, 0);
        Assert.False(FirstWorldLocks.HasPhotosFor(City.Jeju));
        // A noted request for this city counts as paid, so zero photos are enough and the player
        // is not asked for them twice.
        UserDataManager.Instance.SetInt(CityUnlockRequest.RequestedKey, (int)City.Jeju, KeyStore.Account);
        Assert.True(FirstWorldLocks.HasPhotosFor(City.Jeju));
    }

    [Fact]
    public void ACityIsOpenWhenTheGameEndsDuringItsCelebration()
    {
        FinishConditions();
        Own(GoodsType.Photo, 20);
        TapCard(LockedLevel);
        Click("unlockBtn");

        // The restart comes before YesButton is clicked, so the city must already be open and its
        // 20 photos spent by then.
        Game.Restart();

        Assert.Equal((false, 0), (FirstWorldLocks.IsLocked(City.Jeju), Player.GetGoods(GoodsType.Photo)));
    }

    [Fact]
    public void ACityWhoseReplyNeverCameOpensOnceAtTheNextStart()
    {
        FinishConditions();
        Own(GoodsType.Photo, 20);
        // Worked out before the payment, because the ticket count changes afterwards: London
        // becomes the next city, the 20 photos are gone and one ticket is used.
        var expected = (City.London, 0, Player.CurrentTheTicketCount - 1);
        TapCard(LockedLevel);
        NetWorkManager.Instance.LostReplyId = -1;
        Click("unlockBtn");
        // Without the reply the city still counts as locked in this session.
        Assert.Equal(City.Jeju, FirstWorldLocks.Next);

        // The first start must complete the opening; the second shows that it is not carried out
        // or charged again.
        for (var start = 0; start < 2; start++)
        {
            Game.Restart();
            Assert.Equal(expected, (FirstWorldLocks.Next, Player.GetGoods(GoodsType.Photo), Player.CurrentTheTicketCount));
        }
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

        // The dialog was opened without a ticket and is not opened again, so it has to notice the
        // purchase by itself.
        Assert.True(Panel<CityUnlockConfirmDialog>(GameState.CityUnlockConfirmDialog).UnlockBtn.Interactable);
    }

    private static void FinishConditions() => new HomeDebugOptions().MeetNextCityConditions();
}
