/*
 * Checks what the towers' pages show in particular states: before and after a round, with rewards
 * waiting, on a finished tower, without tickets and after a restart. Many tests bring the state
 * about by changing the client's tower data and then raising the event that makes open pages show
 * it. Others let the local server answer and run the game until its replies are in. The results
 * are read from the panels, the common dialog or the player's goods.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Kits;
using Brenvale.Game.Tower;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Tower;

/// <summary>What the towers' pages tell at the beginning and the end of their time, and on their roofs.</summary>
public sealed class TowerPageTests : TowerTest
{
    private const TowerAttributeValue Sky = TowerAttributeValue.Activity, Science = TowerAttributeValue.KJ;

    /// <summary>
    /// The dialog has to have been opened before this is read.
    /// </summary>
    private static string DialogText =>
        UIManager.Instance.GetObjByGameState(GameState.CommonDialog)!.Get<CommonDialog>()!.BodyInfoText.Text;

    private TowerSelectPanel Choice => Game.App.World.FindComponent<TowerSelectPanel>()!;

    private TowerMainPanel Page => Game.App.World.FindComponent<TowerMainPanel>()!;

    [Fact]
    public void TheSkyTowerCanBeEnteredOnceItsRoundHasBegunAndSellsNoTicketsAfterwards()
    {
        new TowerDebugOptions().UnlockTowers();
        Towers.OpenSelectScreen();
        Game.App.RunUntilIdle();
        // The state is set in the client only, and raising the event makes the choice that is
        // already open show it.
        Towers.UpdateActivityOpenState((int)ActivityOpenStateEnum.UnStarted);
        Towers.EntranceChanged.Raise();
        Assert.Equal((Texts.Get(TextId.ComingSoon), true), (Choice.Sky.Note.Text, Choice.Sky.Moon.ActiveSelf));
        // The closed tower's card still takes clicks, but answers with a dialog instead of
        // entering.
        Hand.Click(Choice.Sky.Owner);
        Assert.Equal(Texts.Get(TextId.TowerNotOpen), DialogText);
        Hand.Key(Key.Back);

        Towers.UpdateActivityOpenState((int)ActivityOpenStateEnum.Ended);
        TowerBuyTicketPanel.Open(Sky);
        Assert.Equal((Texts.Get(TextId.ActivityEnded), false), (DialogText, UIManager.Instance.IsOpenPanel(GameState.TowerBuyTicketPanel)));
    }

    [Fact]
    public void APropertyTowerMarksTheRewardThatWaitsInItAndExplainsItsDays()
    {
        new TowerDebugOptions().UnlockTowers();
        SkipUntilOpen(Science);
        Towers.Current = Science;
        WinAndLeaveReward(1);
        Towers.OpenSelectScreen();
        Game.App.RunUntilIdle();
        // Comparing the whole list of marked cards shows that no other tower has a dot.
        var marked = Choice.Owner.GetAllBelow<TowerCard>().Where(card => card.RedDot.ActiveSelf);
        Assert.Equal([TowerLook.NameOf(Science)], marked.Select(card => card.TowerName.Text));

        Enter(Science);
        Page.ExplainRules();
        Game.App.Run(1);
        var days = TowerLook.OpenDays(Towers.Towers!.attribTowerDataList.Find(tower => tower.towerTypeId == Science)!.weekOpenList);
        var rules = UIManager.Instance.GetObjByGameState(GameState.ActivityHelpPanel)!.GetAllBelow<Text>();
        Assert.Contains(rules, text => text.Text.Contains(days));
    }

    [Fact]
    public void ATowerThatIsBuiltToItsRoofOffersNoFloor()
    {
        Enter(Sky);
        Assert.Equal((true, false), (Page.StartBtn.ActiveSelf, Page.TopNote.ActiveSelf));
        var floors = Towers.CurrentTower!.towerLevelList;
        // Each floor is replaced by a copy with the status of a finished one. Changing the list
        // tells nobody, hence the event below.
        for (var i = 0; i < floors.Count; i++) floors[i] = floors[i] with { status = TowerLevelChanllengeStatus.hadChanllenged };
        Towers.Changed.Raise();
        Assert.Equal((false, true), (Page.StartBtn.ActiveSelf, Page.TopNote.ActiveSelf));

        // From the street its button leads to the roof, and from there nowhere.
        Hand.Click("ScrollBtn");
        Game.App.Run(1);
        // The roof is at the top of the list, so an offset near zero means that the button led
        // there.
        Assert.InRange(Page.List.Offset, 0, 200);
        Assert.False(Page.Scroller.ScrollBtn.ActiveSelf);
    }

    [Fact]
    public void TheFreeTicketsOfANewDayAreUsedBeforeOneIsSold()
    {
        Enter(Sky);
        // All tickets are spent first, so that only those of the new day can open the way to the
        // choice of characters.
        PlayerDataManager.Instance.CostGoods(GoodsType.Tower_Ticket, Owned(GoodsType.Tower_Ticket));
        Game.App.RunUntilIdle();
        TimeManager.Skip(TimeSpan.FromDays(1));
        Hand.Click("StartBtn");
        Game.App.RunUntilIdle();
        Assert.True(UIManager.Instance.IsOpenPanel(GameState.TowerCharacterChoicePanel));
        Assert.False(UIManager.Instance.IsOpenPanel(GameState.TowerBuyTicketPanel));
    }

    /// <summary>
    /// The garden would add 60 but the floor allows 50, so the dialog has to name 50 as the help
    /// and as the limit.
    /// </summary>
    [Fact]
    public void TheGardenHelpsNoMoreThanItsFloorAllows()
    {
        Enter(Sky);
        // The answer is changed before the panel gets it, so the panel works with these figures
        // and not with the server's.
        Towers.OpenFloor(answer =>
        {
            (answer.towerLevel.treeAddition, answer.towerLevel.limitAddition) = (60, 50);
            UIManager.Instance.ShowUIWithInputData(GameState.TowerCharacterChoicePanel, UIGroup.SECOND, answer.towerLevel);
        });
        Game.App.RunUntilIdle();
        Hand.Click("GuideBtn");
        Assert.Equal(Texts.Get(TextId.TowerGardenHelps, 50, 50), DialogText);
    }

    [Fact]
    public void AModelThatThePlayerHasIsReplacedInTheTokenExchange()
    {
        PlayerDataManager.Instance.AddGoods(GoodsType.Tower_Token, 200);
        Game.App.RunUntilIdle();
        Enter(Sky);
        Hand.Click("TokenBtn");
        Game.App.RunUntilIdle();
        Game.App.Run(1);
        var exchange = Game.App.World.FindComponent<TowerTokenExchange>()!;
        TowerScoreData? step = null;
        Towers.LoadSteps(steps => step = steps.towerScoreList[2]);
        // The step is set in a callback, so the replies have to be in before it is used.
        Game.App.RunUntilIdle();
        // This entry turns the award into 20 flowers, as for a model that the player already owns.
        // Take is given the changed step directly.
        step!.towerAwardList[0] = step.towerAwardList[0] with { oldIdAndNewId = (int)GoodsType.Flow_Cultural, flowerSum = 20 };
        exchange.Take(step);
        Game.App.RunUntilIdle();
        var toast = UIManager.Instance.GetObjByGameState(GameState.ToastPrefab)!.GetBelow<Text>()!;
        Assert.Equal(Texts.Get(TextId.StoreConverted, 20), toast.Text);
        var rewards = UIManager.Instance.GetObjByGameState(GameState.CommonRewardInfoPanel)!.GetAllBelow<CommonRewardInfoItem>();
        Assert.Equal(["×20"], rewards.Select(item => item.Owner.GetAllBelow<Text>().Last().Text));
    }

    /// <summary>
    /// Covers both places where a video can be closed early: the result of a floor and the rewards
    /// that wait. In each the reward must stay available.
    /// </summary>
    [Fact]
    public void AVideoThatIsClosedEarlyTakesNoReward()
    {
        KitSettings.Channel = "cnArm";
        BuildFloor();
        Game.App.RunUntil(() => Hand.Sight.CanTouch("CoinBtn"), seconds: 60);
        Game.App.Run(1);
        Hand.Click("TowerResultPanel/AdBtn");
        Hand.WatchVideo(toItsEnd: false);
        Game.App.Run(1);
        Assert.Equal((0, true), (Owned(GoodsType.Tower_Token), Hand.Sight.CanTouch("CoinBtn")));
        TakeReward();
        // The ordinary reward serves as the measure: a video watched to its end must add the same
        // amount again.
        var reward = Owned(GoodsType.Tower_Token);

        WatchForWaitingReward(toItsEnd: false);
        Assert.Equal(reward, Owned(GoodsType.Tower_Token));
        WatchForWaitingReward(toItsEnd: true);
        Assert.Equal(reward * 2, Owned(GoodsType.Tower_Token));
        // Without this, a reward of 0 would satisfy the comparisons above.
        Assert.True(reward > 0);

        void WatchForWaitingReward(bool toItsEnd)
        {
            // After a video that was closed early the panel may still be open, so it is opened
            // only when its button cannot be touched.
            if (!Hand.Sight.CanTouch("AdGetBtn")) Hand.Click("LostRewardObj");
            Game.App.RunUntilIdle();
            Hand.Click("AdGetBtn");
            Hand.WatchVideo(toItsEnd);
            Game.App.RunUntilIdle();
        }
    }

    [Fact]
    public void TheBankOpensAfterWaitingRewardsOnlyWhenTheyHaveFilledIt()
    {
        SkipUntilOpen(Science);
        Enter(Science);
        UIManager.Instance.ShowUI(GameState.TowerLostRewardPanel, UIGroup.SECOND);
        Game.App.RunUntilIdle();
        Game.App.Run(1);
        // The panel is closed without any reward having been taken, so the bank has not grown and
        // must stay shut.
        Hand.Key(Key.Back);
        Game.App.Run(1);
        Assert.False(UIManager.Instance.IsOpenPanel(GameState.TowerLostRewardPanel));
        Assert.False(UIManager.Instance.IsOpenPanel(GameState.TowerPiggyBankPanel));
    }

    [Fact]
    public void TheChoiceOfTowersAsksTheServerWhenNobodyHasYet()
    {
        // The restart drops what the client had loaded, as the next line confirms. The panel then
        // has to fetch the towers itself to show "0/20".
        Game.Restart();
        Assert.Null(Towers.Towers);
        Game.Open(GameState.TowerSelectPanel);
        Game.App.RunUntilIdle();
        Assert.Equal("0/20", Game.App.World.FindComponent<TowerSelectPanel>()!.Sky.FloorsText.Text);
    }
}
