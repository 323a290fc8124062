/*
 * Tests what a climb tower gives and sells besides its levels: tickets that win a stair, keys for
 * diamonds, packs of props, the VIP gift and the whole kit. A test opens the tower, brings keys,
 * tickets or diamonds to a chosen amount and then reads the buttons or the flights of pictures.
 * Some changes are made on the tower directly, past the screen, so the board has to be refreshed
 * or given time before it is read. BuyKeyAndGiveUp spends a bought key, so that the next purchase
 * can follow.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Records;

namespace Brenvale.Game.Tests.Activities;

/// <summary>Keys, tickets, props and the kit that the climb towers give and sell.</summary>
public sealed class ClimbTowerOfferTests : ClimbTowerScreenTest
{
    [Fact]
    public void ATicketWinsTheStairAndTheBoardMovesOnByItself()
    {
        var tower = Open(isWorldTour: false);
        var (keys, tickets) = (tower.GetHadKeyCount(), tower.GetCardVolumeTicket());
        Click("Tickets", "YesBtnObj");
        Click("Card1");
        Settle(4);
        // The tower has moved to the stair at index 1 without a click on Start. That cost one
        // ticket and no key.
        Assert.Equal((1, keys, tickets - 1),
            (tower.GetCurrentBattleStairIndex(), tower.GetHadKeyCount(), tower.GetCardVolumeTicket()));
    }

    [Fact]
    public void TheTicketsDotGoesWithTheFirstLookAtTheirOfferUntilTheNextDay()
    {
        var tower = Open(isWorldTour: false);
        var dot = Game.App.World.FindComponent<StairTickets>()!.Dot;
        SpendKeys();
        // The keys are gone but tickets are left, so there is no reason to point at their offer
        // yet. The dot comes when the tickets reach 0 as well.
        Assert.Equal((false, false), (dot.ActiveSelf, tower.IsShowCardVolumeBtnRedPoint()));
        tower.ChangeCardVolumeTicket(-tower.GetCardVolumeTicket());
        Assert.True(dot.ActiveSelf);

        Click("Tickets");
        Assert.Equal((true, false), (UIManager.Instance.IsOpenPanel(GameState.ClimbTowerDiversifiedCardVolumePanel), dot.ActiveSelf));

        // The new day counts for the tower once FreshTicketByDate has run. The keys are spent
        // again afterwards, as the day may have brought new ones.
        TimeManager.Skip(TimeSpan.FromDays(1));
        tower.FreshTicketByDate();
        SpendKeys();
        Assert.True(dot.ActiveSelf);

        void SpendKeys()
        {
            tower.ChangeUpStairKeyCount(-tower.GetHadKeyCount());
            Settle();
        }
    }

    [Fact]
    public void PropsThatHaveArrivedDoNotFlyAgainWithTheNextKeys()
    {
        var tower = Open(isWorldTour: false);
        var flights = new FlightView(Game.App);
        Player.AddGoods(GoodsType.Delay, 5);
        Settle();
        // The event lets the bought props fly. They must count as shown from then on, or the key
        // below would bring a second flight with it.
        PayMgr.Instance.PropsBought.Raise();
        Assert.NotEmpty(TakeFlown());
        tower.ChangeUpStairKeyCount(1, isShowAnimation: true);
        Assert.Single(TakeFlown());

        // Waits for the flights to begin and takes those seen since the last call, so each
        // assertion looks at its own step.
        List<string> TakeFlown()
        {
            Settle(3);
            return flights.Update();
        }
    }

    /// <param name="change">How many tickets there are more.</param>
    /// <param name="flies">Whether the player is to see them arrive.</param>
    /// <param name="pictures">How many pictures fly to the button.</param>
    [Theory]
    [InlineData(1, true, 1)]
    [InlineData(2, true, 9)]
    [InlineData(2, false, 0)]
    [InlineData(0, true, 0)]
    [InlineData(-1, true, 0)]
    public void NewTicketsFlyToTheirButton(int change, bool flies, int pictures)
    {
        var tower = Open(isWorldTour: false);
        var flights = new FlightView(Game.App);
        tower.ChangeCardVolumeTicket(change, flies);
        Settle(3);
        var flown = flights.Update();
        // One ticket flies as a single picture and two as nine. The space after the number keeps
        // ×1 from matching a longer number such as ×10. No flight is expected for 0, for a loss or
        // when flies is false.
        if (pictures == 0) Assert.Empty(flown);
        else Assert.Contains($"×{pictures} ", Assert.Single(flown), StringComparison.Ordinal);
    }

    [Fact]
    public void NoPackIsOfferedWhenThereIsNoneForThePlayer()
    {
        Own(GoodsType.Delay, 0);
        // With SceneId 0 in all rows no pack fits the player. This has to be done before the tower
        // opens, because its board already decides whether to show the pack button.
        foreach (var row in LocalModelManager.Instance.PlayerHierarchy_Push.GetAllBeans()) row.SceneId = 0;
        Open(isWorldTour: false);
        Assert.False(Game.App.World.FindComponent<StairOffers>()!.PackBtn.ActiveSelf);

        Ui.ShowUI(GameState.ClimbTowerDiversifiedBuyPropsPanel);
        Settle();
        var offer = Panel<StairPropsOffer>(GameState.ClimbTowerDiversifiedBuyPropsPanel);
        Assert.Equal((false, ""), (offer.BuyBtn.Interactable, offer.TipCount.Text));

        // The screen of a lost level sells the same pack, so it has to hide its button and leave
        // the count empty too.
        var failure = StairPlay.Of(PuzzleLevelEnterType.ClimbTowerDiversified).Failure;
        Ui.ShowUI(failure);
        Settle();
        var lost = Panel<StairFailure>(failure);
        Assert.Equal((false, ""), (lost.PackBtn.ActiveSelf, lost.PackCount.Text));
    }

    [Fact]
    public void WithoutKeysADayHasThreeForDiamondsAndThenNone()
    {
        var tower = Open(isWorldTour: false);
        // The three keys of a day cost 20, 30 and 50 diamonds. From 60, two purchases leave 60 -
        // 20 - 30 = 10, which is too little for the third. With 40 more there are exactly 50, and
        // the third leaves 0.
        Player.CostGoods(GoodsType.Diamond, Player.GetGoods(GoodsType.Diamond) - 60, _ => { });
        Settle();
        tower.ChangeUpStairKeyCount(-tower.GetHadKeyCount());
        Settle();
        BuyKeyAndGiveUp();
        BuyKeyAndGiveUp();
        Assert.Equal(10, Player.GetGoods(GoodsType.Diamond));

        Click("Start");
        Click("YesBtnObj");
        Assert.True(UIManager.Instance.IsOpenPanel(GameState.ClimbTowerDiversifiedBuyDiamondPanel));
        Click("ClimbTowerDiversifiedBuyDiamondPanel(Clone)/CloseBtn");

        Player.AddGoods(GoodsType.Diamond, 40);
        Settle();
        BuyKeyAndGiveUp();
        Assert.Equal(0, Player.GetGoods(GoodsType.Diamond));
        // There are no keys and the day's three are bought, so the button is disabled instead of
        // leading to an offer.
        Assert.False(Game.App.World.FindComponent<StairStart>()!.Get<Button>()!.Interactable);
    }

    [Fact]
    public void TheLargeButtonTellsWhatComesNextAndWhatItCosts()
    {
        // The steps build on each other: each changes the tower a little further, and the button
        // is checked after it. Moving a step changes what the later ones find.
        var tower = Open(isWorldTour: false);
        var start = Game.App.World.FindComponent<StairStart>()!;
        AssertShown(TextId.StairStart, "1 key", isGivenBack: true);
        tower.SetCurrentBattleStair(0, -1);
        tower.FinishCurrentStairBattleLevel((PuzzleName)tower.StairDatas[0].Levels[0].Id);
        AssertShown(TextId.StairContinue, "1 key", isGivenBack: true);

        // Without keys it sells three a day.
        tower.ChangeUpStairKeyCount(-tower.GetHadKeyCount());
        AssertShown(TextId.StairContinue, "20 diamonds");
        // The price follows the number bought today: 20 diamonds after none, 30 after one. Two
        // more make three, and then there is nothing to buy until tomorrow.
        tower.AddTodayBuyTicketCount(1);
        AssertShown(TextId.StairContinue, "30 diamonds");
        tower.AddTodayBuyTicketCount(2);
        AssertShown(TextId.Tomorrow, "");

        // After the last level of a stair, the player turns a card before the next one.
        tower.FinishStair(0);
        AssertShown(TextId.TurnACard, "");
        // NoCard marks a card that is still face down, so IndexOf finds the first one that can be
        // turned. Turning it is possible without keys; only the next stair needs one, which is why
        // the button then says tomorrow.
        tower.TurnCard(tower.GetAllFragmentByStairIndex(0).IndexOf(LevelRandomTeam.NoCard));
        AssertShown(TextId.Tomorrow, "");
        tower.ChangeUpStairKeyCount(2);
        AssertShown(TextId.NextStair, "1 key");
        tower.SetClickButtonState(ClimbTowerOperatingStateType.ClickImmediateFlopState);
        AssertShown(TextId.NextStair, "");

        // Refreshes the board first, since the steps change the tower without it. The price counts
        // only while Cost is active, as its text and icon can be left from an earlier state. The
        // button can be clicked in all cases but Tomorrow.
        void AssertShown(int caption, string price, bool isGivenBack = false)
        {
            Game.App.World.FindComponent<TowerBoard>()!.Refresh();
            var cost = $"{start.CostText.Text} {(start.CostIcon.Sprite == start.KeyIcon ? "key" : "diamonds")}";
            Assert.Equal((Texts.Get(caption), price, isGivenBack, caption != TextId.Tomorrow),
                (start.Caption.Text, start.Cost.ActiveSelf ? cost : "", start.Refund.ActiveSelf, start.Get<Button>()!.Interactable));
        }
    }

    [Fact]
    public void TheVipButtonMovesUntilAMemberHasTakenTheGift()
    {
        var tower = Open(isWorldTour: false);
        var icon = Game.App.World.FindComponent<StairOffers>()!.VipIcon;
        Assert.True(icon.Enabled);
        // Membership alone does not stop the icon. It still moves after the refresh and stops when
        // the gift is taken.
        VipDataManager.Instance.BuyMonthCardSuccess();
        Game.App.World.FindComponent<TowerBoard>()!.Refresh();
        Assert.True(icon.Enabled);
        ActivityVipGifts.Instance.GetVip(tower.VipType);
        Assert.False(icon.Enabled);

        // Nor does the gift greet any more.
        ActivityDialogs.GoHome();
        Settle();
        Open(isWorldTour: false);
        Assert.False(Ui.IsOpenPanel(GameState.PuzzleModelVipPanel));
    }

    [Fact]
    public void ALevelSellsTipsOnceItsTipVideosAreUsedUp()
    {
        var tower = Open(isWorldTour: false);
        // Owned tips and tip videos both have to be used up, as either would serve the player
        // before the shop does.
        Player.CostGoods(GoodsType.Tip, Player.GetGoods(GoodsType.Tip), _ => { });
        Click("Start");
        Settle(8);
        // The full number of videos is accepted and one more is refused, which shows that the
        // limit is reached.
        Assert.True(tower.AddWatchVideoTipsCount(tower.GetMaxWatchVideoTipsCount()));
        Assert.False(tower.AddWatchVideoTipsCount(1));
        Click("tipBtn");
        Assert.True(UIManager.Instance.IsOpenPanel(GameState.ClimbTowerDiversifiedBuyPropsPanel));
    }

    [Fact]
    public void AWholeKitForDiamondsIsOpenAtOnceAndAfterARestart()
    {
        var tower = Open(isWorldTour: false);
        // Adds the price on top of what the player has, so the purchase cannot fail for lack of
        // diamonds. The balance is read afterwards and must fall by exactly that price.
        Player.AddGoods(GoodsType.Diamond, tower.GetLevelKitBuyValue());
        Settle();
        var diamonds = Player.GetGoods(GoodsType.Diamond);
        Click("KitBtn");
        Click("BuyBtn");
        Settle(1);
        Assert.True(tower.IsFinished() && tower.IsExchangeAllKitLevel());
        Assert.Equal(diamonds - tower.GetLevelKitBuyValue(), Player.GetGoods(GoodsType.Diamond));

        Game.Restart();
        // Reads the manager anew instead of using the variable from before the restart, so the
        // answer comes from what was stored.
        Assert.True(Tower.IsFinished() && Tower.IsExchangeAllKitLevel());
    }

    /// <summary>The tower's offer, the kit's page and the workshop's dialog sell one.</summary>
    [Theory]
    [InlineData(GameState.ClimbTowerDiversifiedBuyGiftPanel, "BuyBtn")]
    [InlineData(GameState.KitInfoPanel, "purchaseDiamondBtnObj")]
    [InlineData(GameState.BuyKitDialog, "ThePropsBtn")]
    public void AWholeKitIsGivenOnlyForItsDiamonds(GameState seller, string button)
    {
        Open(isWorldTour: false);
        // The workshop's dialog sells Prague, while the other two sell the kit of the tower. The
        // check has to look at the kit that is really for sale.
        var kit = seller == GameState.BuyKitDialog ? Kit.Prague : (Kit)Tower.GetLevelKitId();
        Ui.HideAllUI();
        if (seller == GameState.KitInfoPanel) Tower.OpenDetails();
        else Game.Open(seller);
        Settle();
        // First there are too few diamonds: the click leads to the diamond offer, which is closed
        // so that the same seller can be tried again.
        Click(button, "BuyDiamondDialog/CloseBtn");
        Assert.False(Player.IsAllLevelUnlockedInKit(kit));

        Own(GoodsType.Diamond, 5000);
        // Now the diamonds suffice but the server cannot be reached, and the kit must stay locked.
        // The last click differs only in the connection, so it shows that the failed try does not
        // block a later one.
        FailToReachServer(() => Game.Hand.Click(button));
        Assert.False(Player.IsAllLevelUnlockedInKit(kit));

        Click(button);
        Assert.True(Player.IsAllLevelUnlockedInKit(kit));
    }

    /// <summary>
    /// Expects a player without keys, as only then does Start ask for diamonds. The confirmed
    /// purchase leads straight into the level, and leaving it does not give the key back, so the
    /// player is without keys again afterwards.
    /// </summary>
    private void BuyKeyAndGiveUp()
    {
        Click("Start");
        Click("YesBtnObj");
        Settle(8);
        Click("CloseBattleBtn");
        Click("LeaveStairBtn");
        Settle(6);
    }
}
