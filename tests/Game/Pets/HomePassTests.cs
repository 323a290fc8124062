/*
 * Plays the season pass the way a player would: opening it from the activity hub, taking rewards,
 * buying hearts and following the links between pass, island and small house. xUnit makes a new
 * instance for each test, so the constructor gives each one a running round and a finished guide.
 * The tests then mostly call OpenPass, click controls by name and compare panels, goods and the
 * state behind Pass. Where a request or a scene change is under way, Settle or RunUntil has to let
 * it finish before its result is read.
 */
using System.Net;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Pets;
using Brenvale.Game.Progress;
using Brenvale.Game.Tests.Activities;
using Brenvale.Game.Tests.Player;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Pets;

/// <summary>The season pass of the pet home, played by touches.</summary>
public sealed class HomePassTests : ActivityTest
{
    /// <summary>
    /// Id of a piece of furniture whose plan can be won in the pass; the test that follows a plan's
    /// way depends on that link.
    /// </summary>
    private const int PicnicTable = 13;

    public HomePassTests()
    {
        Unlock(FunctionIdType.PetHomeBattle);
        StartRound(ActivityOpenStateType.PetHomeBattle);
        GuideHelper.Instance.ForceFinishModule(GuideIdType.PetHomeBattle, true);
    }

    private static PetHomeBattleManager Pass => PetHomeBattleManager.Instance;

    /// <summary>
    /// The first reward brings 300 coins and taking all the rest brings 350 + 450 more. The second
    /// tap on ReceiveAllBtn, after the restart, must open no reward panel and leave the sum at 1100
    /// above the start, so the taken state has outlived the restart.
    /// </summary>
    [Fact]
    public void RewardsAreTakenOneByOneAndAllAtOnceAndStayTakenAfterARestart()
    {
        var coins = Player.GetGoods(GoodsType.Coin);
        new PassDebugOptions().EarnPassHearts();
        Settle(2);
        OpenPass();
        Assert.True(Pass.IsShowRedPoint());
        Click("BaseRewardItem");
        Assert.True(Ui.IsOpenPanel(GameState.PetHomeBattleAllRewardPanel));
        Click("HomeBattleAllRewardPanel/Shade");
        Assert.Equal(coins + 300, Player.GetGoods(GoodsType.Coin));

        Click("ReceiveAllBtn", "HomeBattleAllRewardPanel/Shade");
        Game.Restart();
        OpenPass();

        // The round began days after the player's last visit.
        Ui.HideUI(GameState.ReturnGiftPackagePanel);
        Settle();
        Click("ReceiveAllBtn");
        Assert.False(Ui.IsOpenPanel(GameState.PetHomeBattleAllRewardPanel));
        Assert.Equal(coins + 300 + 350 + 450, Player.GetGoods(GoodsType.Coin));
        // The other reward of the first level is reached but locked, so a tap on it opens the
        // privilege panel instead of handing out goods.
        Assert.Equal(PetHomeBattleRewardStatus.CanReceiveButLocked, Pass.Levels[0].vipState);
        Click("BpRewardItem");
        Assert.True(Ui.IsOpenPanel(GameState.PetHomeBattlePrivilegePanel));
    }

    [Fact]
    public void TheNewsOfActivitiesShowWhatWasReachedSinceTheLastVisitAndANewBox()
    {
        OpenPass();
        ActivityDialogs.GoHome();
        // Neither the added hearts nor the empty home light a sign by themselves. The hub's
        // request further down has to bring both, which is why the pair is compared before and
        // after it.
        Player.AddGoods(GoodsType.PetHomeBattleToken, 40);
        PetHomeManager.Instance.Adopt(new PetHomeConfigResData());
        Assert.Equal((false, false), (Pass.IsShowRedPoint(), PetHomeManager.Instance.IsBoxThere));
        Settle();
        Hub.RequestActivityOpenStateData(false);
        Settle();
        Assert.Equal((true, true), (Pass.IsShowRedPoint(), PetHomeManager.Instance.IsBoxThere));

        OpenPass();
        Click("ReceiveAllBtn", "HomeBattleAllRewardPanel/Shade");
        Assert.False(Pass.IsShowRedPoint());
    }

    [Fact]
    public void ChangesOfTheHomeDoNotPutTheNextBoxOff()
    {
        OpenPass();
        PetHomeManager.Instance.Adopt(new PetHomeConfigResData { surplusTime = 3 });
        // The clock runs 3 before the request and 2 after it, so a surplusTime of 3 is used up at
        // the end only if the request did not start the wait again.
        Game.App.Run(3);
        PetHomeManager.Instance.RequestPetHomeSetting(1, _ => { });
        Game.App.Run(2);
        Assert.True(PetHomeManager.Instance.IsBoxThere);
    }

    [Fact]
    public void BoughtHeartsFillTheTrackUntilTheSeasonEnds()
    {
        // Two purchases bring 40 hearts each and cost 50 and then 60 diamonds, so 120 - 110 leaves
        // 10. That can't pay for a third, which opens the diamond dialog instead.
        Own(GoodsType.Diamond, 120);
        OpenPass();
        Click("TaskBtn", "GoBtn", "BuyBtn", "BuyBtn");
        Assert.Equal((80, 10), (Player.GetGoods(GoodsType.PetHomeBattleToken), Player.GetGoods(GoodsType.Diamond)));
        Click("BuyBtn");
        Assert.True(Ui.IsOpenPanel(GameState.BuyDiamondDialog));
        Click("BuyDiamondDialog/CloseBtn", "PetHomeBattleBuyTokenPanel/CloseBtn", "PetHomeBattleTaskPanel/CloseBtn");

        // One minute past the end is enough for the game to announce that the activity is over.
        SkipTo(Pass.EndDate.AddMinutes(1));
        Assert.Contains(Texts.Get(TextId.ActivityEnded), DialogText, StringComparison.Ordinal);
    }

    [Fact]
    public void ADoubleTapBuysHeartsOnce()
    {
        Own(GoodsType.Diamond, 120); // Enough for two purchases.
        OpenPass();
        Click("TaskBtn", "GoBtn");
        // No settling follows this tap, so the next one arrives while the first purchase is still
        // under way. A single purchase leaves 120 - 50 = 70 diamonds; a second would have left 10.
        Game.Hand.Click("BuyBtn");
        Click("BuyBtn");
        Assert.Equal((40, 70), (Player.GetGoods(GoodsType.PetHomeBattleToken), Player.GetGoods(GoodsType.Diamond)));
    }

    [Fact]
    public void TheTrackMarksALevelFromItsLastHeartOnUntilTheNextOneIsReached()
    {
        OpenPass();
        var needed = Pass.Levels[1].needNum;
        // One heart short of the second level, just the first row counts as reached and holds the
        // present mark (index 0). The exact number moves the mark to index 1, where it stays up to
        // one heart below the third level.
        Assert.Equal((1, 0), MarksWith(needed - 1));
        Assert.Equal((2, 1), MarksWith(needed));
        Assert.Equal((2, 1), MarksWith(Pass.Levels[2].needNum - 1));
        Own(GoodsType.PetHomeBattleToken, needed);
        Click("TaskBtn");
        var next = Panel<PetHomeBattleTaskPanel>(GameState.PetHomeBattleTaskPanel).OwnHeartsText.Text;
        Assert.Equal(Texts.Progress(needed, Pass.Levels[2].needNum), next);

        (int Reached, int Present) MarksWith(int hearts)
        {
            // Own sets the amount rather than adding to it, so the amounts can go down as well as
            // up. The event is then raised by hand, because the rows are read right after it
            // without settling.
            Own(GoodsType.PetHomeBattleToken, hearts);
            Pass.Changed.Raise();
            var rows = Panel<OverallActivityBar>(GameState.OverallActivtyBar).Owner.GetAllBelow<HomeBattleTokenTaskItem>();
            return (rows.Count(row => row.ReachedMark.ActiveSelf), rows.FindIndex(row => row.PresentMark.ActiveSelf));
        }
    }

    [Fact]
    public void WhenNoHeartsAreLeftOnlyTheirDialogSaysSo()
    {
        Own(GoodsType.Diamond, 120);
        OpenPass();
        Click("TaskBtn", "GoBtn");
        // The proxy answers the purchase itself, with HTTP success but a game code for sold-out
        // hearts. It covers this one click. If a general failure dialog opened as well, the
        // current state would no longer be the token panel.
        using (new LossyProxy(Game.App, "buyHeart", status: HttpStatusCode.OK, body: $$"""{"code":{{HomePassCode.NoHeartsLeft}}}"""))
            Click("BuyBtn");
        Assert.Equal(GameState.PetHomeBattleBuyTokenPanel, Ui.GetCurrentState());
    }

    [Fact]
    public void TwoRewardsThatCompleteOnePetHaveOneNotice()
    {
        // The 10 pieces are owned before anything is presented, as many as both rewards of 5 bring
        // together. The first notice then covers both, and ShowNext returning false proves that no
        // second one is waiting.
        Player.AddGoods(GoodsType.PNC_Cat, 10);
        Settle();
        var level = new HomeBattleRewardItemData { bonusGoodsId1 = (int)GoodsType.PNC_Cat, bonusGoodsNum1 = 5 };
        var rewards = new PassRewards();
        rewards.Present([level, level]);
        Assert.True(Ui.IsOpenPanel(GameState.PetGetPiecePanel));
        Assert.False(rewards.ShowNext());
    }

    [Fact]
    public void TheDetailsOfTheFinishedPassOpenOnTheIsland()
    {
        OpenPass();
        Pass.OpenDetails();
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.PetHomeOperatorUI), seconds: 20);
        Assert.False(Ui.IsOpenPanel(GameState.OverallActivtyBar));
    }

    [Fact]
    public void APlansWayLeadsFromTheSmallHouseToThePassOnce()
    {
        EnterHouse();
        var plan = HomeOffer.Of(PetHomeManager.Instance.GetFurnitureById(PicnicTable)!);
        Ui.ShowUIWithInputData(GameState.BuildHowToGetDialog, UIGroup.FIRST, plan);
        Settle();
        Click("BuildHowToGetDialog/GoBtn");
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.OverallActivtyBar), seconds: 20);

        // A second visit to the house is left by its own back button. The way to the pass was used
        // up by the first trip, so going back must end on the island and then in the world without
        // opening the pass again.
        EnterHouse();
        Click("BackBtn");
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.PetHomeOperatorUI), seconds: 20);
        Settle();
        Click("BackBtn");
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.MyWorld), seconds: 20);
        Assert.False(Ui.IsOpenPanel(GameState.OverallActivtyBar));
    }

    /// <summary>
    /// Waits for the controls of the house instead of a fixed time, since loading a scene takes a
    /// varying number of frames; the wait is limited to 20 seconds.
    /// </summary>
    private void EnterHouse()
    {
        SmallHouseManager.Instance.LoadSmallHouseScene();
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.SmallHouseOperatorUI), seconds: 20);
        Settle();
    }

    private void OpenPass()
    {
        Unlock(FunctionIdType.PetHomeBattle);
        Open(OverallActivityType.PetHomeBattle);
    }
}
