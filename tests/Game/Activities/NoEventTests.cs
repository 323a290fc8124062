/*
 * Follows the page of the events from a time without any to the start of the next one. The
 * calendar activities are ended first, then the entrance is tapped, the page is opened, and one
 * activity is started while the page is in view.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.LimitedCollect;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

public sealed class NoEventTests : ActivityTest
{
    [Fact]
    public void WithoutAnyEventTheirPageWaitsForTheNextOne()
    {
        // Activities may be running from the setup, so all are ended by hand to reach the empty
        // state.
        foreach (var activity in ActivityManagers.All<CalendarActivity>())
            activity.UpdateActivityOpenState((int)ActivityOpenStateEnum.Ended);
        Assert.Empty(Hub.RunningActivities(false));

        // The last one has ended just before the tap.
        Ui.GetObjByGameState(GameState.FunctionEnterPanel)!.GetBelow<OverallActivityEntrance>(withInactive: true)!.OnClickButton();
        Settle();
        Assert.Contains(Texts.Get(TextId.NoActivityRuns), DialogText);
        Click("YesBtnObj");
        Ui.ShowUI(GameState.OverallActivtyBar);
        Settle(2);
        var bar = Panel<OverallActivityBar>(GameState.OverallActivtyBar);
        Assert.True(bar.NoActivity.ActiveSelf);

        Run(ActivityOpenStateType.LimitedCollect);
        // The open bar has to notice the new activity by itself, leave its empty view and select
        // the activity.
        Settle(2);
        Assert.Equal((false, OverallActivityType.LimitedCollect), (bar.NoActivity.ActiveSelf, Hub.GetCurrActivityType()));

        // A tap on the tab in view leaves its page as it is.
        var page = bar.Owner.GetBelow<LimitedCollectPanel>();
        Assert.NotNull(page);
        Click($"Toggle_Item_{Hub.GetOverallActivitySortID(OverallActivityType.LimitedCollect)}");
        // The very same object is expected; a page that was built anew would fail here.
        Assert.Same(page, bar.Owner.GetBelow<LimitedCollectPanel>());
    }
}
