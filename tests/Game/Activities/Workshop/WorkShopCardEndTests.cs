/*
 * Ends rounds of cards in different ways and checks the result that is raised, the report that is
 * kept and the panel that follows. The constructor brings each test into a running round, so the
 * tests act on Round and Cards directly.
 */
using Brenvale.Game.Activities.Workshop;
using Brenvale.Game.Tests.Records;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>How a round of cards ends.</summary>
public sealed class WorkShopCardEndTests : WorkShopTest
{
    private static CouplecardGameDataModule Cards => CouplecardGameDataModule.Instance;

    private static CouplecardGameController Round => Panel<CouplecardGameController>(GameState.CouplecardPanel);

    public WorkShopCardEndTests()
    {
        WorkShopKeys.GuideDone.IsSet = true;
        Open();
        Click("FreeBtn");
        Settle(SecondsUntilTheRoad);
    }

    [Fact]
    public void ARoundEndsOnceAndItsRoadKeepsToItsSpeeds()
    {
        // Both wishes lie outside the allowed range, so 100 becomes the highest speed and 0 the
        // lowest.
        foreach (var (wanted, speed) in new[] { (100, Cards.ModeTypeData.MaxTimeScale), (0, Cards.ModeTypeData.MinTimeScale) })
        {
            Round.SetScaleTime(wanted);
            Assert.Equal(speed, Round.TimeScale);
        }

        List<CouplecardResult> ends = [];
        Round.Ended.Add(ends.Add);
        Round.EndGame(CouplecardResult.Success);
        // The round is already over, so this second end must neither raise Ended nor change the
        // result.
        Round.EndGame(CouplecardResult.Failure);
        Assert.Equal([CouplecardResult.Success], ends);
        Assert.False(WorkShopManager.HasReport);
        Settle(2);
        var end = Panel<CouplecardEndPanel>(GameState.CouplecardEndPanel);
        // No pair was found, so the panel shows a loss although the round ended with Success, and
        // there is nothing to report.
        Assert.Equal((false, true), (end.Won.ActiveSelf, end.Lost.ActiveSelf));
    }

    [Fact]
    public void NoCardTurnsWhileTheRoadStandsStill()
    {
        var card = Round.Road.Cards.First();
        Round.PauseGame(true);
        // Tapped is raised directly, so it is the pause that keeps the card closed and not a panel
        // in front of it.
        card.Tapped.Raise(card);
        Assert.Equal(BaseCard.State.Null, card.Current);
        Round.PauseGame(false);
        card.Tapped.Raise(card);
        Assert.NotEqual(BaseCard.State.Null, card.Current);
    }

    [Fact]
    public void AReportThatTheServerRefusesLetsThePlayerLeave()
    {
        // The reply to the report is lost, so the report is still kept when the player wants to
        // leave.
        NetWorkManager.Instance.LostReplyId = NetMessageId.WORKSHOP_RECEIVE_MATERIALS;
        Cards.AddAllCouple();
        Round.EndGame(CouplecardResult.Success);
        Settle(3);
        Assert.True(WorkShopManager.HasReport);

        using (new BadLine(Game.App) { Fault = LineFault.Refusal }) Click("CouplecardEndPanel/LeaveBtn");
        Settle(3);
        // A refusal drops the report and closes the panel, where keeping it would hold the player
        // there.
        Assert.Equal((false, false), (WorkShopManager.HasReport, Ui.IsOpenPanel(GameState.CouplecardEndPanel)));
    }
}
