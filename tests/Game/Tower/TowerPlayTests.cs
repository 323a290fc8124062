using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Ads;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Store;
using Brenvale.Game.Tower;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Tower;

public sealed class TowerPlayTests : TowerTest
{
    [Fact]
    public void AWonFloorPaysTokensAndTheNextOneCanBeBuilt()
    {
        Enter(TowerAttributeValue.Activity);
        Hand.Click("StartBtn");
        StartWithThree();
        new LevelHand(Game.App, Hand).FinishLevel();
        TakeReward();

        Assert.Equal((22, 4, 2), (Owned(GoodsType.Tower_Token), Owned(GoodsType.Tower_Ticket), Towers.NextFloor?.towerId));
    }

    [Fact]
    public void TheAnnouncementPromisesNoModelsToOwnersOfTheKit()
    {
        var player = PlayerDataManager.Instance;
        player.GetKitLevelList((Kit)Towers.GetLevelKitId()).ForEach(level => player.SetUnlockState((PuzzleName)level, true));
        UIManager.Instance.ShowUI(GameState.TowerPopPanel);
        Game.App.RunUntilIdle();
        Assert.Equal(Texts.Get(TextId.TowerPaysGoods), Game.App.World.FindComponent<TowerPopPanel>()!.PosterText.Text);
    }

    [Fact]
    public void ARewardThatWasLeftWaitsInTheTower()
    {
        Enter(TowerAttributeValue.Activity);
        Hand.Click("StartBtn");
        StartWithThree();
        new LevelHand(Game.App, Hand).FinishLevel();
        LeaveResult("BackBtn");
        OverallActivityManager.Instance.RequestActivityOpenStateData(false);
        Game.App.RunUntilIdle();
        Assert.True(Towers.IsShowTowerRedPoint());
        Hand.Click("LostRewardObj");
        Game.App.RunUntilIdle();
        Hand.Click("GetBtn");
        Game.App.RunUntilIdle();
        Towers.Load();
        Game.App.RunUntilIdle();

        Assert.Equal((22, false), (Owned(GoodsType.Tower_Token), Towers.IsShowTowerRedPoint()));

        // What waits in a tower that is closed today has no dot.
        var closed = Towers.Towers!.attribTowerDataList[0];
        (closed.redPoint, closed.openState) = (1, 0);
        Assert.False(Towers.IsShowTowerRedPoint());
    }

    [Fact]
    public void ALongListOfWaitingRewardsLoadsItsEndAndIsClaimedAtOnce()
    {
        WinAndLeaveRewards(12);
        Assert.Equal(12, CountWaitingToTheEnd());

        // Opened anew, it knows only its first page.
        Game.Open(GameState.TowerLostRewardPanel);
        Game.App.RunUntilIdle();
        Hand.Click("GetAllBtnObj");
        Game.App.Run(1);
        Hand.Click("CommonRewardInfoPanel/Shade");
        Game.App.RunUntilIdle();
        Assert.False(UIManager.Instance.IsOpenPanel(GameState.TowerLostRewardPanel));
    }

    [Fact]
    public void AFloorThatHasPaidItsVideoTooLeavesNoGapInTheList()
    {
        KitSettings.Channel = "cnArm";
        WinAndLeaveRewards(12);
        Hand.Click("GetBtn");
        CloseReward();
        Hand.Click("AdGetBtn");
        Hand.WatchVideo();
        CloseReward();

        Assert.Equal(11, CountWaitingToTheEnd());

        void CloseReward()
        {
            Game.App.RunUntil(() => Hand.Sight.CanTouch("CommonRewardInfoPanel/Shade"));
            Game.App.Run(1);
            Hand.Click("CommonRewardInfoPanel/Shade");
            Game.App.Run(1);
        }
    }

    [Fact]
    public void TheFinishingPropNeedsATeamOfTheRecommendedScore()
    {
        Assert.Equal((false, true), (MayUse(999), MayUse(1000)));

        bool MayUse(int score)
        {
            (Towers.TeamScore, Towers.Recommended) = (score, 1000);
            UIManager.Instance.ShowUI(GameState.TowerUsePropDialog, UIGroup.SECOND);
            Game.App.Run(1);
            var mayUse = Game.App.World.FindComponent<TowerUsePropDialog>()!.YesBtn.Interactable;
            UIManager.Instance.HideUI(GameState.TowerUsePropDialog);
            Game.App.Run(1);
            return mayUse;
        }
    }

    [Fact]
    public void WhoKnowsTheFinishingPropIsIntroducedToItInLevelsOnlyOnce()
    {
        UserDataManager.Instance.SetBoolean("HadReceiveFreeAutoFinishPropsKey", false);
        AutoFinishGuidePanel.ShowOnce();
        Game.App.Run(1);
        Hand.Click("receiveBtn");
        AutoFinishGuidePanel.ShowOnce();
        Assert.False(UIManager.Instance.IsOpenPanel(GameState.AutoFinishGuidePanel));
    }

    [Fact]
    public void TheListsOfTheTowerShowWhereThePlayerStands()
    {
        Game.Open(GameState.TowerRankListPanel);
        Game.App.RunUntilIdle();
        Assert.Equal(Texts.Get(TextId.RankNone), Game.App.World.FindComponent<TowerRankListPanel>()!.View.OwnRow.Score!.Text);

        var steps = Enumerable.Range(1, 8).Select(step => new TowerScoreData(
            step, step * 100, step < 5 ? TowerTokenTaskStatus.Received : TowerTokenTaskStatus.UnReceive, []));
        UIManager.Instance.ShowUIWithInputData(GameState.TowerTokenExchange, UIGroup.SECOND, steps.ToList());
        Game.App.Run(1);
        Assert.InRange(Game.App.World.FindComponent<TowerTokenExchange>()!.Steps.VerticalPosition, 0, 0.9f);
    }

    [Fact]
    public void NoVideoStartsThatWouldOutlastTheRound()
    {
        KitSettings.Channel = "cnArm";
        Enter(TowerAttributeValue.Activity);
        Hand.Click("StartBtn");
        StartWithThree();
        new LevelHand(Game.App, Hand).FinishLevel();
        TakeReward();
        Hand.Click("LostRewardObj");
        Game.App.RunUntilIdle();
        TimeManager.Skip(Towers.LeftTime() - TimeSpan.FromSeconds(30));
        Hand.Click("AdGetBtn");

        Assert.Equal(GameState.CommonDialog, UIManager.Instance.GetCurrentState());
    }

    [Fact]
    public void RewardsThatWerePaidAtTheEndOfARoundAreShownOnce()
    {
        PlayerDataManager.Instance.AddGoods(GoodsType.Tower_Token, 200);
        Game.App.RunUntilIdle();
        TimeManager.Skip(Towers.LeftTime() + TimeSpan.FromHours(1));
        OverallActivityManager.Instance.RequestActivityOpenStateData(false);
        Game.App.RunUntilIdle();

        Towers.OpenSelectScreen();
        Game.App.RunUntilIdle();
        var rewards = UIManager.Instance.GetObjByGameState(GameState.CommonRewardInfoPanel)!.GetAllBelow<CommonRewardInfoItem>();
        Assert.Equal(3, rewards.Count);
        Hand.Click("CommonRewardInfoPanel/Shade");
        Hand.Click("TowerSelectPanel/BackBtn");
        Towers.OpenSelectScreen();
        Game.App.RunUntilIdle();
        Assert.False(UIManager.Instance.IsOpenPanel(GameState.CommonRewardInfoPanel));

        new TowerDebugOptions().UnlockTowers();
        Towers.Load();
        Game.App.RunUntilIdle();
        Assert.Equal(Texts.Get(TextId.ActivityEnded), Game.App.World.FindComponent<TowerSelectPanel>()!.Sky.Note.Text);
    }

    [Fact]
    public void TicketsAreOfferedUntilTheLastOfTheDayIsSold()
    {
        const TowerAttributeValue Tower = TowerAttributeValue.RW;
        var sold = 0;
        for (; IsOffered(); sold++)
        {
            Towers.BuyTicket(Tower, _ => { });
            Game.App.RunUntilIdle();
        }

        Assert.Equal((3, true), (sold, UIManager.Instance.IsOpenPanel(GameState.CommonDialog)));

        static bool IsOffered()
        {
            TowerBuyTicketPanel.Open(Tower);
            var isOpen = UIManager.Instance.IsOpenPanel(GameState.TowerBuyTicketPanel);
            UIManager.Instance.HideUI(GameState.TowerBuyTicketPanel);
            return isOpen;
        }
    }

    /// <param name="way">Its place in the dialog, from above.</param>
    [Theory]
    [InlineData(0, GameState.CharactorsPanel)]
    [InlineData(1, GameState.CivilizationTreePanel)]
    public void TheWaysToABetterScoreLeadBackToTheTower(int way, GameState place)
    {
        Game.Open(GameState.TowerMainPanel);
        Game.Open(GameState.TowerResultPanel);
        UIManager.Instance.ShowUI(GameState.TowerUpDialogPanel, UIGroup.SECOND);
        Game.App.Run(1);
        Hand.Click(Hand.Sight.FindAll("GoBtn")[way]);
        Game.App.Run(3);
        Assert.Equal(place, UIManager.Instance.GetCurrentState());
        Hand.Key(Key.Back);
        Game.App.Run(1);

        Assert.True(UIManager.Instance.IsOpenPanel(GameState.TowerMainPanel));
    }

    [Fact]
    public void TheFinishingPropIsPaidWithTheResult()
    {
        var props = Owned(GoodsType.AutoFinishLevel);
        Enter(TowerAttributeValue.Activity);
        Hand.Click("StartBtn");
        StartWithThree();
        Game.App.RunUntil(() => Hand.Sight.CanTouch("AutoFinishBtnObj"));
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
        Game.App.RunUntilIdle();
        Hand.Click("ContinueBtn");
        StartWithThree();
        new LevelHand(Game.App, Hand).FinishLevel();
        LeaveResult("BackBtn");
        Hand.Click("LostRewardObj");
        Game.App.RunUntilIdle();
        Assert.True(Hand.Sight.CanTouch("GetBtn"));
        TimeManager.Skip(TimeSpan.FromDays(31));
        Game.App.Run(20);

        Assert.False(Hand.Sight.CanTouch("GetBtn"));
        Assert.Equal(1, Towers.NextFloor?.towerId);
        Assert.NotEqual(Texts.Get(TextId.KitActivityEnded), Game.App.World.FindComponent<TowerMainPanel>()!.LeftTimeText.Text);
    }

    [Fact]
    public void AnAttributeTowerTakesPropsAndFillsItsBank()
    {
        SkipUntil(() => Towers.Towers!.attribTowerDataList.Exists(tower => tower is { towerTypeId: TowerAttributeValue.KJ, openState: 1 }));
        PlayerDataManager.Instance.AddGoods(GoodsType.AttributeTowerProps1, 1);
        Game.App.RunUntilIdle();
        KitSettings.Channel = "cnArm";
        List<InterstitialScene> ads = [];
        AdsMgr.Instance.InterstitialClosed.Add(ads.Add);
        Enter(TowerAttributeValue.KJ);
        Hand.Click("StartBtn");
        Game.App.RunUntilIdle();
        Hand.Click(UIManager.Instance.GetObjByGameState(GameState.TowerPropsChoicePanel)!.GetAllBelow<TowerPropsItem>()[0].Owner);
        Hand.Click("ContinueBtn");
        StartWithThree();
        new LevelHand(Game.App, Hand).FinishLevel();
        LeaveResult("AdBtn");

        Assert.Equal(0, Owned(GoodsType.AttributeTowerProps1));
        Assert.Equal([InterstitialScene.AttributeTowerEnter], ads);
        Assert.True(UIManager.Instance.IsOpenPanel(GameState.TowerPiggyBankPanel));
    }

    [Theory]
    [InlineData(400, 0, TextId.PiggyBankFree)]
    [InlineData(1000, 20, TextId.PiggyBankPaid)]
    public void ThePiggyBankSaysWhatIsMissingAndWhatItCosts(int coins, int price, int tip)
    {
        Game.Open(GameState.TowerPiggyBankPanel);
        UIManager.Instance.HideUI(GameState.TowerPiggyBankPanel);
        Towers.CurrentTower!.piggyBank = new() { scopeGold = 1000, gold = coins, needDiamondSum = price };
        UIManager.Instance.ShowUI(GameState.TowerPiggyBankPanel, UIGroup.SECOND);
        Game.App.Run(1);

        var bank = Game.App.World.FindComponent<TowerPiggyBankPanel>()!;
        var left = coins == 1000 ? Texts.Get(TextId.PiggyBankFull) : Texts.Get(TextId.PiggyBankLeft, 1000 - coins);
        Assert.Equal((left, Texts.Get(tip)), (bank.LeftCoinNumText.Text, bank.TipsInfoText.Text));
        Assert.Equal(price == 0, bank.FreeBtn.Owner.ActiveSelf);
    }

    [Fact]
    public void ADeclinedGiftFliesToItsEntranceInTheTower()
    {
        Enter(TowerAttributeValue.Activity);
        SaleGiftManager.Instance.OfferWithinRanges(SaleGiftActiveType.WanTowerChanllengeFailed, [1, 0, 0, 0]);
        Game.App.Run(1);
        Hand.Click("SaleGiftDialog/CloseBtn");
        Assert.True(UIManager.Instance.IsOpenPanel(GameState.CommonAnimationDialog));
        Game.App.RunUntil(() => Hand.Sight.CanTouch("SaleGiftEntryObj"));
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
        Game.App.RunUntil(() => UIManager.Instance.IsOpenPanel(GameState.GuideForcePanel));
        for (var tap = 0; tap < 12 && UIManager.Instance.IsOpenPanel(GameState.GuideForcePanel); tap++)
        {
            Hand.Click(Hand.Sight.CanTouch("myHighLightObj") ? "myHighLightObj" : "bgMask");
            Game.App.RunUntilIdle();
            Game.App.Run(1);
        }

        Assert.True(UIManager.Instance.IsOpenPanel(GameState.TowerMainPanel));
        Assert.True(UIManager.Instance.IsOpenPanel(GameState.ActivityHelpPanel));
        Assert.True(GuideHelper.Instance.IsGuideFinished(GuideIdType.Tower));
    }

    /// <summary>Wins floors of the Sky Tower, and opens the list of their rewards.</summary>
    private void WinAndLeaveRewards(int floors)
    {
        Towers.Current = TowerAttributeValue.Activity;
        PlayerDataManager.Instance.AddGoods(GoodsType.Tower_Ticket, floors);
        Game.App.RunUntilIdle();
        for (var floor = 1; floor <= floors; floor++) WinAndLeaveReward(floor);
        Game.Open(GameState.TowerLostRewardPanel);
        Game.App.RunUntilIdle();
    }

    private int CountWaitingToTheEnd()
    {
        var panel = Game.App.World.FindComponent<TowerLostRewardListPanel>()!;
        panel.List.Offset = panel.List.MaxOffset;
        Game.App.Run(1);
        Game.App.RunUntilIdle();
        return ((IListRows)panel).Count;
    }

    private void StartWithThree()
    {
        Game.App.RunUntilIdle();
        for (var card = 1; card <= 3; card++) Hand.Click($"Card{card}");
        Hand.Click("btnOKObj");
    }

    private void TakeReward() => LeaveResult("CoinBtn");

    private void LeaveResult(string button)
    {
        Game.App.RunUntil(() => Hand.Sight.CanTouch("CoinBtn"), seconds: 60);
        Game.App.Run(1);
        Hand.Click($"TowerResultPanel/{button}");
        if (button == "AdBtn") Hand.WatchVideo();
        Game.App.RunUntil(() => UIManager.Instance.IsOpenPanel(GameState.TowerMainPanel), seconds: 30);
        Game.App.RunUntilIdle();
        Game.App.Run(1);
    }
}
