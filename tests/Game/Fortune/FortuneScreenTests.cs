/*
 * Plays the tower through its buttons, cards and dialogs, with simulated time running between
 * touches, and compares what is on screen with the manager's state. The constructor only opens the
 * activity; ChooseKit, StartRideWithBombs and InterruptRideOnBomb build on one another to reach a
 * chosen kit, a ride with a bomb plan, and that ride after a kill on a bomb. Settle has to follow
 * a touch that sets off movement, unless the test is about touching too early. Restarting the game
 * is how tests show that something was saved.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Ads;
using Brenvale.Game.Characters;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Activities;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Fortune;

/// <summary>The tower's screens, played by touches.</summary>
public sealed class FortuneScreenTests : ActivityTest
{
    private const int LuckyCoin = (int)FragmentType.Fortune_Cmn1_SilverCoin;
    /// <summary>
    /// Simulated time that is enough for a card to turn and the lift to reach the next floor; with
    /// less, the next card could not be touched yet.
    /// </summary>
    private const float SecondsOfAFloor = 6;

    /// <summary>
    /// No kit is chosen here, because some tests play the choice itself; the others call ChooseKit.
    /// </summary>
    public FortuneScreenTests()
    {
        Unlock(FunctionIdType.Fortune);
        StartRound(ActivityOpenStateType.Fortune);
    }

    private static FortuneManager Tower => FortuneManager.Instance;

    [Fact]
    public void AFilmAndAPosterLeadToTheTabOnceADay()
    {
        // The flag ran out yesterday, so the announcement is due now.
        new DailyFlag(FortuneManager.AnnouncedKey).SetUntil(TimeManager.Now.AddDays(-1));
        var offer = PopupWindowManager.Instance.Offers[GameState.FortunePublicityPanel];

        // It does not cover the list of cities.
        Ui.ShowUI(GameState.MainUI);
        Assert.False(offer.TryShow());
        Ui.HideUI(GameState.MainUI);
        Assert.True(offer.TryShow());
        Settle(2);
        Click("PortraitSkipBtn");
        Settle(2);
        Click("FortunePublicityPanel/StartBtn");
        Settle(1);
        Assert.Equal(OverallActivityType.Fortune, Hub.CurrentActivityType);

        // The screens are cleared so that the refusal comes from the day's flag and not from a
        // panel in the way.
        UIManager.Instance.HideAllBut(GameState.MyWorld);
        Settle(1);
        Assert.False(offer.TryShow());
        TimeManager.Skip(TimeSpan.FromDays(1));
        Assert.True(offer.TryShow());
    }

    [Fact]
    public void TheFirstRideIsGuidedAndItsRewardsAreThereAfterARestart()
    {
        // Fragments from mails are kept for the chosen kit.
        Tower.AddStorage((int)FragmentType.Fortune_Cmn2_Stamp, 5);
        Open(OverallActivityType.Fortune);
        // The items share the names of their buttons, so the second kit is found by its place in
        // the panel.
        Game.Hand.Click(Game.App.World.FindComponent<FortunePickKitPanel>()!.Owner.GetAllBelow<FortuneKitItem>()[1].ChangeBtnObj);
        Settle();
        Click("YesBtnObj", "FortuneGuidePanel/button", "FortuneGuidePanel/StartBtnObj");
        Settle(SecondsOfAFloor);
        // Touches cards 1, 2, 3, 4 and 1 again.
        for (var floor = 0; floor < 5; floor++) Turn(floor % 4 + 1);
        // After the fifth floor the guide wants the player to leave, so the cards no longer react.
        Assert.False(Game.Hand.Sight.CanTouch("Card1"));

        var won = Tower.GetRewardCache();
        Click("GuideExitBtn", "RewardBtn");
        Settle(1);
        Assert.True(Ui.IsOpenPanel(GameState.OverallActivtyBar));
        Click("FortuneGuidePanel/button");
        Assert.True(Tower.IsGuideComplete());

        Game.Restart();
        Settle();
        // Only lucky coins are compared, since five stamps were in the storage before the ride.
        Assert.Equal((1, won[LuckyCoin]), (Tower.GetSelectAssociatedIndex(), Tower.GetRewardStorage()[LuckyCoin]));
    }

    [Fact]
    public void TheLiftGoesOnAfterALookAtACharacterAndCanBeLeftWhileItMoves()
    {
        ChooseKit();
        Ui.ShowUI(GameState.FortuneLotteryDrawPanel);
        // A tenth of a second leaves the lift on its way when the character's screen covers it;
        // the first floor must still be reached after the return.
        Settle(0.1f);
        CharacterShowManager.Instance.ShowCharacter((CharacterEnum)Tower.Character!.Id);
        Settle(2);
        Game.Hand.Key(Key.Back);
        Settle(SecondsOfAFloor);

        Click("Card1");
        // The back key comes while the card and the lift are moving. The question must be
        // accepted, and the ride end properly once the movement is over.
        Game.Hand.Key(Key.Back);
        Click("YesBtnObj");
        Settle(SecondsOfAFloor);
        Click("RewardBtn");
        Assert.True(Ui.IsOpenPanel(GameState.OverallActivtyBar));
    }

    [Fact]
    public void ABombTakesAllUnlessTheRideGoesOnForARisingPriceOrACoupon()
    {
        Own(GoodsType.Diamond, 100);
        StartRideWithBombs();
        Turn(1);
        var tip = Panel<FortuneLotteryDrawPanel>(GameState.FortuneLotteryDrawPanel).TipText;
        // No tip is shown while the next floor cannot have a bomb; the chance appears after the
        // second floor.
        Assert.Equal("", tip.Text);
        Turn(2);
        Assert.Equal((2, Texts.Get(TextId.FortuneBombChance, 10)), (Tower.GetCurFloorId(), tip.Text));
        // The first revival costs 10 of the 100 diamonds and the second 20, which leaves 90 and
        // then 70.
        foreach (var left in new[] { 90, 70 })
        {
            Turn(3);

            // A video that was watched for something else revives nobody.
            AdsMgr.Instance.VideoRewarded.Raise(WatchVideoRewardType.Fortune_EnterLevel);
            // The reward of the other video was announced just now, and the ride must still be on
            // its bomb.
            Assert.True(Tower.IsGotBomb);
            Click("DiamondBtn");
            Assert.Equal(left, Player.GetGoods(GoodsType.Diamond));
            Settle(1);
            Turn(1);
        }

        // The fifth floor has no bomb.
        Turn(1);
        Tower.AddReliveCoupon(1);
        Turn(4);
        Click("CouponBtn");
        // The coupon is spent and the diamonds are untouched, so the two ways of paying do not
        // mix.
        Assert.Equal((0, 70), (Tower.GetReliveCoupon(), Player.GetGoods(GoodsType.Diamond)));
        Settle(1);
        Turn(1);

        Turn(4);
        Game.Hand.Click("FortuneReliveDialog/GiveUpBtn");
        Settle();
        // Declining the second question returns to the bomb with nothing lost; only the Yes after
        // it gives up the ride.
        Click("CancelBtnObj");
        Assert.True(Tower.IsGotBomb);
        Click("FortuneReliveDialog/GiveUpBtn", "YesBtnObj");
        Settle(1);
        Assert.True(Ui.IsOpenPanel(GameState.OverallActivtyBar));
        Assert.DoesNotContain(Tower.GetRewardStorage(), item => item.Value > 0);
    }

    [Fact]
    public void TheCardsOfTheNextFloorLieOpenInTheirPlacesFirst()
    {
        StartRideWithBombs();
        var cards = Ui.GetObjByGameState(GameState.FortuneLotteryDrawPanel)!.GetAllBelow<FortuneCard>();
        var places = Places();
        Game.Hand.Click("Card1");
        // The open faces are a passing moment, so the test runs up to it instead of for a fixed
        // time.
        Game.App.RunUntil(() => cards.All(card => card.Front.Owner.ActiveSelf));
        Assert.Equal(places, Places());

        // Index is the order among siblings, so cards that were shuffled in depth alone would be
        // noticed too.
        List<(Vector2 Place, Vector3 Turn, int Depth)> Places() =>
            [.. cards.Select(card => (card.Rect!.AnchoredPosition, card.Owner.LocalAngles, card.Owner.Index))];
    }

    [Fact]
    public void ARepeatedRewardFliesToTheSlotOfItsKind()
    {
        StartRideWithBombs();
        // The reward of the floor is settled before a card is chosen, so the test can put the same
        // kind in the cache beforehand.
        var reward = Tower.TowerData.CurFloorData!.Reward.ItemId;
        Tower.RewardHandler.AddRewardCache(reward, 1);
        // The second entry must be of another kind, or there would be one slot and nothing to
        // mistake. A coming lucky coin is therefore paired with a stamp.
        Tower.RewardHandler.AddRewardCache(reward == LuckyCoin ? (int)FragmentType.Fortune_Cmn2_Stamp : LuckyCoin, 1);
        Turn(1);
        var rewards = Game.App.World.FindComponent<FortuneRewardSlots>()!;
        var slots = rewards.Owner.GetAllBelow<FortuneItemView>();
        var end = rewards.Flying.Owner.Position;
        // The count stays at two, as a known kind gets no new slot, and the flight must end
        // nearest to the first one.
        Assert.Equal((2, slots[0]), (slots.Count, slots.MinBy(slot => Vector3.Distance(slot.Owner.Position, end))));
    }

    [Fact]
    public void NobodyLeavesWithTheRewardsWhileABombIsTurnedOver()
    {
        StartRideWithBombs();
        Turn(1);
        Turn(2);
        Game.Hand.Click("Card3");
        // The back key falls between the touch and the bomb's appearance. If it let the player
        // leave, the rewards would be saved from the bomb.
        Game.Hand.Key(Key.Back);
        Settle(SecondsOfAFloor);
        Assert.True(Game.Hand.Sight.CanTouch("FortuneReliveDialog/GiveUpBtn"));
    }

    [Fact]
    public void AnInterruptedRideOutlastsTheBackKeyAndAFailureAndTakesNoOtherTicket()
    {
        InterruptRideOnBomb();
        // The back key may not close the question about the waiting ride; Yes is still there to be
        // clicked afterwards.
        Game.Hand.Key(Key.Back);
        Settle();
        // Losing this reply makes going on fail once, which must leave the ride waiting for
        // another try by the join button.
        new NetworkDebugOptions().LoseReplyTo = NetMessageId.FORTUNE_GET_USERHIRRARCHY_DATA;
        Click("YesBtnObj", "CancelBtnObj", "ReturnGiftPanel/CloseBtn");
        var tickets = Tower.GetFreeTickets();
        Click("JoinBtnObj");
        Settle(SecondsOfAFloor);
        Assert.True(Ui.IsOpenPanel(GameState.FortuneReliveDialog));
        // The ride stands on the same floor and the tickets have not changed, since its ticket was
        // paid at the start.
        Assert.Equal((2, tickets), (Tower.GetCurFloorId(), Tower.GetFreeTickets()));
    }

    [Fact]
    public void AnInterruptedRideOnABombIsGivenUpOnlyAfterASecondQuestion()
    {
        InterruptRideOnBomb();
        Click("CancelBtnObj");
        Assert.Contains(Texts.Get(TextId.FortuneGiveUpQuestion), DialogText);
        // Declining to give up leads back to the first question, so no answer drops the ride by
        // mistake.
        Click("CancelBtnObj");
        Assert.Contains(Texts.Get(TextId.FortuneGoOnQuestion), DialogText);
        Assert.True(Tower.HasOpenRide);

        // What was due besides comes up then.
        VipDataManager.Instance.BuyMonthCardSuccess();
        Click("CancelBtnObj", "YesBtnObj");
        Assert.Equal((false, true), (Tower.HasOpenRide, Ui.IsOpenPanel(GameState.FortuneVipPanel)));
        Assert.DoesNotContain(Tower.GetRewardStorage(), item => item.Value > 0);
    }

    [Fact]
    public void AnInterruptedRideIsCollectedOnceTheTowerHasClosed()
    {
        ChooseKit();
        Tower.TowerStart();
        Tower.FloorDrawCard(0);
        // One kind of reward is enough to follow through the restart.
        var (item, count) = Tower.GetRewardCache().First();
        // The end passes before the kill, so the next start finds a ride that can only be
        // collected.
        SkipTo(Tower.EndDate.AddHours(1));
        Game.KillHere();
        Game.Restart();
        Settle();
        // A lost reward reads as 0 here and fails the comparison, instead of throwing for a
        // missing key.
        Assert.Equal((false, count), (Tower.HasOpenRide, Tower.GetRewardStorage().GetValueOrDefault(item)));
    }

    /// <param name="button">The piece can be taken by its button or by a touch on its picture.</param>
    [Theory]
    [InlineData("FlyCharacterFragmentBtn")]
    [InlineData("Prize")]
    public void WithAllModelsTheTopGivesAPieceOfTheCharacter(string button)
    {
        ChooseKit();
        // With the models owned, the top has none to give and must offer a piece instead.
        foreach (var model in Tower.ModelHandler.Models) Player.SetUnlockState(model.Level, true);
        // The coupon leads straight to the top, without the floors between.
        Tower.AddDirectCoupon(1);
        Ui.ShowUI(GameState.FortuneLotteryDrawPanel);
        Settle(SecondsOfAFloor);
        Click("DirectCountBt", "YesBtnObj");
        Settle(SecondsOfAFloor);

        // The piece flies to the other rewards before the ride ends.
        const float SecondsOfFlight = 0.7f;
        var slots = Game.App.World.FindComponent<FortuneRewardSlots>()!.Owner;
        var shown = slots.GetAllBelow<FortuneItemView>().Count;
        Game.Hand.Click(button);
        // Runs for just the flight and does not settle, so that the new slot is seen before the
        // ride ends.
        Game.App.Run(SecondsOfFlight);
        Assert.Equal(shown + 1, slots.GetAllBelow<FortuneItemView>().Count);
        Settle(2);
        Click("RewardBtn");
        Assert.Equal(1, Tower.Character!.GetHadPieceCount(CharacterForm.First));
    }

    [Fact]
    public void FragmentsAreTradedForAModelAndMissingLuckyCoinsBoughtForCoins()
    {
        ChooseKit();
        var model = Tower.ModelHandler.Next!;
        // Everything is exactly enough except the lucky coins, which are 20 short.
        foreach (var need in model.FragList) Tower.AddStorage(need.ItemId, need.ItemId == LuckyCoin ? need.ItemCount - 20 : need.ItemCount);
        Own(GoodsType.Coin, 150);
        Ui.ShowUI(GameState.FortuneExchangeDialog, UIGroup.SECOND);
        Settle();
        Click("BuyLayoutObj", "ExchangeBtn");
        // The 20 missing coins cost 100 of the 150, so 5 each.
        Assert.Equal(50, Player.GetGoods(GoodsType.Coin));

        Click("ExchangeBtnObj");
        Settle(2);
        Assert.True(IsInLevel);
        Assert.True(Player.GetIsUnlocked(model.Level));
        // The fragments covered one model exactly, so a second must be out of reach.
        Assert.False(Tower.ModelHandler.CanUnlockNewModel());
    }

    [Theory]
    [InlineData(false, TextId.FortuneChooseKit)]
    [InlineData(true, TextId.FortuneKitIsWon)]
    public void TheChoiceOfAKitTellsWhetherItIsWon(bool isWon, int question)
    {
        var kit = (Kit)Tower.GetFortuneAllKitIdList()[1];
        // Skipping one level leaves the kit a single model short, the nearest case to a won one.
        foreach (var level in Player.LevelsOf(kit).Skip(isWon ? 0 : 1)) Player.SetUnlockState(level, true);
        Open(OverallActivityType.Fortune);
        Game.Hand.Click(Game.App.World.FindComponent<FortunePickKitPanel>()!.Owner.GetAllBelow<FortuneKitItem>()[1].ChangeBtnObj);
        Settle();
        Assert.Contains(Texts.Get(question, LevelNames.Of(kit)), DialogText);
    }

    [Fact]
    public void AnotherKitCostsDiamondsAndWhatIsLeftBecomesCoins()
    {
        ChooseKit();
        foreach (var model in Tower.ModelHandler.Models) Player.SetUnlockState(model.Level, true);
        Tower.AddStorage((int)FragmentType.Fortune_Cmn2_Stamp, 7);
        // An entry with a count of zero stays in the storage and must get no place on the panel.
        Tower.AddStorage((int)FragmentType.Fortune_Cmn3_Balloon, 0);
        Own(GoodsType.Diamond, 120);
        var coins = Player.GetGoods(GoodsType.Coin);
        Open(OverallActivityType.Fortune);
        Click("ChangeKitBtnObj", "FortuneChangeKitPanel/ChangeBtnObj", "YesBtnObj");

        // Only the stamps are left.
        Assert.Single(Ui.GetObjByGameState(GameState.FortuneCompensationPanel)!.GetAllBelow<FortuneItemView>());
        Click("FortuneCompensationPanel/button");
        Settle(1);
        // The other kit takes 100 of the 120 diamonds, and the seven stamps pay 10 coins each.
        Assert.Equal((20, coins + 70), (Player.GetGoods(GoodsType.Diamond), Player.GetGoods(GoodsType.Coin)));

        Game.Restart();
        Settle();
        // Read after a restart, so the new kit must have been saved and not only switched on
        // screen.
        Assert.Equal((int)Kit.IncaTerraces, Tower.GetLevelKitId());
    }

    [Fact]
    public void TheEntranceCountsAMembersFreeRevivalAmongTheCoupons()
    {
        ChooseKit();
        Tower.AddReliveCoupon(2);
        FortuneKeys.VipRelives.Value = 1;
        Open(OverallActivityType.Fortune);
        // Two coupons and one free revival are shown as a single sum.
        Assert.Equal("3", Game.App.World.FindComponent<FortuneEntry>()!.RelieveCouponNumText.Text);
    }

    private static void ChooseKit()
    {
        Tower.SkipGuide();
        Tower.ChangeKit(0);
    }

    private void InterruptRideOnBomb()
    {
        StartRideWithBombs();
        Turn(1);
        Turn(2);
        Turn(3);
        Game.KillHere();
        Game.Restart();
        // The feature is unlocked again for the restarted game before the tab is opened, where the
        // question about the ride comes up.
        Unlock(FunctionIdType.Fortune);
        Open(OverallActivityType.Fortune);
    }

    private void StartRideWithBombs()
    {
        ChooseKit();
        // The plan has to arrive before the screen opens, because that starts the ride. Floors
        // count from 0 here, so the first two cards are harmless and the third meets a bomb.
        FortuneHierarchyManager.Instance.Apply(new()
        {
            probabilityCfgGPConfig = new() { startBoomFloor = 2, boomProbability = 1000, boomUpProbability = 0 },
        });
        Ui.ShowUI(GameState.FortuneLotteryDrawPanel);
        Settle(SecondsOfAFloor);
    }

    /// <summary>
    /// Cards are numbered from 1 on screen, while FloorDrawCard counts them from 0.
    /// </summary>
    private void Turn(int card)
    {
        Click($"Card{card}");
        Settle(SecondsOfAFloor);
    }
}
