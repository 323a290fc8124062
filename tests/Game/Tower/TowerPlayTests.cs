/*
 * Plays the towers through their panels and checks what the player then owns and sees. Each test
 * starts from the state that the constructor of TowerTest leaves, a rich player in a started round
 * of the Sky Tower. Hand then clicks by object name, and the game runs until it is idle before the
 * next step, because panels and replies need that time. BuildFloor plays a floor up to its result,
 * LeaveResult closes that result, and ReportFloor sends an outcome without play. The state lives
 * in singletons such as Towers and UIManager, so the steps of a test depend on their order.
 */
using Brenvale.Engine;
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
        BuildFloor();
        TakeReward();

        // The second floor is next although nobody opened it: winning and taking the reward moves
        // NextFloor on by itself.
        Assert.Equal((22, 4, 2), (Owned(GoodsType.Tower_Token), Owned(GoodsType.Tower_Ticket), Towers.NextFloor?.towerId));
    }

    [Fact]
    public void ALostFloorCanBeTriedAgainWithoutBuildingIt()
    {
        // ReportFloor reads Towers.Current for both of its messages, so the tower has to be chosen
        // first.
        Towers.Current = TowerAttributeValue.Activity;
        // One good placement is too little to win, so floor 1 stays open and the result below
        // names it as missed.
        ReportFloor(1, new() { good = 1 });
        Enter(TowerAttributeValue.Activity);
        Hand.Click("StartBtn");
        Game.App.RunUntilIdle();
        // With this toggle the result panel comes up without a LevelHand placing a piece, so the
        // score shown can only stem from the reported attempt.
        Hand.Click("SkipToggle");
        StartWithThree();
        Game.App.RunUntil(() => UIManager.Instance.IsShown(GameState.TowerResultPanel), seconds: 60);
        var result = Game.App.World.FindComponent<TowerResultPanel>()!;
        Game.App.Run(2);
        Assert.Equal((Texts.Get(TextId.TowerFloorMissed, 1), false), (result.OutcomeText.Text, result.DetailBtn.ActiveSelf));

        // What was built the last time counts.
        Assert.NotEqual("0", result.ScoreText.Text);
    }

    [Fact]
    public void TheAnnouncementPromisesNoModelsToOwnersOfTheKit()
    {
        var player = PlayerDataManager.Instance;
        // Every level of the tower's kit is unlocked before the panel opens, which leaves goods as
        // the only thing the poster can promise.
        player.GetKitLevelList((Kit)Towers.GetLevelKitId()).ForEach(level => player.SetUnlockState((PuzzleName)level, true));
        UIManager.Instance.ShowUI(GameState.TowerPopPanel);
        Game.App.RunUntilIdle();
        Assert.Equal(Texts.Get(TextId.TowerPaysGoods), Game.App.World.FindComponent<TowerPopPanel>()!.PosterText.Text);
    }

    [Fact]
    public void TheFinishingPropNeedsATeamOfTheRecommendedScore()
    {
        // The limit belongs to the allowed side: 999 of 1000 keeps the button locked, 1000 of 1000
        // frees it.
        Assert.Equal((false, true), (MayUse(999), MayUse(1000)));

        // Writes the scores before the dialog is shown and hides it afterwards, so that the second
        // call opens it anew with its own numbers.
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
    public void TheFinishingPropIsIntroducedInLevelsOnlyOnce()
    {
        // Without this flag the player counts as one who has not received the free props, so the
        // first ShowOnce opens the panel. The click on receiveBtn takes them, and the second
        // ShowOnce has to leave it closed.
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

        // Eight steps at scores of 100 to 800, of which 1 to 4 are received and 5 to 8 are not.
        var steps = Enumerable.Range(1, 8).Select(step => new TowerScoreData(
            step, step * 100, step < 5 ? TowerTokenTaskStatus.Received : TowerTokenTaskStatus.UnReceive, []));
        UIManager.Instance.ShowUIWithInputData(GameState.TowerTokenExchange, UIGroup.SECOND, steps.ToList());
        Game.App.Run(1);
        // A list left at position 1 would fail here: with four steps received it has to move
        // towards the first one that is not.
        Assert.InRange(Game.App.World.FindComponent<TowerTokenExchange>()!.Steps.VerticalPosition, 0, 0.9f);
    }

    [Fact]
    public void TicketsAreOfferedUntilTheLastOfTheDayIsSold()
    {
        // A constant, because the static local function below cannot capture a variable.
        const TowerAttributeValue Tower = TowerAttributeValue.RW;
        var sold = 0;
        // Each turn opens the offer, hides it and buys one ticket. After three sales the fourth
        // attempt opens no offer, which ends the loop with sold at 3.
        for (; IsOffered(); sold++)
        {
            Towers.BuyTicket(Tower, _ => { });
            Game.App.RunUntilIdle();
        }

        // IsOffered hides only the ticket panel, so the dialog that took its place on the fourth
        // attempt is still open here.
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
        // The tower lies beneath the result, so that the Back key has a tower to return to.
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
        // Confirming the prop does not take it yet. The count drops only with the result, as the
        // last assertion shows.
        Assert.Equal(props, Owned(GoodsType.AutoFinishLevel));
        TakeReward();

        Assert.Equal((props - 1, 2), (Owned(GoodsType.AutoFinishLevel), Towers.NextFloor?.towerId));
    }

    [Fact]
    public void AnAttributeTowerTakesPropsAndFillsItsBank()
    {
        // The attribute towers open by the day, so the clock moves on until this one is open.
        // Entering comes after that.
        SkipUntilOpen(TowerAttributeValue.KJ);
        PlayerDataManager.Instance.AddGoods(GoodsType.AttributeTowerProps1, 1);
        Game.App.RunUntilIdle();
        // Set before the tower is entered, as the tests of waiting rewards do before they use a
        // video button.
        KitSettings.Channel = "cnArm";
        List<InterstitialScene> ads = [];
        // Records the scene of each interstitial that closes. The list must end with the one for
        // entering, so the video watched for AdBtn adds no entry.
        AdsMgr.Instance.InterstitialClosed.Add(ads.Add);
        Enter(TowerAttributeValue.KJ);
        Hand.Click("StartBtn");
        Game.App.RunUntilIdle();
        // An attribute tower asks for props between StartBtn and the choice of the team. The first
        // item is clicked through its owner, and ContinueBtn leads on to the cards.
        Hand.Click(UIManager.Instance.GetObjByGameState(GameState.TowerPropsChoicePanel)!.GetAllBelow<TowerPropsItem>()[0].Owner);
        Hand.Click("ContinueBtn");
        StartWithThree();
        new LevelHand(Game.App, Hand).FinishLevel();
        LeaveResult("AdBtn");

        Assert.Equal(0, Owned(GoodsType.AttributeTowerProps1));
        Assert.Equal([InterstitialScene.AttributeTowerEnter], ads);
        Assert.True(UIManager.Instance.IsOpenPanel(GameState.TowerPiggyBankPanel));
    }

    [Fact]
    public void ADeclinedGiftFliesToItsEntranceInTheTower()
    {
        Enter(TowerAttributeValue.Activity);
        SaleGiftManager.Instance.OfferWithinRanges(SaleGiftActiveType.WanTowerChanllengeFailed, [1, 0, 0, 0]);
        Game.App.Run(1);
        Hand.Click("SaleGiftDialog/CloseBtn");
        // Closing the dialog starts an animation, so the entrance is waited for before it is
        // clicked.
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
        // Forgets the finished guides, without which GuideForcePanel would not come up for this
        // player.
        options.ResetTowerGuides();
        Towers.OpenSelectScreen();
        Game.App.RunUntil(() => UIManager.Instance.IsOpenPanel(GameState.GuideForcePanel));
        // The guide decides how many taps it needs. The limit of 12 turns a guide that never ends
        // into a failed assertion instead of an endless loop.
        for (var tap = 0; tap < 12 && UIManager.Instance.IsOpenPanel(GameState.GuideForcePanel); tap++)
        {
            // Some steps highlight an object that must be touched, while the others go on with a
            // tap on the mask.
            Hand.Click(Hand.Sight.CanTouch("myHighLightObj") ? "myHighLightObj" : "bgMask");
            Game.App.RunUntilIdle();
            Game.App.Run(1);
        }

        Assert.True(UIManager.Instance.IsOpenPanel(GameState.TowerMainPanel));
        Assert.True(UIManager.Instance.IsOpenPanel(GameState.ActivityHelpPanel));
        Assert.True(GuideHelper.Instance.IsGuideFinished(GuideIdType.Tower));
    }
}
