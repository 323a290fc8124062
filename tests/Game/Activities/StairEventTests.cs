using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

public sealed class StairEventTests : ActivityTest
{
    private const PuzzleLevelEnterType Dinosaurs = PuzzleLevelEnterType.FASTFURIOUS;
    private const PuzzleLevelEnterType Troy = PuzzleLevelEnterType.TROY;
    private const PuzzleLevelEnterType ChangAn = PuzzleLevelEnterType.FLOURISHCHANGAN;
    private const PuzzleLevelEnterType Christmas = PuzzleLevelEnterType.UPSTAIR;

    [Theory]
    [InlineData(Dinosaurs)]
    [InlineData(Troy)]
    [InlineData(ChangAn)]
    [InlineData(Christmas)]
    public void ThePosterLeadsToTheBoardAndAWonStairLeadsUp(PuzzleLevelEnterType route)
    {
        var stairs = Open(route);
        var keys = stairs.GetHadKeyCount();
        for (var built = 1; built <= 3; built++)
        {
            Click("Start");
            Assert.Equal(keys - stairs.GetConsumeTicketCount(), stairs.GetHadKeyCount());
            new LevelHand(Game.App).FinishLevel();
            Settle(8);
            Click("LeaveBtn");
            Settle(3);
            Assert.Equal((built, keys), (stairs.GetFinishedLevelsInStair(0), stairs.GetHadKeyCount()));
            var caption = Texts.Get(built < 3 ? TextId.StairContinue : TextId.NextStair);
            Assert.Equal(caption, Game.App.World.FindComponent<StairStart>()!.Caption.Text);
        }

        Click("Start");
        Settle(2);
        Assert.Equal((1, keys - stairs.GetConsumeTicketCount()), (stairs.GetCurrentBattleStairIndex(), stairs.GetHadKeyCount()));
    }

    /// <summary>A model can have been built before, and its time counts for the stairs, too.</summary>
    [Fact]
    public void OnlyALevelThatWasFasterThanBeforeHasANewRecord()
    {
        const float Slow = 999, Fast = 0.1f;
        var levels = Open(Troy).StairDatas[0].Levels;
        foreach (var (level, best) in levels.Zip([Slow, Fast]))
        {
            UserDataManager.Instance.SetFloat($"{(PuzzleName)level.Id}_currentLevelTimeKey", best);
            Click("Start");
            new LevelHand(Game.App).FinishLevel();
            Settle(8);
            Assert.Equal(best == Slow, Game.App.World.FindComponent<StairVictory>()!.Record.ActiveSelf);
            Click("LeaveBtn");
            Settle(3);
        }
    }

    [Theory]
    [InlineData(Dinosaurs, Kit.DinosaurEmpire)]
    [InlineData(Christmas, Kit.Christmass)]
    public void TheLastWinOpensTheKitAndFinishesItsModelsOnce(PuzzleLevelEnterType route, Kit kit)
    {
        var stairs = Open(route);
        var before = Player.GetGoods(GoodsType.Coin);
        for (var stair = 0; stair < stairs.StairDatas.Count; stair++)
        {
            stairs.SetCurrentBattleStair(stair, -1);
            foreach (var level in stairs.GetStairAllLevelDatas(stair)) stairs.FinishCurrentStairBattleLevel((PuzzleName)level.Id);
        }

        Settle();
        Check();
        var coins = Player.GetGoods(GoodsType.Coin);
        Assert.Equal(Player.LevelsOf(kit).Sum(level => LevelCoins.For(Player.GetLevelDataById(level)!.Value.PieceNum)), coins - before);
        Game.Restart();
        Check();
        Assert.Equal(coins, Player.GetGoods(GoodsType.Coin));

        void Check()
        {
            Assert.All(Player.LevelsOf(kit), level => Assert.True(Player.GetIsUnlocked(level) && Player.GetFinishStatus(level)));
            Assert.Equal(route == Christmas ? 1 : 0, Player.GetGoods(GoodsType.PlayerCard_Christms));
        }
    }

    [Fact]
    public void AFinishedBoardWithoutATabLeadsToItsKit()
    {
        var stairs = Open(ChangAn);
        UIManager.Instance.HideAllUI();
        stairs.FinishStair(stairs.StairDatas.Count - 1);
        UIManager.Instance.ShowUI(GameState.FlourishChangAnChallengePanel);
        Settle(1);
        Click("YesBtnObj");
        Assert.True(UIManager.Instance.IsOpenPanel(GameState.KitInfoPanel));

        // So does the event's icon from now on, and the kit leads back to the city list.
        stairs.RecordParticipation();
        ClickIcon(ChangAn);
        Click("KitInfoPanel/closeBtn");
        Assert.Equal(GameState.MainUI, UIManager.Instance.CurrentScreen);
    }

    [Theory]
    [InlineData(Dinosaurs)]
    [InlineData(Christmas)]
    public void WhoGivesUpLosesTheStairAndTheKeys(PuzzleLevelEnterType route)
    {
        var stairs = Open(route);
        var keys = stairs.GetHadKeyCount();
        stairs.SetCurrentBattleStair(0, -1);
        stairs.FinishCurrentStairBattleLevel((PuzzleName)stairs.GetStairAllLevelDatas(0)[0].Id);
        Player.SetClimbTowerPuzzleProgress(PuzzleName.Windmill, "{}");
        Click("Start");
        Settle(10);
        Click("CloseBattleBtn");
        Click("LeaveStairBtn");
        Settle(6);
        Assert.Equal((0, keys - stairs.GetConsumeTicketCount()), (stairs.GetFinishedLevelsInStair(0), stairs.GetHadKeyCount()));
        Assert.True(Player.IsClimbTowerHaveProgress(PuzzleName.Windmill), "A climb tower has lost its interrupted level.");
        Click("Start");
    }

    [Theory]
    [InlineData(Dinosaurs, GameState.FastFuriousBuyPropsPanel)]
    [InlineData(Troy, GameState.TroyBuyPropsPanel)]
    [InlineData(ChangAn, GameState.FlourishChangAnBuyPropsAndTipsPanel)]
    public void TheClockStandsStillWhileALevelSellsTips(PuzzleLevelEnterType route, GameState shop)
    {
        var stairs = Open(route);
        Player.CostGoods(GoodsType.Tip, Player.GetGoods(GoodsType.Tip));
        Click("Start");
        Settle(10);
        stairs.AddWatchVideoTipsCount(stairs.GetMaxWatchVideoTipsCount());
        Click("tipBtn");
        Assert.True(UIManager.Instance.IsOpenPanel(shop));

        var clock = Game.App.World.FindComponent<LevelClock>()!;
        var left = clock.CurrentTime;
        Settle(5);
        Assert.Equal(left, clock.CurrentTime);
        UIManager.Instance.HideUI(shop);
        Settle(2);
        Assert.True(clock.CurrentTime < left);
    }

    [Fact]
    public void AtChristmasDiamondsBuyTenPropsOfWhichOneIsUsed()
    {
        var stairs = Open(Christmas);
        Player.CostGoods(GoodsType.Delay, Player.GetGoods(GoodsType.Delay));
        SetDiamonds(99);
        Click("Start");
        RunOutOfTime(stairs, GameState.ChristmasResultFailurePanel);
        Click("PackBtn");
        Assert.True(UIManager.Instance.IsOpenPanel(GameState.BuyTimePropsPanel));
        UIManager.Instance.HideUI(GameState.BuyTimePropsPanel);

        Player.AddGoods(GoodsType.Diamond, 101);
        Settle();
        Click("PackBtn");
        Settle(1);
        Assert.Equal((9, 100), (Player.GetGoods(GoodsType.Delay), Player.GetGoods(GoodsType.Diamond)));
        Assert.False(UIManager.Instance.IsOpenPanel(GameState.ChristmasResultFailurePanel));
    }

    [Fact]
    public void CityLevelsAndDiamondsBringKeysUpToTheDaysLimits()
    {
        var stairs = (StairEvent)Open(Troy);
        stairs.ChangeUpStairKeyCount(-300);
        SetDiamonds(60);
        Click("Start");
        Click("PlayBtn");
        Settle(1);
        Assert.True(UIManager.Instance.IsOpenPanel(GameState.MainUI));

        var hand = new LevelHand(Game.App);
        hand.Start(PuzzleName.Windmill, new() { IsReplay = true });
        hand.FinishLevel();
        PuzzleManager.Instance.ExitBattle();
        Settle(3);
        Assert.Equal(50, stairs.GetHadKeyCount());
        for (var level = 2; level <= 4; level++) StairEvent.OnCityLevelFinished();
        Assert.Equal((150, false), (stairs.GetHadKeyCount(), stairs.CanEarnKeys));

        Hub.OpenOverallActivityUI(stairs.Kind);
        Settle();
        stairs.ChangeUpStairKeyCount(-150);
        foreach (var diamonds in new[] { 50, 30, 0 })
        {
            Click("Start");
            Click("BuyBtn");
            Click("YesBtnObj");
            Settle(2);
            Assert.Equal((150, diamonds), (stairs.GetHadKeyCount(), Player.GetGoods(GoodsType.Diamond)));
            stairs.ChangeUpStairKeyCount(-150);
            Settle(2);
        }

        Assert.False(Game.App.World.FindComponent<StairStart>()!.Get<Engine.Button>()!.Interactable);
        TimeManager.Skip(TimeSpan.FromDays(1));
        stairs.FreshTicketByDate();
        Assert.Equal((300, true, 0), (stairs.GetHadKeyCount(), stairs.CanEarnKeys, stairs.GetTodayBuyTicketCount()));
    }

    /// <param name="few">What is left of fewer keys than a day gives.</param>
    /// <param name="many">What is left of more.</param>
    [Theory]
    [InlineData(Dinosaurs, 300, 400)]
    [InlineData(Troy, 300, 300)]
    [InlineData(ChangAn, 300, 300)]
    [InlineData(Christmas, 2, 2)]
    [InlineData(PuzzleLevelEnterType.ClimbTowerAroundWorld, 2, 400)]
    public void ANewDayTopsTheKeysUp(PuzzleLevelEnterType route, int few, int many)
    {
        var stairs = TimedActivities.Of(route)!;
        Run(stairs.OpenStateType);
        Player.AfData.Day = 2;
        Player.FirstWorldLevelCompleteCount = 35;
        foreach (var (left, next) in new[] { (1, few), (400, many) })
        {
            stairs.FreshTicketByDate();
            stairs.ChangeUpStairKeyCount(left - stairs.GetHadKeyCount());
            stairs.AddTodayBuyTicketCount(1);
            TimeManager.Skip(TimeSpan.FromDays(1));
            for (var visit = 0; visit < 2; visit++) stairs.FreshTicketByDate();
            Assert.Equal((next, 0), (stairs.GetHadKeyCount(), stairs.GetTodayBuyTicketCount()));
        }
    }

    [Fact]
    public void ThePacksWithKeysAreSoldInTheLastDays()
    {
        Player.AfData.Day = 2;
        Player.FirstWorldLevelCompleteCount = 35;
        var (trail, tour) = (ClimbTowerFastFuriousActivityManager.Instance, ClimbTowerAroundWorldActivityManager.Instance);
        foreach (var (stairs, days, isSold) in new (StairActivity Stairs, int Days, Func<bool> IsSold)[]
        {
            (trail, 8, trail.IsShowSpeedUpPackage), (tour, 14, tour.IsShowSpeedUpPackage),
        })
        {
            Run(stairs.OpenStateType);
            foreach (var minutes in new[] { -1, 1 })
            {
                var end = TimeManager.Now.AddDays(days).AddMinutes(minutes);
                Hub.GetActivityOpenStateData(stairs.OpenStateType)!.endTime = U2TimeUtils.ConvertDateTimeToInt(end);
                Assert.Equal((days, minutes, minutes < 0), (days, minutes, isSold()));
            }
        }
    }

    [Fact]
    public void WhoHoldsAllKeysIsToldSoAndPaysNothing()
    {
        var stairs = Open(Troy);
        SetDiamonds(60);
        new StairEntry(Troy, stairs).BuyKey(10, () => { });
        Settle(1);
        Assert.Equal((300, 60), (stairs.GetHadKeyCount(), Player.GetGoods(GoodsType.Diamond)));
        Click("CommonDialog/YesBtnObj");
    }

    [Fact]
    public void EachPosterTellsItsOwnStoryOnce()
    {
        Player.AfData.Day = 2;
        Player.FirstWorldLevelCompleteCount = 35;
        foreach (var (type, poster) in new[]
        {
            (ActivityOpenStateType.ChangAn, GameState.FlourishChangAnPublicityPanel),
            (ActivityOpenStateType.FastFurious, GameState.FastFuriousPublicityPanel),
            (ActivityOpenStateType.ClimbTowerAroundWorld, GameState.ClimbTowerAroundWorldPublicityPanel),
        })
        {
            Run(type);
            foreach (var isFirst in new[] { true, false })
            {
                UIManager.Instance.ShowUI(poster, UIGroup.SECOND);
                Settle(2);
                Assert.Equal(isFirst, Game.App.World.FindComponent<StairPoster>()!.Opening.ActiveSelf);
                UIManager.Instance.HideUI(poster);
            }
        }
    }

    [Fact]
    public void AnIconInTheCityListMovesWhileItsKeysSufficeForALevel()
    {
        Player.AfData.Day = 2;
        Player.FirstWorldLevelCompleteCount = 35;
        PuzzleLevelEnterType[] routes =
            [Dinosaurs, Troy, ChangAn, Christmas, PuzzleLevelEnterType.ClimbTowerDiversified, PuzzleLevelEnterType.ClimbTowerAroundWorld];
        var events = Array.ConvertAll(routes, route => TimedActivities.Of(route)!);
        foreach (var stairs in events) Run(stairs.OpenStateType);
        foreach (var missing in new[] { 0, 1 })
        {
            foreach (var stairs in events) stairs.ChangeUpStairKeyCount(stairs.GetConsumeTicketCount() - missing - stairs.GetHadKeyCount());
            UIManager.Instance.HideAllUI();
            UIManager.Instance.ShowUI(GameState.MainUI);
            Settle(1);
            var icons = Game.App.World.FindComponents<StairEntrance>().Where(entrance => routes.Contains(entrance.Route)).ToList();
            Assert.Equal(routes.Length, icons.Count);
            Assert.All(icons, icon => Assert.Equal(missing == 0, icon.Icon.Enabled));
        }
    }

    [Fact]
    public void WhoBecomesAMemberBesideTheBoardIsToldOnceOfTheLongerTime()
    {
        Open(Dinosaurs);
        Click("VipBtn");
        Click("VipTipsInfo/YesBtn", "MorePrivilegesBtn", "BuyBtn", "YesBtnObj", "PaymentSheet/ConfirmBtn", "YesBtnObj");
        Assert.Contains(Texts.Get(TextId.VipTimePerk), DialogText);
        Click("YesBtnObj");
        SubscriptionDataManager.Instance.BuySuccess("""{"expires":"4000000000000"}""");
        Settle();
        Assert.False(UIManager.Instance.IsOpenPanel(GameState.CommonDialog));
    }

    [Fact]
    public void ANewcomerSeesNoStairEventOnTheFirstDay()
    {
        Run(ActivityOpenStateType.FastFurious);
        Assert.Equal(1, Player.GetDay());
        Assert.False(TimedActivities.Of(Dinosaurs)!.IsActivated());
        TimeManager.Skip(TimeSpan.FromDays(1));
        Assert.True(TimedActivities.Of(Dinosaurs)!.IsActivated());
    }

    /// <summary>Goes by the event's icon in the city list. The second day has just begun, so the board itself brings its keys.</summary>
    private StairActivity Open(PuzzleLevelEnterType route)
    {
        var stairs = TimedActivities.Of(route)!;
        Run(stairs.OpenStateType);
        Player.AfData.Day = 2;
        ClickIcon(route);
        Click("StartBtn");
        Settle(1);
        return stairs;
    }

    private void ClickIcon(PuzzleLevelEnterType route)
    {
        UIManager.Instance.HideAllUI();
        UIManager.Instance.ShowUI(GameState.MainUI);
        Settle(1);
        Game.App.World.FindComponents<StairEntrance>().First(entrance => entrance.Route == route).OnEnterClick();
        Settle(1);
    }

    private void SetDiamonds(int count)
    {
        Player.AddGoods(GoodsType.Diamond, count);
        Settle();
        Player.CostGoods(GoodsType.Diamond, Player.GetGoods(GoodsType.Diamond) - count);
        Settle();
    }

    private void RunOutOfTime(StairActivity stairs, GameState failure)
    {
        PuzzleManager.Instance.HoldCountdown(false);
        Settle(stairs.GetLevelTargetTime(PuzzleManager.Instance.CurrentLevel) + 60);
        Assert.True(UIManager.Instance.IsOpenPanel(failure));
    }
}
