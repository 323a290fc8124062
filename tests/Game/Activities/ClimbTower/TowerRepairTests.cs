using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Activities.LimitedCollect;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Home;
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities.ClimbTower;

/// <summary>Towers whose stored progress has gaps, and whose tables have.</summary>
public sealed class TowerRepairTests : ActivityTest
{
    public TowerRepairTests()
    {
        Player.FirstWorldLevelCompleteCount = 35;
        Tower.RecordParticipation();
        Run(ActivityOpenStateType.ClimbTowerDiversified);
    }

    private static ClimbTowerDiversifiedActivityManager Tower => ClimbTowerDiversifiedActivityManager.Instance;

    private static int Top => Tower.StairDatas.Count - 1;

    /// <param name="won">The last stair whose levels are all built; -1 for the top one.</param>
    /// <param name="hasCard">Whether its card was turned.</param>
    /// <param name="stored">The stair on which the player was.</param>
    /// <param name="repaired">Where the player goes on; -1 for the top.</param>
    [Theory]
    [InlineData(2, false, -1, 2)]
    [InlineData(2, true, -1, 3)]
    [InlineData(2, false, 2, 2)]
    [InlineData(2, true, 3, 3)]
    [InlineData(2, true, 5, 3)]
    [InlineData(-1, true, 0, -1)]
    public void WhoHasWonAStairGoesOnThere(int won, bool hasCard, int stored, int repaired)
    {
        if (won < 0) won = Top;
        for (var stair = 0; stair <= won; stair++)
        {
            Tower.StairDatas[stair].Finish();
            if (stair < won || hasCard) Tower.StairDatas[stair].SetRewardFragmentID(LevelRandomTeam.Bomb, 0);
        }

        Tower.SetCurrentBattleStair(stored, -1);
        Tower.ResetDataFromServer();
        Assert.Equal((repaired < 0 ? Top : repaired, won), (Tower.GetCurrentBattleStairIndex(), Tower.HadFinishStairIndex()));
        Assert.Equal(!hasCard, Tower.IsCardDue(won));
    }

    [Fact]
    public void AWonStairHasAllItsLevels()
    {
        Tower.FinishStair(1);
        Tower.StairDatas[1].QuitStair();
        Tower.ResetDataFromServer();
        Assert.Equal(3, Tower.GetFinishedLevelsInStair(1));
        Tower.FinishStair(0);
        Assert.Equal(1, Tower.HadFinishStairIndex());
    }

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
        Assert.Equal((true, false), (Player.IsAllLevelUnlockedInKit((Kit)row.KitId), Tower.IsStairFinished(0)));
        Assert.True(Tower.IsFinishedByKitId((Kit)row.KitId));

        // Its own kit takes the whole climb.
        foreach (var level in Player.LevelsOf((Kit)Tower.GetLevelKitId())) Player.SetUnlockState(level, true);
        Assert.False(Tower.IsFinishedByKitId((Kit)Tower.GetLevelKitId()));
    }

    [Fact]
    public void ItsOwnProductWinsTheWholeClimb()
    {
        LocalModelManager.Instance.UpStair_ActivityItem.GetBeanById(80)!.ProductEnumId = (int)PayProductEnum.AnniversaryAddTime;
        var tower = new ClimbTowerDiversifiedActivityManager();
        tower.BuyGiftSuccess("another product");
        Assert.Equal((false, 0), (tower.IsFinished(), tower.GetKitSuiteFaultTolerantVal()));
        tower.BuyGiftSuccess(PayMgr.Instance.GetProductIdByProductIdEnum(PayProductEnum.AnniversaryAddTime));
        Assert.Equal((true, tower.GetLevelKitId()), (tower.IsFinished(), tower.GetKitSuiteFaultTolerantVal()));
        Assert.True(Player.IsAllLevelUnlockedInKit((Kit)tower.GetLevelKitId()));
    }

    [Fact]
    public void TheTasksAndTheCollectionOfAReleaseKnowOneTower()
    {
        ReleaseTower[] towers = [Tower, ClimbTowerFragmentActivityManager.Instance];
        Assert.Single(towers, tower => ((ITaskActivity)tower).Counts(DailyTaskNewType.JoinClimbTower));
        Assert.Single(towers, tower => ((ICollectSource)tower).CollectSource == LimitedCollectActivityType.Climb);
        Assert.Single(towers, tower => ((IRankedKit)tower).RankBoardOf((Kit)tower.GetLevelKitId()) is not null);
    }

    [Fact]
    public void ALevelIsRevivedOnceHoweverOftenThePlayerTaps()
    {
        var revived = 0;
        var pack = StairScreens.Of(PuzzleLevelEnterType.UPSTAIR).TimePack!;
        var revival = new StairRevival(Tower, StairScreens.Of(PuzzleLevelEnterType.ClimbTowerDiversified), () => revived++);
        Own(GoodsType.Delay, 5);
        Own(GoodsType.Diamond, pack.Diamonds * 2);
        for (var tap = 0; tap < 2; tap++) revival.UseProp();
        Settle();
        Assert.Equal((4, 1), (Player.GetGoods(GoodsType.Delay), revived));

        for (var tap = 0; tap < 2; tap++) revival.BuyProps(pack);
        Settle();
        Assert.Equal((4 + pack.Count - 1, 2), (Player.GetGoods(GoodsType.Delay), revived));
        Assert.Equal(pack.Diamonds, Player.GetGoods(GoodsType.Diamond));
    }

    /// <param name="damage">What is wrong with one stair.</param>
    [Theory]
    [InlineData("times")]
    [InlineData("board")]
    [InlineData("stair")]
    public void ADamagedStairClosesItsTower(string damage)
    {
        var tables = LocalModelManager.Instance;
        var stair = tables.UpStair_ActivityDatas.GetBeanById(8004)!;
        switch (damage)
        {
            case "times": stair.BattleTargetTime = "80"; break;
            case "board": stair.RandomTeamId = 999; break;
            default: tables.UpStair_ActivityItem.GetBeanById(80)!.RelateDatas = "8001_999"; break;
        }

        var tower = new ClimbTowerDiversifiedActivityManager();
        Assert.Equal((0, false), (tower.StairDatas.Count, tower.IsActivated()));
    }

    /// <param name="number">The music in the tower's row.</param>
    /// <param name="music">What its levels play.</param>
    [Theory]
    [InlineData(2, 2)]
    [InlineData(0, 1)]
    [InlineData(999, 1)]
    public void ATowerWithoutMusicOfItsOwnPlaysTheFirst(int number, int music)
    {
        LocalModelManager.Instance.UpStair_ActivityItem.GetBeanById(80)!.MusicId = number;
        Assert.Equal(music, new ClimbTowerDiversifiedActivityManager().GetLevelMusicId());
    }

    /// <param name="prizes">The prizes of the ranking in the tower's row.</param>
    /// <param name="frame">The frame that its first places win.</param>
    [Theory]
    [InlineData("1:IconBg109", PlayerIconBg.IconBg109)]
    [InlineData("1:IconBgNone", PlayerIconBg.IconBg110)]
    [InlineData("1:109", PlayerIconBg.IconBg110)]
    [InlineData("", PlayerIconBg.IconBg110)]
    public void TheRankingWinsTheTowersFrameUnlessItsRowHasAnother(string prizes, PlayerIconBg frame)
    {
        LocalModelManager.Instance.UpStair_ActivityItem.GetBeanById(80)!.RankListRewardList = prizes;
        Assert.Equal(frame, new ClimbTowerDiversifiedActivityManager().GetCurrIconBg());
    }

    [Fact]
    public void OldEditionsAreForgottenOneAfterTheOther()
    {
        var handled = new StoredInt("DeleteClimbTowerBattleSuccessId") { Value = 74 };
        StoredInt[] keys = [.. new[] { 75, 76 }.Select(edition => new StoredInt(Tower.KeyOf("FinishedStairIndexKey", edition)))];
        foreach (var key in keys) key.Value = 1;
        foreach (var key in keys)
        {
            // They come again until they are deleted.
            for (var login = 0; login < 2; login++) Assert.Equal([key.Name], OldTowerKeys.TakeNext());
            key.Remove();
        }

        Assert.Empty(OldTowerKeys.TakeNext());
        Assert.Equal(76, handled.Value);
    }
}
