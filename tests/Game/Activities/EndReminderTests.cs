/*
 * Shows the countdown panel of an event on a bare stage and checks which of its two texts is
 * visible: the count for 2 or 1 days left, the notice of the last day for 0.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.Activities;

public sealed class EndReminderTests : IDisposable
{
    private readonly PanelStage stage = new();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(2, true, false)]
    [InlineData(1, true, false)]
    [InlineData(0, false, true)]
    public void TheReminderCountsTheDaysUntilTheEventEndsToday(int days, bool countsDays, bool isLastDay)
    {
        var data = new ActivityCountdownData((int)Kit.Showa, days, OverallActivityType.None);
        stage.Panels.ShowUIWithInputData(GameState.ActivityCountdownPanel, UIGroup.SECOND, data);
        stage.App.Frames();
        var panel = stage.Panels.GetObjByGameState(GameState.ActivityCountdownPanel)!.Get<ActivityCountdownPanel>()!;
        // Both texts are compared at once, since they must never be visible together.
        Assert.Equal((countsDays, isLastDay), (panel.CountdownText.Owner.ActiveSelf, panel.TodayEndText.Owner.ActiveSelf));
    }
}
