/*
 * Prepares a finished model with a stored building time, reopens its result and looks for the
 * guide panel. The constructor sets the player's state, and each test then sets the time and
 * record before Reopen, which shows them.
 */
using Brenvale.Engine;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Tests.Puzzle.Screens;

/// <summary>The guide to the building time, which the result brings once.</summary>
public sealed class ResultGuideTests : ResultScreenTest
{
    private static GuideForcePanel? Guide =>
        UIManager.Instance.GetObjByGameState(GameState.GuideForcePanel).OrNone()?.Get<GuideForcePanel>();

    public ResultGuideTests()
    {
        // Ends the guides first; the best-time guide is reopened below, so the reverse order would
        // close it again.
        new GuideDebugOptions().FinishGuides();
        Progression.FinishLevels(6);
        Player.SetFinishStatus(Model, true);
        GuideHelper.Instance.ForceFinishModule(GuideIdType.CorePlayBestTime, false);
    }

    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void ItWaitsUntilANewRecordWasCelebrated(bool isRecord, bool isShownSoon)
    {
        Store.SetFloat($"{Model}_currentLevelTimeKey", 65);
        Play.SetNewRecord(isRecord, beatsEarlier: isRecord);
        Reopen();
        // Without a record the guide is there at once; with one it is still missing here and comes
        // within the next second.
        Assert.Equal(isShownSoon, Guide != null);
        Level.Wait(1);
        Assert.Equal(Texts.Get(TextId.ResultBestTimeGuide), Guide!.Step.Message);
    }

    [Fact]
    public void AModelWithoutATimeExplainsNone()
    {
        // A time of -1 stands for none, so there is nothing to explain.
        Store.SetFloat($"{Model}_currentLevelTimeKey", -1);
        Reopen();
        Level.Wait(2);
        Assert.Null(Guide);
    }
}
