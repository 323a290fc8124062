/*
 * Checks the lucky wheel: what it draws and charges, how its prizes survive a kill or a lost
 * server, which prizes it offers to whom, and how it is tied to the tower. The base class opens
 * nothing, so tests that need the tower call OpenTower, while others talk to the wheel's manager
 * or show its panel directly. Winning and paying are separate steps: a spin only records the
 * prize, and the payment follows when the dialog closes, the panel opens or the game starts. Tests
 * that damage a table row do so before the activity opens.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Tests.Activities;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Fortune;

public sealed class LuckyWheelTests : ActivityTest
{
    /// <summary>
    /// Longer than the roll itself, which the last test limits to five seconds, so that the reward
    /// dialog is up when the wait ends.
    /// </summary>
    private const float SecondsOfARoll = 8;

    private static TurnTableManager Wheel => TurnTableManager.Instance;

    /// <summary>
    /// The character whose pieces and portraits the wheel hands out. It belongs to the tower's
    /// manager, so a test can prepare it without opening the tower.
    /// </summary>
    private static CharacterData Petra => FortuneManager.Instance.Character!;

    [Fact]
    public void EverySpinWinsSomethingElseAndTheNextWheelBeginsCheaper()
    {
        Assert.True(Wheel.IsShowFreeTicketRedPoint());
        List<int> prices = [];
        HashSet<int> won = [];
        for (var spin = 0; spin < 12; spin++)
        {
            // The ids go into a set, so twelve spins give twelve entries only if no prize came
            // twice.
            won.Add(Wheel.Spin(isFree: spin == 0)!.Value.ItemId);
            prices.Add(Wheel.GetNeedDiamondNum());
        }

        Assert.Equal(12, won.Count);
        // The price starts at 8 and rises by 3 with each spin, the free one included, hence 11
        // after the first.
        Assert.Equal([11, 14, 17], prices[..3]);
        Assert.Null(Wheel.Spin(isFree: false));

        // Only an empty wheel is refilled. The first call lays out a new one at the starting price
        // of 8, and the second finds it full and returns false.
        Assert.True(Wheel.RefillIfEmpty());
        Assert.Equal((8, false), (Wheel.GetNeedDiamondNum(), Wheel.RefillIfEmpty()));
    }

    [Fact]
    public void AKillBeforeTheDialogLosesNoPrizeAndPaysNoneTwice()
    {
        var coins = Player.GetGoods(GoodsType.Coin);
        var won = Wheel.TakeAll();
        Assert.Equal(12, won.Count);
        Assert.Equal(coins, Player.GetGoods(GoodsType.Coin));

        Game.KillHere();
        // The first start pays what was won before the kill. The second must find the same totals,
        // which shows that the debt was cleared along with the payment.
        for (var start = 0; start < 2; start++)
        {
            Game.Restart();
            Settle();
            Assert.Equal(coins + CountOf(TurnTableItemType.Gold), Player.GetGoods(GoodsType.Coin));
            Assert.Equal(CountOf(TurnTableItemType.NormalHead), Petra.GetNormalHeadPieceCount());
            Assert.Equal(CountOf(TurnTableItemType.HerCharactor), Petra.GetHadPieceCount(CharacterForm.Second));
        }

        // Counts from the list taken before the kill, so the expected sums do not depend on what
        // the game restored.
        int CountOf(TurnTableItemType type) => won.Where(slot => slot.Item.ItemType == type).Sum(slot => slot.Item.ItemCount);
    }

    /// <summary>
    /// Here the game keeps running: opening the panel is enough to pay what is owed, without a
    /// restart.
    /// </summary>
    [Fact]
    public void PrizesThatWereNeverPaidComeWhenTheWheelIsOpened()
    {
        var coins = Player.GetGoods(GoodsType.Coin);
        Wheel.TakeAll();
        Ui.ShowUI(GameState.TurnTablePanel, UIGroup.SECOND);
        Settle();
        Assert.True(Player.GetGoods(GoodsType.Coin) > coins);
    }

    [Fact]
    public void WithoutTheServerTheWheelGoesOnAndItsPrizesComeLater()
    {
        Own(GoodsType.Diamond, TurnTableManager.BuyAllPrice);
        Ui.ShowUI(GameState.TurnTablePanel, UIGroup.SECOND);
        Settle();
        Click("BuyAllBtn", "YesBtnObj");
        Settle(SecondsOfARoll);
        // Read after the roll but before the dialog closes, because closing it is what asks for
        // the payment.
        var coins = Player.GetGoods(GoodsType.Coin);
        FailToReachServer(() => Game.Hand.Click("TurnTableRewardDialog/Shade"));
        Click("YesBtnObj");
        Assert.Equal((false, coins), (Ui.IsOpenPanel(GameState.TurnTableRewardPanel), Player.GetGoods(GoodsType.Coin)));

        // The server answers again, so closing the dialog of this later spin also brings the
        // prizes still owed from the whole wheel.
        Click("SpinBtn");
        Settle(SecondsOfARoll);
        Click("TurnTableRewardDialog/Shade");
        Assert.True(Player.GetGoods(GoodsType.Coin) > coins);
    }

    [Fact]
    public void AStoredWheelWithAnUnknownPrizeIsReplaced()
    {
        // One id is valid and one is not. The wheel is not repaired around the good prize but laid
        // out anew, with twelve slots and none taken.
        TurnTableKeys.Wheel.Value = Json.Write(new TurnTableData { Teams = [101], Order = [Wheel.Slots[0].ItemId, 999], Taken = [999] });
        Assert.Equal((12, 0), (Wheel.Slots.Count, Wheel.Slots.Count(slot => slot.IsTaken)));
    }

    [Fact]
    public void ThereAreNoMorePiecesOfAHeadThanThePlayerLacks()
    {
        Assert.Equal(2, Wheel.Slots.Count(slot => slot.Item.ItemType == TurnTableItemType.NormalHead));
        // One piece is missing now, so one of the two slots would be too many. The slots follow
        // the count without a reset.
        Petra.ChangeNormalHeadPieceCount(Petra.NeedNormalHeadPieceCount - 1);
        Assert.Single(Wheel.Slots, slot => slot.Item.ItemType == TurnTableItemType.NormalHead);

        // With the second form complete and the first portrait unlocked, the next wheel is of the
        // kind that offers pieces of the other portrait.
        Petra.ChangePieceCount(Petra.SecondLevelSliceCount, CharacterForm.Second);
        Petra.UnlockNormalHead();
        Wheel.Reset(TimeManager.Now);
        Assert.True(Wheel.Slots.Count(slot => slot.Item.ItemType == TurnTableItemType.HerHead) > 1);
        Petra.ChangeHeterochromiaHeadPieceCount(Petra.NeedHerHeadPieceCount - 1);
        Assert.Single(Wheel.Slots, slot => slot.Item.ItemType == TurnTableItemType.HerHead);
        Petra.UnlockHeterochromiaHead();
        Assert.DoesNotContain(Wheel.Slots, slot => slot.Item.ItemType == TurnTableItemType.HerHead);
    }

    [Fact]
    public void TheWheelOffersWhatThePlayerStillNeeds()
    {
        var (form, head, second) = (Petra.SecondLevelSliceCount, Petra.NeedNormalHeadPieceCount, Petra.NeedHerHeadPieceCount);
        // The second kind begins at 8 pieces of the second form, so 7 still gives the first. A
        // complete form leads to kind 5 while the first portrait lacks pieces, and to kind 3 once
        // it has them.
        Assert.Equal([1, 1, 2, 3, 4, 5], new[]
        {
            KindFor(0, 0, 0), KindFor(7, 0, 0), KindFor(8, 0, 0), KindFor(form, head, 0), KindFor(0, 0, second), KindFor(form, 0, 0),
        });
        // An unlocked portrait counts as complete even with no pieces in hand: the same call gave
        // 5 above and gives 3 now.
        Petra.UnlockNormalHead();
        Assert.Equal(3, KindFor(form, 0, 0));
        Petra.UnlockHeterochromiaHead();
        Assert.Equal(4, KindFor(0, 0, 0));

        // The row of the table with the prizes, for somebody with so many pieces of the second form and of the two portraits.
        static int KindFor(int form, int head, int second)
        {
            // The methods take a change and not a total, so the present count is subtracted; the
            // result may be negative.
            Petra.ChangePieceCount(form - Petra.GetHadPieceCount(CharacterForm.Second), CharacterForm.Second);
            Petra.ChangeNormalHeadPieceCount(head - Petra.GetNormalHeadPieceCount());
            Petra.ChangeHeterochromiaHeadPieceCount(second - Petra.GetHeterochromiaHeadPieceCount());
            Wheel.Reset(TimeManager.Now);
            Assert.NotEmpty(Wheel.Slots);
            // Single also demands that a reset leaves no count behind from the kind before, or two
            // kinds would match.
            return Enumerable.Range(1, TurnTablePool.Kinds).Single(kind => TurnTableKeys.WheelsOf(kind).Value > 0);
        }
    }

    [Fact]
    public void EachNameOfAPrizeHasItsOwnPicture()
    {
        var prizes = LocalModelManager.Instance.TrunTableConfig_TurnTableItem.GetAllBeans().ConvertAll(row => new TurnTableItemData(row));
        // Several rows may share a prize, so equal pairs are merged first. A name with two
        // pictures would then still appear twice, and so would a picture with two names.
        var kinds = prizes.Select(prize => (prize.Name, prize.ItemIcon)).Distinct().ToList();
        Assert.Distinct(kinds.Select(kind => kind.Name));
        Assert.Distinct(kinds.Select(kind => kind.ItemIcon));
    }

    [Fact]
    public void ANewDayBringsANewWheelToTheOpenScreen()
    {
        Ui.ShowUI(GameState.TurnTablePanel, UIGroup.SECOND);
        Settle();
        Click("SpinBtn");
        Settle(SecondsOfARoll);
        Click("Shade");
        Assert.Single(Wheel.Slots, slot => slot.IsTaken);

        // The panel stays open over midnight. Right after it slightly less than a day is left,
        // which the countdown shows as 23 h.
        SkipTo(TimeManager.Now.Date.AddDays(1));
        Assert.DoesNotContain(Wheel.Slots, slot => slot.IsTaken);
        Assert.StartsWith("23 h", Panel<TurnTablePanel>(GameState.TurnTablePanel).CutDownTimeText.Text, StringComparison.Ordinal);
        Assert.True(Wheel.IsShowFreeTicketRedPoint());
        Click("SpinBtn");
        Assert.False(Wheel.IsShowFreeTicketRedPoint());
    }

    [Fact]
    public void PiecesAreTradedForAHeadThatThePlayerThenWears()
    {
        Petra.AvatarUnlockList.Add(CharacterForm.First);
        // The trade takes exactly the needed number, so the one piece on top is what remains.
        Petra.ChangeNormalHeadPieceCount(Petra.NeedNormalHeadPieceCount + 1);
        Ui.ShowUI(GameState.TurnTablePanel, UIGroup.SECOND);
        Settle();
        Click("Exchange1/ExchangeBtn", "ImmediatelyToBtn", "getAvatar");
        Assert.Equal((PlayerIcon.Icon20, 1), (Player.GetPlayerIcon(), Petra.GetNormalHeadPieceCount()));
        // Enough pieces for a second trade are there again, yet a portrait that is already
        // unlocked cannot be traded for once more.
        Petra.ChangeNormalHeadPieceCount(Petra.NeedNormalHeadPieceCount);
        Assert.False(TurnTableExchange.Of(TurnTableExchangeType.NormalHead)!.IsReady);
        Assert.True(Petra.IsNormalHeadUnlocked());
        Assert.False(Game.Hand.Sight.CanTouch("Exchange1/ExchangeBtn"));
    }

    [Fact]
    public void TheTowerLeadsToTheWheelWhileOnlyAHeadIsMissingAndIsFinishedThen()
    {
        OpenTower();
        foreach (var model in FortuneManager.Instance.ModelHandler.Models) Player.SetUnlockState(model.Level, true);
        Petra.AvatarUnlockList.AddRange([CharacterForm.First, CharacterForm.Second]);
        // The pieces are complete but not yet traded in, so the portrait is still missing and the
        // tower is not finished.
        Petra.ChangeHeterochromiaHeadPieceCount(Petra.NeedHerHeadPieceCount);

        Open(OverallActivityType.Fortune);
        Click("JoinBtnObj", "GoToWheelBtn", "Exchange2/ExchangeBtn", "ImmediatelyToBtn", "getAvatar");
        Click("TurnTablePanel/BackBtn");
        Assert.True(Ui.GetObjByGameState(GameState.OverallActivtyBar)!.FindDeep("CompleteObj")!.IsActive);
        Assert.False(Game.Hand.Sight.CanTouch("JoinBtnObj"));
    }

    [Fact]
    public void TheWayFromTheWheelToTheCharacterLeavesNoOfferBehind()
    {
        OpenTower();
        Open(OverallActivityType.Fortune);
        Own(Petra.GetPieceGoodsType(CharacterForm.First), Petra.NeedMaxPieceCount);
        Click("WheelBtn", "Exchange1/ExchangeBtn", "GetPlayerBtn");
        Settle(2);
        Assert.True(Ui.IsOpenPanel(GameState.CharactorsPanel));
        Assert.False(Ui.IsOpenPanel(GameState.FortuneGetPlayerPanel));
    }

    [Fact]
    public void ADamagedRowClosesTheTowerWithOneLineInTheLog()
    {
        // The entry has an id but no count. It has to be in the table before the activity starts,
        // as the tower decides then whether it opens.
        LocalModelManager.Instance.FortuneTowerConfig_FortuneRewardPool.GetBeanById(3)!.RewardPool = "7_";
        Unlock(FunctionIdType.Fortune);
        Run(ActivityOpenStateType.Fortune);
        Settle();
        Assert.False(FortuneManager.Instance.IsActivated());
        Assert.Single(Game.App.Log.Lines, line => line.Text.Contains("damaged", StringComparison.Ordinal));
    }

    [Fact]
    public void ADamagedRowClosesTheWheelAloneWithOneLineInTheLog()
    {
        // No team has this id. The tower does not depend on the wheel's tables and stays open, and
        // only the button to the wheel is gone.
        LocalModelManager.Instance.TrunTableConfig_TurnTableRewardPool.GetBeanById(1)!.FirstReward = "999";
        OpenTower();
        Open(OverallActivityType.Fortune);
        Assert.True(Game.Hand.Sight.CanTouch("JoinBtnObj"));
        Assert.False(Game.Hand.Sight.CanTouch("WheelBtn"));
        Assert.Single(Game.App.Log.Lines, line => line.Text.Contains("damaged", StringComparison.Ordinal));
    }

    /// <summary>
    /// The steps are whole rounds plus the way to the target plus the starting button: 4 * 12 + 5 +
    /// 1 = 54 and 9 * 5 + 4 + 1 = 50. A single button needs no round, only one step.
    /// </summary>
    [Theory]
    [InlineData(12, 5, 54)]
    [InlineData(5, 4, 50)]
    [InlineData(1, 0, 1)]
    public void TheLightMakesRoundsAndStopsOnThePrize(int buttons, int target, int steps)
    {
        var waits = TurnTableRoll.Steps(buttons, target).ToList();
        Assert.Equal((steps, target), (waits.Count, (waits.Count - 1) % buttons));
        Assert.InRange(waits.Sum(), 0.1f, 5);
    }

    /// <summary>
    /// Opens the tower with the guide skipped and a kit chosen, so that its buttons can be tapped
    /// at once.
    /// </summary>
    private void OpenTower()
    {
        Unlock(FunctionIdType.Fortune);
        StartRound(ActivityOpenStateType.Fortune);
        FortuneManager.Instance.SkipGuide();
        FortuneManager.Instance.ChangeKit(0);
    }
}
