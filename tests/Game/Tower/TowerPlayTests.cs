using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Game.Store;
using Brenvale.Game.Tower;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Tower;

public sealed class TowerPlayTests : IDisposable
{
    private readonly TestGame game = new(PlayerStage.Rich);

    public TowerPlayTests()
    {
        Towers.SetAutoFinishPropGuideVal(1);
        SkipUntil(() => Towers.GetActivityState() == ActivityOpenStateEnum.Started);
    }

    private static TowerDataManager Towers => TowerDataManager.Instance;

    private Hand Hand => game.Hand;

    public void Dispose() => game.Dispose();

    [Fact]
    public void AWonFloorPaysTokensAndTheNextOneCanBeBuilt()
    {
        Enter(TowerAttributeValue.Activity);
        Hand.Click("StartBtn");
        StartWithThree();
        new LevelHand(game.App, Hand).FinishLevel();
        TakeReward();

        Assert.Equal((22, 4, 2), (Owned(GoodsType.Tower_Token), Owned(GoodsType.Tower_Ticket), Towers.NextFloor?.towerId));
    }

    [Fact]
    public void TheAnnouncementPromisesNoModelsToOwnersOfTheKit()
    {
        var player = PlayerDataManager.Instance;
        player.GetKitLevelList((Kit)Towers.GetLevelKitId()).ForEach(level => player.SetUnlockState((PuzzleName)level, true));
        UIManager.Instance.ShowUI(GameState.TowerPopPanel);
        game.App.RunUntilIdle();
        Assert.Equal(Texts.Get(TextId.TowerPaysGoods), game.App.World.FindComponent<TowerPopPanel>()!.PosterText.Text);
    }

    [Fact]
    public void ARewardThatWasLeftWaitsInTheTower()
    {
        Enter(TowerAttributeValue.Activity);
        Hand.Click("StartBtn");
        StartWithThree();
        new LevelHand(game.App, Hand).FinishLevel();
        LeaveResult("BackBtn");
        OverallActivityManager.Instance.RequestActivityOpenStateData(false);
        game.App.RunUntilIdle();
        Assert.True(Towers.IsShowTowerRedPoint());
        Hand.Click("LostRewardObj");
        game.App.RunUntilIdle();
        Hand.Click("GetBtn");
        game.App.RunUntilIdle();
        Towers.Load();
        game.App.RunUntilIdle();

        Assert.Equal((22, false), (Owned(GoodsType.Tower_Token), Towers.IsShowTowerRedPoint()));
    }

    [Fact]
    public void ALongListOfWaitingRewardsLoadsItsEndAndIsClaimedAtOnce()
    {
        const int Floors = 12;
        Towers.Current = TowerAttributeValue.Activity;
        PlayerDataManager.Instance.AddGoods(GoodsType.Tower_Ticket, Floors);
        game.App.RunUntilIdle();
        for (var floor = 1; floor <= Floors; floor++) WinAndLeaveReward(floor);
        game.Open(GameState.TowerLostRewardPanel);
        game.App.RunUntilIdle();
        var panel = game.App.World.FindComponent<TowerLostRewardListPanel>()!;
        panel.List.Offset = panel.List.MaxOffset;
        game.App.Run(1);
        game.App.RunUntilIdle();

        Assert.Equal(Floors, ((IListRows)panel).Count);

        // Opened anew, it knows only its first page.
        game.Open(GameState.TowerLostRewardPanel);
        game.App.RunUntilIdle();
        Hand.Click("GetAllBtnObj");
        game.App.Run(1);
        Hand.Click("CommonRewardInfoPanel/Shade");
        game.App.RunUntilIdle();
        Assert.False(UIManager.Instance.IsOpenPanel(GameState.TowerLostRewardPanel));
    }

    [Fact]
    public void NoVideoStartsThatWouldOutlastTheRound()
    {
        KitSettings.Channel = "cnArm";
        Enter(TowerAttributeValue.Activity);
        Hand.Click("StartBtn");
        StartWithThree();
        new LevelHand(game.App, Hand).FinishLevel();
        TakeReward();
        Hand.Click("LostRewardObj");
        game.App.RunUntilIdle();
        TimeManager.Skip(Towers.LeftTime() - TimeSpan.FromSeconds(30));
        Hand.Click("AdGetBtn");

        Assert.Equal(GameState.CommonDialog, UIManager.Instance.GetCurrentState());
    }

    [Fact]
    public void RewardsThatWerePaidAtTheEndOfARoundAreShownOnce()
    {
        PlayerDataManager.Instance.AddGoods(GoodsType.Tower_Token, 200);
        game.App.RunUntilIdle();
        TimeManager.Skip(Towers.LeftTime() + TimeSpan.FromHours(1));
        OverallActivityManager.Instance.RequestActivityOpenStateData(false);
        game.App.RunUntilIdle();

        Towers.OpenSelectScreen();
        game.App.RunUntilIdle();
        var rewards = UIManager.Instance.GetObjByGameState(GameState.CommonRewardInfoPanel)!.GetAllBelow<CommonRewardInfoItem>();
        Assert.Equal(3, rewards.Count);
        Hand.Click("CommonRewardInfoPanel/Shade");
        Hand.Click("TowerSelectPanel/BackBtn");
        Towers.OpenSelectScreen();
        game.App.RunUntilIdle();
        Assert.False(UIManager.Instance.IsOpenPanel(GameState.CommonRewardInfoPanel));
    }

    /// <param name="way">Its place in the dialog, from above.</param>
    [Theory]
    [InlineData(0, GameState.CharactorsPanel)]
    [InlineData(1, GameState.CivilizationTreePanel)]
    public void TheWaysToABetterScoreLeadBackToTheTower(int way, GameState place)
    {
        game.Open(GameState.TowerMainPanel);
        game.Open(GameState.TowerResultPanel);
        UIManager.Instance.ShowUI(GameState.TowerUpDialogPanel, UIGroup.SECOND);
        game.App.Run(1);
        Hand.Click(Hand.Sight.FindAll("GoBtn")[way]);
        game.App.Run(3);
        Assert.Equal(place, UIManager.Instance.GetCurrentState());
        Hand.Key(Key.Back);
        game.App.Run(1);

        Assert.True(UIManager.Instance.IsOpenPanel(GameState.TowerMainPanel));
    }

    [Fact]
    public void TheFinishingPropIsPaidWithTheResult()
    {
        var props = Owned(GoodsType.AutoFinishLevel);
        Enter(TowerAttributeValue.Activity);
        Hand.Click("StartBtn");
        StartWithThree();
        game.App.RunUntil(() => Hand.Sight.CanTouch("AutoFinishBtnObj"));
        Hand.Click("AutoFinishBtnObj");
        Hand.Click("YesBtn");
        Assert.Equal(props, Owned(GoodsType.AutoFinishLevel));
        TakeReward();

        Assert.Equal((props - 1, 2), (Owned(GoodsType.AutoFinishLevel), Towers.NextFloor?.towerId));
    }

    [Fact]
    public void TheOpenTowerAndItsListOfWaitingRewardsStartAgainInANewMonth()
    {
        SkipUntil(() => Towers.Towers!.attribTowerDataList.Exists(tower => tower is { towerTypeId: TowerAttributeValue.KJ, openState: 1 }));
        Enter(TowerAttributeValue.KJ);
        Hand.Click("StartBtn");
        game.App.RunUntilIdle();
        Hand.Click("ContinueBtn");
        StartWithThree();
        new LevelHand(game.App, Hand).FinishLevel();
        LeaveResult("BackBtn");
        Hand.Click("LostRewardObj");
        game.App.RunUntilIdle();
        Assert.True(Hand.Sight.CanTouch("GetBtn"));
        TimeManager.Skip(TimeSpan.FromDays(31));
        game.App.Run(20);

        Assert.False(Hand.Sight.CanTouch("GetBtn"));
        Assert.Equal(1, Towers.NextFloor?.towerId);
        Assert.NotEqual(Texts.Get(TextId.KitActivityEnded), game.App.World.FindComponent<TowerMainPanel>()!.LeftTimeText.Text);
    }

    [Fact]
    public void AnAttributeTowerTakesPropsAndFillsItsBank()
    {
        SkipUntil(() => Towers.Towers!.attribTowerDataList.Exists(tower => tower is { towerTypeId: TowerAttributeValue.KJ, openState: 1 }));
        PlayerDataManager.Instance.AddGoods(GoodsType.AttributeTowerProps1, 1);
        game.App.RunUntilIdle();
        Enter(TowerAttributeValue.KJ);
        Hand.Click("StartBtn");
        game.App.RunUntilIdle();
        Hand.Click(UIManager.Instance.GetObjByGameState(GameState.TowerPropsChoicePanel)!.GetAllBelow<TowerPropsItem>()[0].Owner);
        Hand.Click("ContinueBtn");
        StartWithThree();
        new LevelHand(game.App, Hand).FinishLevel();
        TakeReward();

        Assert.Equal(0, Owned(GoodsType.AttributeTowerProps1));
        Assert.True(UIManager.Instance.IsOpenPanel(GameState.TowerPiggyBankPanel));
    }

    [Theory]
    [InlineData(400, 0, TextId.PiggyBankFree)]
    [InlineData(1000, 20, TextId.PiggyBankPaid)]
    public void ThePiggyBankSaysWhatIsMissingAndWhatItCosts(int coins, int price, int tip)
    {
        game.Open(GameState.TowerPiggyBankPanel);
        UIManager.Instance.HideUI(GameState.TowerPiggyBankPanel);
        Towers.CurrentTower!.piggyBank = new() { scopeGold = 1000, gold = coins, needDiamondSum = price };
        UIManager.Instance.ShowUI(GameState.TowerPiggyBankPanel, UIGroup.SECOND);
        game.App.Run(1);

        var bank = game.App.World.FindComponent<TowerPiggyBankPanel>()!;
        var left = coins == 1000 ? Texts.Get(TextId.PiggyBankFull) : Texts.Get(TextId.PiggyBankLeft, 1000 - coins);
        Assert.Equal((left, Texts.Get(tip)), (bank.LeftCoinNumText.Text, bank.TipsInfoText.Text));
        Assert.Equal(price == 0, bank.FreeBtn.Owner.ActiveSelf);
    }

    [Fact]
    public void ADeclinedGiftFliesToItsEntranceInTheTower()
    {
        Enter(TowerAttributeValue.Activity);
        SaleGiftManager.Instance.OfferWithinRanges(SaleGiftActiveType.WanTowerChanllengeFailed, [1, 0, 0, 0]);
        game.App.Run(1);
        Hand.Click("SaleGiftDialog/CloseBtn");
        Assert.True(UIManager.Instance.IsOpenPanel(GameState.CommonAnimationDialog));
        game.App.RunUntil(() => Hand.Sight.CanTouch("SaleGiftEntryObj"));
        Hand.Click("SaleGiftEntryObj");

        Assert.True(UIManager.Instance.IsOpenPanel(GameState.SaleGiftAllPanel));
    }

    [Fact]
    public void TheFirstVisitLeadsThroughTheSkyTowerToItsRules()
    {
        var options = new TowerDebugOptions();
        options.UnlockTowers();
        options.ResetTowerGuides();
        Towers.OpenSelectScreen();
        game.App.RunUntil(() => UIManager.Instance.IsOpenPanel(GameState.GuideForcePanel));
        for (var tap = 0; tap < 12 && UIManager.Instance.IsOpenPanel(GameState.GuideForcePanel); tap++)
        {
            Hand.Click(Hand.Sight.CanTouch("myHighLightObj") ? "myHighLightObj" : "bgMask");
            game.App.RunUntilIdle();
            game.App.Run(1);
        }

        Assert.True(UIManager.Instance.IsOpenPanel(GameState.TowerMainPanel));
        Assert.True(UIManager.Instance.IsOpenPanel(GameState.ActivityHelpPanel));
        Assert.True(GuideHelper.Instance.IsGuideFinished(GuideIdType.Tower));
    }

    private static int Owned(GoodsType goods) => PlayerDataManager.Instance.GetGoods(goods);

    private void Enter(TowerAttributeValue tower)
    {
        UIManager.Instance.ShowUIWithInputData(GameState.TowerMainPanel, UIGroup.FIRST, tower);
        game.App.RunUntilIdle();
    }

    /// <summary>Reports a floor of the current tower without playing it.</summary>
    private void WinAndLeaveReward(int floor)
    {
        Towers.LoadTower(Towers.Current);
        game.App.RunUntilIdle();
        var level = LocalModelManager.Instance.LevelConfig_Level.GetBeanById(Towers.NextFloor!.levelId)!;
        var team = CharacterDataManager.Instance.AllCharacterDatas.FindAll(character => character.IsUnlocked()).Take(3);
        Send(NetMessageId.TOWER_COST_TICKETS, new TowerStartRequest(Towers.Current, floor, 0, []));
        Send(NetMessageId.TOWER_CHALLENGE_LEVEL, new TowerReqChallengeLevelResult
        {
            towerTypeId = Towers.Current,
            fightList = [.. team.Select(character => character.Id)],
            upSuperCombo = level.PieceNum,
        });
    }

    private void Send(int message, object request)
    {
        NetWorkManager.Instance.Send<object>(message, request, reply => Assert.True(reply.IsOk), SendOptions.Silent);
        game.App.RunUntilIdle();
    }

    private void StartWithThree()
    {
        game.App.RunUntilIdle();
        for (var card = 1; card <= 3; card++) Hand.Click($"Card{card}");
        Hand.Click("btnOKObj");
    }

    private void TakeReward() => LeaveResult("CoinBtn");

    private void LeaveResult(string button)
    {
        game.App.RunUntil(() => Hand.Sight.CanTouch("CoinBtn"), seconds: 60);
        game.App.Run(1);
        Hand.Click($"TowerResultPanel/{button}");
        game.App.RunUntil(() => UIManager.Instance.IsOpenPanel(GameState.TowerMainPanel), seconds: 30);
        game.App.RunUntilIdle();
        game.App.Run(1);
    }

    private void SkipUntil(Func<bool> isDue)
    {
        for (var day = 0; day < 7; day++)
        {
            Towers.Load();
            game.App.RunUntilIdle();
            if (isDue()) return;

            TimeManager.Skip(TimeSpan.FromDays(1));
            OverallActivityManager.Instance.RequestActivityOpenStateData(false);
        }

        Assert.Fail("There was no such day within a week.");
    }
}
