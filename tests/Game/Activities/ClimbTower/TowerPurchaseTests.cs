/*
 * Follows goods, keys, kit products and revivals from the call that pays for them to the counts
 * they change. Some cases alter a row of the shared config table to give an edition a product that
 * can be looked up, and then report that product as bought. Others repeat a call before Settle, to
 * show that impatient taps are charged once.
 */
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Store;

namespace Brenvale.Game.Tests.Activities;

/// <summary>What a player buys or is given for a tower.</summary>
public sealed class TowerPurchaseTests : ClimbTowerScreenTest
{
    public TowerPurchaseTests() => Begin(Tower);

    [Fact]
    public void WhatABundleOfGoodsHoldsForTheTowerIsCountedThere()
    {
        var (keys, tickets) = (Tower.GetHadKeyCount(), Tower.GetCardVolumeTicket());
        GoodsTeams.Grant(GoodsType.ClimbTowerDiversifiedTicket, 2, coinScene: 0);
        GoodsTeams.Grant(GoodsType.ClimbTowerDiversifiedFlipCardsVouchers, 3, coinScene: 0);
        Assert.Equal((keys + 2, tickets + 3), (Tower.GetHadKeyCount(), Tower.GetCardVolumeTicket()));
    }

    /// <param name="bought">How many keys the player has bought today; three are sold.</param>
    /// <param name="diamonds">What is left of a hundred diamonds.</param>
    [Theory]
    [InlineData(2, 80)]
    [InlineData(3, 100)]
    public void AfterTheThirdKeyOfADayNoDiamondsAreTaken(int bought, int diamonds)
    {
        Own(GoodsType.Diamond, 100);
        // With two bought, the third key is sold and 100 - 20 = 80 diamonds remain; with three
        // bought, the call leaves the hundred untouched.
        Tower.AddTodayBuyTicketCount(bought);
        Tower.BuyKeys(20, 5);
        Settle();
        Assert.Equal(diamonds, Player.GetGoods(GoodsType.Diamond));
    }

    [Fact]
    public void TheProductOfAnotherEditionOpensItsKitAndWinsNoStair()
    {
        const int Edition = 1;
        var row = LocalModelManager.Instance.UpStair_ActivityItem.GetBeanById(Edition)!;
        row.ProductEnumId = (int)PayProductEnum.AnniversaryAddTime;
        Tower.BuyGiftSuccess(PayMgr.Instance.GetProductIdByProductIdEnum(PayProductEnum.AnniversaryAddTime), isRestore: true);
        // The restored product opens the levels of its own edition's kit, while the present tower
        // does not gain even its first stair.
        Assert.Equal((true, false), (Player.IsAllLevelUnlockedInKit((Kit)row.KitId), Tower.IsStairFinished(0)));
        Assert.True(Tower.IsFinishedByKitId((Kit)row.KitId));

        // Its own kit takes the whole climb.
        foreach (var level in Player.LevelsOf((Kit)Tower.GetLevelKitId())) Player.SetUnlockState(level, true);
        // Open levels are enough for the kit of another edition, but not for that of the present
        // one.
        Assert.False(Tower.IsFinishedByKitId((Kit)Tower.GetLevelKitId()));
    }

    [Fact]
    public void ItsOwnProductWinsTheWholeClimb()
    {
        var row = LocalModelManager.Instance.UpStair_ActivityItem.GetBeanById(Tower.ActivityId)!;
        row.ProductEnumId = (int)PayProductEnum.AnniversaryAddTime;
        // Built after the row is changed, so that whatever the manager reads while it is built
        // already has this product.
        var tower = new ClimbTowerDiversifiedActivityManager();
        tower.BuyGiftSuccess("another product");
        // A product that is not the tower's own must leave no trace: no finished climb, and 0
        // where the kit's number stands after the right purchase.
        Assert.Equal((false, 0), (tower.IsFinished(), tower.GetKitSuiteFaultTolerantVal()));
        tower.BuyGiftSuccess(PayMgr.Instance.GetProductIdByProductIdEnum(PayProductEnum.AnniversaryAddTime));
        Assert.Equal((true, tower.GetLevelKitId()), (tower.IsFinished(), tower.GetKitSuiteFaultTolerantVal()));
        Assert.True(Player.IsAllLevelUnlockedInKit((Kit)tower.GetLevelKitId()));
    }

    [Fact]
    public void ALevelIsRevivedOnceHoweverOftenThePlayerTaps()
    {
        var revived = 0;
        var pack = StairScreens.Of(PuzzleLevelEnterType.UPSTAIR).TimePack!;
        var revival = new StairRevival(Tower, StairScreens.Of(PuzzleLevelEnterType.ClimbTowerDiversified), () => revived++);
        Own(GoodsType.Delay, 5);
        // Enough for two packs, so a lack of diamonds cannot be what stops the second purchase.
        Own(GoodsType.Diamond, pack.Diamonds * 2);
        for (var tap = 0; tap < 2; tap++) revival.UseProp();
        Settle();
        // Two taps use one prop, 5 - 1 = 4, and revive once.
        Assert.Equal((4, 1), (Player.GetGoods(GoodsType.Delay), revived));

        for (var tap = 0; tap < 2; tap++) revival.BuyProps(pack);
        Settle();
        // The purchase revives at once with one prop of the new pack, hence the pack's count less
        // one on top of the 4.
        Assert.Equal((4 + pack.Count - 1, 2), (Player.GetGoods(GoodsType.Delay), revived));
        Assert.Equal(pack.Diamonds, Player.GetGoods(GoodsType.Diamond));
    }
}
