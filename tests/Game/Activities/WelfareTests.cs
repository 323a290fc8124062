/*
 * Checks that welfare gifts are paid once, remembered for each account and round, and converted
 * when their activity is over. Some tests claim through the panels of the real game, others call
 * WelfareRewards.Grant or build a WelfareActivityModel of their own. Those models run on the
 * nested Workshop, whose round, participation count and finished state a test can change at will.
 * A claim goes through SynReward and needs a Settle before goods or marks are compared.
 */
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.Workshop;
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

public sealed class WelfareTests : ActivityTest
{
    [Fact]
    public void AReachedItemIsPaidOnceAndItsMarkStaysWithTheAccount()
    {
        var model = WelfareManager.Instance!.GetModel(OverallActivityType.WorkShop)!;
        var coins = Player.GetGoods(GoodsType.Coin);
        // Unlocks the very puzzle that the first configured item asks for, so the item can be
        // claimed as soon as the panel opens.
        Player.SetUnlockState((PuzzleName)LocalModelManager.Instance.WelfareConfig_WelfareWorkShopPuzzle.GetBeanById(1)!.Param, true);
        Ui.ShowUI(GameState.WelfareWorkShopPanel, UIGroup.SECOND);
        Settle();

        Click("puzzleBtn", "receiveBtn");
        // Both calls repeat the claim past the buttons that a player could no longer press. The
        // coins may rise by 150 only once, and the mark has to survive a reload.
        model.PuzzleDatas[0].SynReward(null);
        Panel<WelfareRewardPanel>(GameState.WelfareRewardPanel).OnRevBtnClick();
        Settle();
        WelfareManager.Instance.ResetDataFromServer();
        Assert.Equal(coins + 150, Player.GetGoods(GoodsType.Coin));
        Assert.False(model.IsShowRedDot());

        // A mark that cannot be read counts as no mark: the reload must not fail, and the item is
        // offered again.
        UserDataManager.Instance.SetString(model.Manager.GetWelfareDataKey(), "{ another account's damaged text");
        WelfareManager.Instance.ResetDataFromServer();
        Assert.True(model.IsShowPuzzleRedDot());
    }

    [Fact]
    public void WhatAFinishedWorkshopStillOwesCanBeClaimedOnItsCover()
    {
        StartRound(ActivityOpenStateType.WorkShop);
        foreach (var model in WorkShopManager.Instance.Models) Player.SetUnlockState((PuzzleName)model.levelId, true);
        var diamonds = Player.GetGoods(GoodsType.Diamond);
        Hub.OpenOverallActivityUI(OverallActivityType.WorkShop);
        Settle(2);

        // The same five taps claim one gift in each pass, 30 diamonds for both together. After
        // that nothing is owed and the button leaves the cover.
        for (var i = 0; i < 2; i++) Click("CompleteMask/WelfareBtn", "puzzleBtn", "receiveBtn", "revBtn", "closeBtn");

        Assert.Equal(diamonds + 30, Player.GetGoods(GoodsType.Diamond));
        Assert.False(Game.Hand.Sight.CanTouch("CompleteMask/WelfareBtn"));
    }

    [Fact]
    public void AGiftForTheFortuneTowerIsCountedThere()
    {
        var gift = WelfareManager.Instance!.GetModel(OverallActivityType.Fortune)!.PuzzleDatas[0];
        Player.SetUnlockState((PuzzleName)LocalModelManager.Instance.WelfareConfig_WelfareFortunePuzzle.GetBeanById(1)!.Param, true);
        var tickets = FortuneManager.Instance.GetFreeTickets();

        // A claim that has failed can be made again.
        FailToReachServer(() => gift.SynReward(null));
        Click("YesBtnObj");
        // The failed attempt must leave the gift open, so this one pays. Exactly one more ticket
        // shows that the failure itself paid nothing.
        gift.SynReward(null);
        Settle();

        Assert.Equal((tickets + 1, WelfareItemStatus.Finished), (FortuneManager.Instance.GetFreeTickets(), gift.Status));
    }

    /// <summary>
    /// Entries read goods_amount, where 1 is Diamond and 2 is Coin. Those without two numbers are
    /// dropped, and of two entries for the same goods the later one counts, so 10 and 20 give 20.
    /// In a finished workshop 3 of goods 202 add 60 to 100 coins and 5 of goods 201 add 5 to 10,
    /// but without a coin entry beside them nothing is granted.
    /// </summary>
    [Theory]
    [InlineData("2_100,abc,3_x,y_9,4_5_6,1_10", false, "Coin 100, Diamond 10")]
    [InlineData("2_10,2_20", false, "Coin 20")]
    [InlineData("2_100,202_3", false, "Coin 100, WorkShopTicket 3")]
    [InlineData("2_100,202_3", true, "Coin 160")]
    [InlineData("201_5,2_10", true, "Coin 15")]
    [InlineData("202_3", true, "")]
    public void RewardsAreReadLenientlyAndAFinishedWorkshopPaysCoins(string reward, bool isFinished, string granted)
    {
        var model = new WelfareActivityModel(OverallActivityType.WorkShop, new Workshop(isFinished));
        model.AddParticipation(1, 0, reward, times: 5);

        var item = Assert.Single(model.PatiDatas);

        Assert.Equal(WelfareItemStatus.CanRecieve, item.Status);
        Assert.Equal(granted, string.Join(", ", item.GetRewardEx().Select(each => $"{each.Key} {each.Value}")));
    }

    [Fact]
    public void TicketsForAFinishedTowerArePaidInCoins()
    {
        ClimbTowerDiversifiedActivityManager.Instance.WinAll();
        Settle();
        // Read after the win has settled, so that anything paid for winning is not taken for the
        // 20 coins that the three tickets bring together.
        var coins = Player.GetGoods(GoodsType.Coin);
        WelfareRewards.Grant(new() { [GoodsType.ClimbTowerDiversifiedTicket] = 3 }, () => { }, () => { });
        Settle();
        Assert.Equal(coins + 20, Player.GetGoods(GoodsType.Coin));
    }

    [Fact]
    public void PiecesAndFlowersArePaidOnce()
    {
        WelfareRewards.Grant(new() { [GoodsType.ALICE_First_Piece] = 3, [GoodsType.WorkShopFlower] = 2 }, () => { }, () => { });
        Settle();
        // Compares whole amounts and not gains, so it relies on a player who starts without these
        // goods.
        Assert.Equal((3, 2), (Player.GetGoods(GoodsType.ALICE_First_Piece), Player.GetGoods(GoodsType.WorkShopFlower)));
    }

    [Fact]
    public void ClaimedGiftsAreRememberedForEachRound()
    {
        var workshop = new Workshop(isFinished: false);
        var model = new WelfareActivityModel(OverallActivityType.WorkShop, workshop);
        model.AddParticipation(1, 0, "2_10", times: 5);
        model.AddParticipation(2, 0, "2_10", times: 6);
        model.PatiDatas[0].SynReward(null);
        Settle();
        // A claimed gift moves behind the open ones, hence 2 before 1. Both are within reach, as
        // Workshop reports 7 participations and they ask for 5 and 6.
        Assert.Equal([(2, WelfareItemStatus.CanRecieve), (1, WelfareItemStatus.Finished)], Items());

        // The round is part of the storage key, so a new round finds no marks and the order goes
        // back to 1, 2. Returning to the old key brings the claimed mark back.
        workshop.Round++;
        Assert.Equal([(1, WelfareItemStatus.CanRecieve), (2, WelfareItemStatus.CanRecieve)], Items());
        workshop.Round--;
        Assert.Equal([(2, WelfareItemStatus.CanRecieve), (1, WelfareItemStatus.Finished)], Items());

        IEnumerable<(int Id, WelfareItemStatus Status)> Items() => model.PatiDatas.Select(item => (item.Id, item.Status));
    }

    [Fact]
    public void AClaimedGiftStaysAsItWasWhenTheWorkshopIsFinished()
    {
        var workshop = new Workshop(isFinished: false);
        var model = new WelfareActivityModel(OverallActivityType.WorkShop, workshop);
        model.AddParticipation(1, 0, "2_10,202_3", times: 5);
        var gift = Assert.IsType<WelfareItemPatiData>(model.PatiDatas[0]);
        gift.SynReward(null);
        Settle();
        (workshop.Times, workshop.IsFinished) = (0, true);
        // The claimed gift shows the 5 participations it asked for, neither the 7 of the claim nor
        // the 0 of now. Its three tickets are not turned into coins either, though the workshop is
        // finished.
        Assert.Equal((5, 3), (gift.CurTimes, gift.GetRewardEx()[GoodsType.WorkShopTicket]));
    }

    [Theory]
    [InlineData(GameState.WelfareClimbTowerPanel)]
    [InlineData(GameState.WelfareClimbTowerDiversifiedPanel)]
    public void ATowerHasNoWelfareAndSaysSo(GameState state)
    {
        Ui.ShowUI(state, UIGroup.SECOND);
        Settle();
        Assert.True(Panel<WelfarePanel>(state).NoItems.IsActive);

        Click("closeBtn");
        Assert.False(Ui.IsOpenPanel(state));
    }

    /// <summary>
    /// An activity whose state is set by hand. Its values are read at each call, so a change takes
    /// effect on a model that already exists.
    /// </summary>
    private sealed class Workshop(bool isFinished) : IWelfare
    {
        public int Round { get; set; } = 1;

        /// <summary>
        /// Starts above the 5 and 6 that the gifts here ask for, so they can be claimed from the
        /// beginning.
        /// </summary>
        public int Times { get; set; } = 7;

        public bool IsFinished { get; set; } = isFinished;

        public int GetParticipationTimes() => Times;

        public string GetLastTime() => "";

        public string GetWelfareDataKey() => $"test welfare {Round}";

        public bool IsActFinished() => IsFinished;

        public int GetLevelKitId() => 0;
    }
}
