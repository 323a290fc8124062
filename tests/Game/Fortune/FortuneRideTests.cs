using Brenvale.Desktop;
using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Characters;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Activities;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Fortune;

public sealed class FortuneRideTests : ActivityTest
{
    private const int Top = FortuneTowerData.TopFloor;

    public FortuneRideTests()
    {
        Run(ActivityOpenStateType.Fortune);
        Unlock(FunctionIdType.Fortune);
    }

    private static FortuneManager Tower => FortuneManager.Instance;

    [Fact]
    public void ARideToTheTopBringsAModelAndFillsTheStorageOnce()
    {
        var model = Tower.ModelHandler.Next!.Level;
        Ride(Top);
        Assert.Equal(model, Tower.TopPrize!.Model);
        Assert.True(Player.GetIsUnlocked(model));
        var won = Tower.GetRewardCache();
        Assert.NotEmpty(won);

        Game.KillHere();
        Game.Restart();
        Settle();
        Assert.Empty(Tower.GetRewardCache());
        Assert.Equal(won.Where(IsFragment), Tower.GetRewardStorage());
        Assert.Equal(won.Where(entry => !IsFragment(entry)).Sum(entry => entry.Value), Pieces);

        Game.Restart();
        Settle();
        Assert.Equal(won.Where(IsFragment), Tower.GetRewardStorage());
    }

    [Fact]
    public void AKillBeforeTheTopsModelWasGivenDoesNotCostIt()
    {
        var model = Tower.ModelHandler.Next!.Level;
        Ride(Top);
        Player.SetUnlockState(model, false);
        Game.KillHere();
        Game.Restart();
        Settle();
        Assert.True(Player.GetIsUnlocked(model));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AfterAKillTheRideWaitsOnItsFloorWithItsRewards(bool isOnBomb)
    {
        PlanBombOnFloorSeven();
        Ride(6);
        var won = Tower.GetRewardCache();
        if (isOnBomb) Assert.True(Tower.FloorDrawCard(2)[2].IsBomb);

        Game.KillHere();
        Game.Restart();
        Settle();
        Assert.Equal((true, isOnBomb, 6), (Tower.HasOpenRide, Tower.IsGotBomb, Tower.GetCurFloorId()));
        Assert.Equal(won, Tower.GetRewardCache());
        Assert.Empty(Tower.GetRewardStorage());

        Tower.TowerStart();
        if (isOnBomb)
        {
            Tower.FloorRelive(EFortuneReliveType.Common);
            PlanBombOnFloorSeven();
            Assert.False(Tower.FloorDrawCard(0)[0].IsBomb);
        }

        Tower.TowerQuit(isGiveUp: false);
        Assert.True(won.All(entry => !IsFragment(entry) || Tower.GetRewardStorage()[entry.Key] >= entry.Value));
    }

    [Fact]
    public void ALoginOnAnotherDeviceLeavesTheWaitingRideUncollected()
    {
        // The save counts the ride, and its floors are on the first device.
        FortuneKeys.Rides.Value++;
        Tower.ResetDataFromServer();
        Assert.False(Tower.RewardHandler.IsCollected);
    }

    [Theory]
    [InlineData("hwglobal", 2)]
    [InlineData("cnArm", 1)]
    public void ANewDayTopsUpTheFreeRidesAndKeepsSavedOnes(string channel, int free)
    {
        KitSettings.Channel = channel;
        Tower.CostFreeTicket(9);
        StartNextDay();
        Assert.Equal(free, Tower.GetFreeTickets());

        Tower.CostFreeTicket(free);
        Assert.Equal(channel == "cnArm" ? FortuneTokenType.Video : FortuneTokenType.Buy, Tower.GetCurTokenType());
        Assert.Equal(channel == "cnArm", Tower.GetRecoverFreeTicketCountDown() is null);
        StartNextDay();
        Assert.Equal(free, Tower.GetFreeTickets());

        Tower.AddFreeTicket(5);
        StartNextDay();
        Assert.Equal(free + 5, Tower.GetFreeTickets());
    }

    [Fact]
    public void AMemberBeginsEachDayWithTwoRidesAndWaitsAfterTheSecond()
    {
        KitSettings.Channel = "cnArm";
        VipDataManager.Instance.BuyMonthCardSuccess();
        Tower.ReceiveVipPackage();
        foreach (var (free, vip, left) in new[] { (2, 0, (2, 0)), (0, 0, (1, 1)), (0, 1, (1, 1)), (1, 0, (1, 1)) })
        {
            (FortuneKeys.FreeTickets.Value, FortuneKeys.VipTickets.Value) = (free, vip);
            SkipTo(TimeManager.Now.AddDays(1));
            Tower.ResetDataFromServer();
            Settle();
            Assert.Equal(left, (Tower.GetFreeTickets(), Tower.GetVipTickets()));
        }

        Tower.CostFreeTicket(1);
        Assert.Null(Tower.GetRecoverFreeTicketCountDown());
        Tower.CostVipTicket(1);
        Assert.NotNull(Tower.GetRecoverFreeTicketCountDown());
    }

    [Fact]
    public void ANewDayThatBeginsWithoutTheServerTopsUpTheFreeRidesOnceItAnswers()
    {
        Tower.CostFreeTicket(9);
        Game.App.Get<LocalServer>().Stop();
        SkipTo(TimeManager.Now.Date.AddDays(1).AddHours(1));
        Assert.Equal(0, Tower.GetFreeTickets());

        Game.App.Get<LocalServer>().Start();
        Game.Settle(61);
        Assert.Equal(2, Tower.GetFreeTickets());
    }

    [Fact]
    public void AMailGivesFragmentsTicketsAndCouponsOnce()
    {
        Tower.AddStorage(8, 5);
        var tickets = Tower.GetFreeTickets();
        MailGrants.Apply(new()
        {
            ItemRewards =
            [
                new("FortuneRewardStorage_22", "8_2,75_1"), new("FortuneTodayFreeTicketCountKey_22", "3"),
                new("FortuneReliveCouponKey_22", "2"),
            ],
        });
        Assert.Equal((7, 1), (Tower.GetRewardStorage()[8], Tower.GetRewardStorage()[75]));
        Assert.Equal((tickets + 3, 2), (Tower.GetFreeTickets(), Tower.GetReliveCoupon()));
    }

    [Fact]
    public void ASafeFloorGivesTheRarestFragmentToWhomLacksOnlyThat()
    {
        const int Rarest = (int)FragmentType.Fortune_Special_RareFrag;
        foreach (var need in Tower.ModelHandler.LockedModels.SelectMany(model => model.FragList).Where(need => need.ItemId != Rarest))
            Tower.AddStorage(need.ItemId, need.ItemCount);
        FortuneHierarchyManager.Instance.Apply(new() { fortuneFloorCfgGPConfig = new(1, _ => TowerFloorFlag.GiveFragment) });
        Ride(FortuneTowerData.FloorsToSafety);
        Assert.Contains(Rarest, Tower.GetRewardCache().Keys);
    }

    [Theory]
    [InlineData(TowerFloorFlag.Normal, "balloon coin crown piece")]
    [InlineData(TowerFloorFlag.GiveFragment, "balloon coin crown piece")]
    [InlineData(TowerFloorFlag.NotGiveFragment, "balloon coin piece")]
    [InlineData(TowerFloorFlag.GiveCharactorFragment, "piece")]
    [InlineData(TowerFloorFlag.NotGiveCharactorFragment, "balloon coin crown")]
    public void APlanDecidesWhatASafeFloorCanGive(TowerFloorFlag flag, string rewards)
    {
        FortuneHierarchyManager.Instance.Apply(new() { fortuneFloorCfgGPConfig = new(1, _ => flag) });
        HashSet<string> given = [];
        for (var ride = 0; ride < 100; ride++)
        {
            Tower.BeginRide(isNew: true);
            given.Add(NameOf(Tower.TowerData.Floors[FortuneTowerData.FloorsToSafety - 1].Reward));
            Tower.TowerData.Clear();
        }

        Assert.Equal(rewards, string.Join(' ', given.Order()));

        static string NameOf(FortuneItemData reward) => (FragmentType)reward.ItemId switch
        {
            FragmentType.Fortune_Cmn1_SilverCoin => "coin",
            FragmentType.Fortune_Cmn3_Balloon => "balloon",
            FragmentType.Fortune_Special_RareFrag => "crown",
            _ => "piece",
        };
    }

    [Fact]
    public void AfterFifteenRidesWithoutAPieceOfTheCharacterTheNextBringsSome()
    {
        FortuneKeys.RidesWithoutPiece.Value = 15;
        Ride(FortuneTowerData.FloorsToSafety);
        Assert.Contains(Tower.GetRewardCache().Keys, FragmentManager.Instance.IsCharacterFrag);
        Tower.TowerQuit(isGiveUp: false);
        Assert.Equal(0, FortuneKeys.RidesWithoutPiece.Value);
    }

    [Theory]
    [InlineData(1, true, false, true)]
    [InlineData(0, true, false, false)]
    [InlineData(0, false, false, true)]
    [InlineData(1, true, true, false)]
    [InlineData(1, false, true, true)]
    public void TheEntranceCallsWhileARideOrASpinIsFree(int tickets, bool wasSpun, bool isOnlyWheelLeft, bool calls)
    {
        FortuneKeys.FreeTickets.Value = tickets;
        FortuneKeys.VideosToday.Value = 1;
        TurnTableKeys.FreeSpins.Value = wasSpun ? 1 : 0;
        if (isOnlyWheelLeft)
        {
            foreach (var model in Tower.ModelHandler.Models) Player.SetUnlockState(model.Level, true);
            Tower.Character!.AvatarUnlockList.AddRange([CharacterForm.First, CharacterForm.Second]);
        }

        Assert.Equal(calls, Tower.IsShowRedPoint());
    }

    [Theory]
    [InlineData(12, 0, false, 0, true)]
    [InlineData(2, 0, false, 0, false)]
    [InlineData(12, 1, false, 0, false)]
    [InlineData(12, 0, true, 1, false)]
    [InlineData(12, 0, true, 0, true)]
    public void ThePackIsOfferedInTheLastDaysToWhomNoTicketIsLeft(int days, int tickets, bool isMember, int vipTickets, bool isOffered)
    {
        SkipTo(TimeManager.Now.AddDays(days));
        FortuneKeys.FreeTickets.Value = tickets;
        FortuneKeys.HasVipPackage.IsSet = isMember;
        FortuneKeys.VipTickets.Value = vipTickets;

        Assert.Equal(isOffered, Tower.IsShowSpeedUpPackagePanelByActive());
    }

    [Fact]
    public void WhatABundleOfGoodsHoldsForTheTowerIsCountedThere()
    {
        var tickets = Tower.GetFreeTickets();
        GoodsTeams.Grant(GoodsType.FortuneTicket, 2, coinScene: 0);
        GoodsTeams.Grant(GoodsType.FortuneRelive, 3, coinScene: 0);
        GoodsTeams.Grant(GoodsType.FortuneDirect, 4, coinScene: 0);
        Assert.Equal((tickets + 2, 3, 4), (Tower.GetFreeTickets(), Tower.GetReliveCoupon(), Tower.GetDirectCoupon()));
    }

    [Fact]
    public void WhoHadTheVipPerksOfAnEarlierVersionGetsTheirPack()
    {
        FortuneKeys.Guide.Value = 1;
        Tower.ResetDataFromServer();
        Assert.False(Tower.IsGotVipPackage());

        VipDataManager.Instance.BuyMonthCardSuccess();
        FortuneKeys.Guide.Value = 1;
        Tower.ResetDataFromServer();
        Assert.Equal((true, 1, true), (Tower.IsGotVipPackage(), Tower.GetReliveVipChance(), Tower.IsGuideComplete()));
    }

    [Fact]
    public void LuckGrowsWithTheDaysAwayAndFallsAfterFloorsWithoutABomb()
    {
        Tower.SkipGuide();
        FortuneHierarchyManager.Instance.Apply(new() { fortuneFloorCfgGPConfig = new(1, _ => TowerFloorFlag.NotBoom) });
        Assert.Equal([30, 30, 32, 31], new[] { (0, 3), (1, 3), (3, 3), (0, 10) }.Select(each => LuckAfter(each.Item1, each.Item2)));

        float LuckAfter(int daysAway, int floors)
        {
            SkipTo(TimeManager.Now.AddDays(daysAway));
            Ride(floors);
            Tower.TowerQuit(isGiveUp: false);
            return Tower.GetLuckyRate();
        }
    }

    [Fact]
    public void BombsComeMoreOftenToTheUnluckyAndAboveButNotOnSafeFloors()
    {
        Assert.True(PercentAt(8, luck: 25) > PercentAt(8, luck: 30) && PercentAt(8, luck: 30) > PercentAt(8, luck: 35));
        Assert.Equal(PercentAt(8, luck: 30), PercentAt(9, luck: 30));
        Assert.True(PercentAt(10, luck: 30) > PercentAt(9, luck: 30));

        static float PercentAt(int top, float luck)
        {
            var chance = new FortuneBombChance();
            chance.Start(null, luck);
            for (var floor = 1; floor <= top; floor++) chance.Rise(floor);
            return chance.Percent;
        }
    }

    [Fact]
    public void AKitCostsAboutSixteenRidesOfFiveFloors()
    {
        var rides = Enumerable.Range(0, 60).Select(_ => FortuneRobot.Simulate().Rides).ToList();
        Assert.InRange(rides.Average(), 14, 18);
    }

    private static void PlanBombOnFloorSeven()
    {
        Tower.SkipGuide();
        FortuneHierarchyManager.Instance.Apply(new()
        {
            fortuneFloorCfgGPConfig = new(1, floor => floor == 7 ? TowerFloorFlag.Boom : TowerFloorFlag.NotBoom),
        });
    }

    private void StartNextDay()
    {
        SkipTo(TimeManager.Now.Date.AddDays(1).AddHours(1));
        Settle(61);
    }

    private static int Pieces => Tower.Character!.GetHadPieceCount(CharacterForm.First);

    private static bool IsFragment(KeyValuePair<int, int> entry) => !FragmentManager.Instance.IsCharacterFrag(entry.Key);

    private static void Ride(int floors)
    {
        Tower.TowerStart();
        for (var floor = 0; floor < floors; floor++) Tower.FloorDrawCard(floor % 4);
        Assert.Equal(floors, Tower.GetCurFloorId());
    }
}
