/*
 * Puts the star challenge into situations where a request is refused, a reply is lost, the game is
 * killed or something has already ended, and checks what the player is told and keeps. Open and
 * StartLevel from the base class lead to the tab and into a level, and RunOutOfTime leads on to
 * the failure panel. A BadLine spoils the answers only until its using block ends, so the action
 * that is meant to fail has to happen and settle inside it. Restart then shows what has really
 * been stored.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Activities.StarChallenge;
using Brenvale.Game.Arena;
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Tests.Records;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>The star challenge when something is used up, over or refused.</summary>
public sealed class StarAnswerTests : StarChallengeTest
{
    [Fact]
    public void WithoutVideosLeftALevelWhoseTimeIsOverStaysOver()
    {
        Open();
        StartLevel();
        RunOutOfTime();
        // The refusal carries the code for used-up videos, so the player reads that message and
        // not the general one for a failed request.
        using (new BadLine(Game.App) { Code = NetWorkErrorCode.GACHA_NO_FREE_TIMES, Fault = LineFault.Refusal })
        {
            Click("ChallengeStarResultFailurePanel/Video");
            Game.Hand.WatchVideo();
            Settle();
        }

        Assert.Contains(Texts.Get(TextId.NoVideosToday), DialogText);
        Assert.True(Ui.IsOpenPanel(GameState.ChallengeStarResultFailurePanel));

        // Who does not give up after all is back there.
        Click("YesBtnObj");
        // No videos remain in the local state either, and yet turning back from the panel for
        // giving up has to lead to the failure panel again.
        Challenge.State!.watchVideoResTimes = 0;
        Click("GiveUpBtn", "ChallengeStarGiveUpPanel/ContinueBtn");
        Assert.True(Ui.IsOpenPanel(GameState.ChallengeStarResultFailurePanel));
    }

    [Fact]
    public void ARefusedVideoIsToldAndTheOfferStays()
    {
        Open();
        // Taken before the video, because a refused one must not add time: the same value is
        // expected at the end, with the offer still open.
        var time = Challenge.GetTodayLeftTime();
        Ui.ShowUI(GameState.ChallengeStarWatchAdDialog, UIGroup.SECOND);
        Settle();
        using (new BadLine(Game.App) { Fault = LineFault.Refusal })
        {
            Click("YesBtn");
            Game.Hand.WatchVideo();
            Settle();
        }

        Assert.Contains(Texts.Failure(NetWorkErrorCode.SERVER_ERROR), DialogText);
        Click("YesBtnObj");
        Assert.Equal((true, time), (Ui.IsOpenPanel(GameState.ChallengeStarWatchAdDialog), Challenge.GetTodayLeftTime()));
    }

    [Fact]
    public void ATaskThatLeadsToAnEndedDrawSaysSo()
    {
        Open();
        // Only the draw has ended; the challenge goes on, so its tab must still be open once the
        // message is closed.
        GachaManager.Instance.UpdateActivityOpenState((int)ActivityOpenStateEnum.Ended);
        StarTaskRoutes.Follow(ChallengeStarTaskType.Gacha);
        Settle();
        Assert.Contains(Texts.Get(TextId.StoreEventEnded), DialogText);
        Click("YesBtnObj");
        Assert.True(Ui.IsOpenPanel(GameState.OverallActivtyBar));
    }

    [Fact]
    public void FloorsThatAnotherDeviceHasFinishedEndTheChallenge()
    {
        Open();
        var floors = Challenge.Board!;
        // The loop goes by index because each entry is replaced by a changed copy, which a foreach
        // over the list would not allow.
        for (var i = 0; i < floors.starFloorList.Count; i++)
            floors.starFloorList[i] = floors.starFloorList[i] with { floorState = ChallengeStarFloorState.Finish };
        // The changed board is the answer to the config request while Open runs, so the page
        // learns of the finished floors as it would from the server.
        Answer(NetMessageId.CHALLENGESTAR_GLOBAL_CONFIG, floors, Open);
        Settle(2);
        Assert.Equal((true, true), (Challenge.IsFinished(), Game.Hand.Sight.CanTouch("SeeDetailsBtn")));

        // The strip has nothing more to sell.
        Panel<ChallengeStarActivityTopInfo>(GameState.OverallActivtyBar).Call("OnAddTipsClick");
        Settle();
        Assert.Contains(Texts.Get(TextId.NothingToBuy), DialogText);
    }

    [Fact]
    public void NoLevelBeginsWhileAStarOpens()
    {
        // Two cards, so that one pays for the star that opens and the other reveals whether a
        // second click was accepted.
        Own(GoodsType.ChallengeStarLightUpCard, 2);
        Open();
        Game.Hand.Click("CardBtn");
        // Settle would let the opening play on, so the game runs only until it is idle, and
        // IsOpening confirms that the star is still on its way.
        Game.App.RunUntilIdle();
        var page = Panel<ChallengeStarMainPanel>(GameState.OverallActivtyBar);
        Assert.True(page.Floors.IsOpening);
        // The handlers are called directly, so the check does not depend on whether the buttons
        // can be touched. Both calls must be ignored: no level starts, and of 2 cards 1 is left.
        page.Call("OnStartChallengeBtnClick");
        page.Call("OnDirectLightUpBtnClick");
        Settle(4);
        Assert.Equal((false, 1), (IsInLevel, Player.GetGoods(GoodsType.ChallengeStarLightUpCard)));
    }

    [Fact]
    public void TheLastModelEndsTheChallengeWhenItIsTaken()
    {
        Open();
        // Owning the models is not enough to change the open page. It turns to its finished state
        // when the reward panel reports that it was closed.
        foreach (var model in Player.LevelsOf((Kit)Challenge.GetLevelKitId())) Player.SetUnlockState(model, true);
        Assert.False(Game.Hand.Sight.CanTouch("SeeDetailsBtn"));
        Player.LevelRewardClosed.Raise(0);
        Settle(2);
        Assert.True(Game.Hand.Sight.CanTouch("SeeDetailsBtn"));
    }

    [Fact]
    public void TheArenasTaskLeadsThereOnceItIsOpen()
    {
        foreach (var isOpen in new[] { false, true })
        {
            // The level count stays at 0 and the arena's status is open in both rounds, so only
            // the finished guide module decides whether the task leads there.
            Player.FirstWorldLevelCompleteCount = 0;
            GuideMgr.Instance.ForceFinishModule(GuideModuleKeys.Arena, isOpen, false);
            ArenaManager.Instance.SetArenaState(ArenaStatus.OPENING);
            Assert.Equal(isOpen, StarTaskRoutes.Leads(ChallengeStarTaskType.Arena));
        }
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, true)]
    public void AModelTakenAfterTheEndLeadsHome(bool isOver, bool isTold)
    {
        Open();
        // In a running challenge, closing the reward opens no dialog; once it has ended, the same
        // event has to tell the player so.
        if (isOver) Challenge.UpdateActivityOpenState((int)ActivityOpenStateEnum.Ended);
        Player.LevelRewardClosed.Raise(0);
        Settle(1);
        Assert.Equal(isTold, Ui.IsOpenPanel(GameState.CommonDialog));
    }

    /// <param name="victories">The levels that the player has won before.</param>
    [Theory]
    [InlineData(3, true)]
    [InlineData(4, false)]
    public void TheFirstFourLevelsShowHowToDrag(int victories, bool isShown)
    {
        // The counter holds earlier wins and is set before the level starts: 3 means that this is
        // the fourth level, which still shows the hint, and 4 means the fifth, which does not.
        StarKeys.Victories.Value = victories;
        Open();
        StartLevel();
        Assert.Equal(isShown, Game.App.World.FindComponent<ChallengeStarStrip>()!.ChallengeStarGuideObj.ActiveSelf);
    }

    [Fact]
    public void ALevelThatAKillHasEndedYesterdayCostsNothingOfToday()
    {
        Open();
        // The level is started and its time lowered to 7 seconds, but it is never closed, since
        // the kill comes first. What it used belongs to the old day, so the new one starts with
        // the full 240.
        Challenge.OnLevelStarted();
        Challenge.SetChallengeTime(7);
        Game.KillHere();
        Game.Restart(TimeSpan.FromDays(1));
        Open();
        Assert.Equal(DayTime, Challenge.GetTodayLeftTime());
    }

    [Fact]
    public void APaidPackThatTheServerDidNotBookComesWithTheNextStart()
    {
        Open();
        // Seconds, tips and cards are added up, so the check notices the pack whichever of them it
        // brings. The sum must stay equal after the refusal and grow after the restart.
        var before = Owned();
        Ui.ShowUI(GameState.ChallengeStarBuyPropsPanel, UIGroup.SECOND);
        Settle();
        Click("BuyBtn", "ConfirmBtn");
        using (new BadLine(Game.App) { Fault = LineFault.Refusal })
        {
            Click("YesBtnObj");
            Settle(2);
        }

        Assert.Contains(Texts.Failure(NetWorkErrorCode.SERVER_ERROR), DialogText);
        Assert.Equal(before, Owned());

        // The payment went through although its booking was refused, so the next start has to
        // deliver the pack without another click on buy.
        Game.Restart();
        Open();
        Assert.True(Owned() > before);

        static int Owned() => Challenge.GetTodayLeftTime() + Player.GetGoods(GoodsType.Tip)
            + Player.GetGoods(GoodsType.ChallengeStarLightUpCard);
    }

    [Fact]
    public void BoughtSecondsWhoseReplyIsLostInAKillAreThere()
    {
        Open();
        StartLevel();
        RunOutOfTime();
        // Only the reply to this purchase is lost, and the kill follows at once, so the running
        // game never hears that the seconds were bought. They have to come from the state that is
        // loaded after the restart.
        new NetworkDebugOptions().LoseReplyTo = NetMessageId.CHALLENGESTAR_BUY_PROPS_GIFT;
        Click("BuyBtn", "ConfirmBtn");
        Game.KillHere();
        Game.Restart();
        Open();

        // The pack has more than a minute, and nothing else was left.
        Assert.True(Challenge.GetTodayLeftTime() > 60);
    }
}
