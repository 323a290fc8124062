/*
 * Shows how the garden answers a refusal, a closed activity and the passing of time. The
 * constructor unlocks the garden and finishes its guides, so Open leads straight to a garden ready
 * for a run, and clicking MainBtn starts one. From there tests skip the clock, use BadLine to have
 * the server refuse, or change the open state by hand, and then check dialogs and panels.
 */
using Brenvale.Game.Activities.Garden;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Game.Tests.Home;
using Brenvale.Game.Tests.Records;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>The garden of a player who knows it, when the server refuses something or time has passed.</summary>
public sealed class GardenAnswerTests : HomeTest
{
    public GardenAnswerTests()
    {
        // The unlock comes before the request for the activities' states, and Settle lets the
        // answer arrive before a test opens the garden.
        Progression.Unlock(FunctionIdType.CivilizationTree);
        GuideHelper.Instance.ForceFinishModule(GuideIdType.CivilizationTree, true);
        GardenGuide.LastStep.Value = GardenGuide.EndOfGuide;
        OverallActivityManager.Instance.RequestActivityOpenStateData(false);
        Settle();
    }

    private static CivilizationTreeManager Garden => CivilizationTreeManager.Instance;

    [Fact]
    public void ARefusedLookAtTheFlowersCanBeTriedAgain()
    {
        Open();
        Click("MainBtn");
        // After 20 minutes some flowers can be picked, so MainBtn now asks the server for them.
        TimeManager.Skip(TimeSpan.FromMinutes(20));
        Settle();
        // The bad line lasts for this one click. It is gone before the second try, which must work
        // without reopening the garden.
        using (new BadLine(Game.App) { Fault = LineFault.Refusal }) Click("MainBtn");
        Assert.Contains(Texts.Failure(NetWorkErrorCode.SERVER_ERROR), DialogText);
        Click("YesBtnObj");
        Assert.False(Ui.IsOpenPanel(GameState.CivilizationTreeReceivePanel));
        Click("MainBtn");
        Assert.True(Ui.IsOpenPanel(GameState.CivilizationTreeReceivePanel));
    }

    [Fact]
    public void ItsDailyTaskComesOnceTheGardenIsOpen()
    {
        var tasks = (ITaskActivity)Garden;
        Assert.True(tasks.ShowsTask(isWaiting: false, isStarted: true));
        // With no levels completed the garden is closed to the player, and its task has to go even
        // though the activity has started.
        Player.FirstWorldLevelCompleteCount = 0;
        Assert.False(tasks.ShowsTask(isWaiting: false, isStarted: true));
    }

    [Fact]
    public void AVideoTooManyIsTold()
    {
        KitSettings.Channel = "cnArm";
        Open();
        // The refusal must still be in force when the video ends, since the reward is asked for
        // only then.
        using (new BadLine(Game.App) { Code = NetWorkErrorCode.TREE_VIDEO_NO_TIMES, Fault = LineFault.Refusal })
        {
            Click("VideoBtn");
            Game.Hand.WatchVideo();
            Settle();
        }

        Assert.Contains(Texts.Get(TextId.TicketsSoldOut), DialogText);
    }

    [Fact]
    public void AClosedGardenLeadsHome()
    {
        Open();
        // The state is ended behind the open panel, so the next touch of MainBtn is what discovers
        // it.
        OverallActivityManager.Instance.GetActivityOpenStateData(ActivityOpenStateType.CivilizationTree)!.openState =
            (int)ActivityOpenStateEnum.Ended;
        Click("MainBtn");
        Assert.Contains(Texts.Get(TextId.ActivityEnded), DialogText);
        Click("YesBtnObj");
        Assert.Equal((true, false), (Ui.IsOpenPanel(GameState.MyWorld), Ui.IsOpenPanel(GameState.CivilizationTreePanel)));
    }

    [Fact]
    public void ItsDotComesAtTheMomentAtWhichTheFlowersAreRipe()
    {
        Open();
        Click("MainBtn");
        Ui.HideUI(GameState.CivilizationTreePanel);
        Assert.Equal((false, false), (Garden.IsRedPoint(), Garden.IsPrizeWaiting));
        // A run lasts an hour, so 61 minutes are just past its end. The panel is hidden, so the
        // dot comes from the clock and not from a look.
        TimeManager.Skip(TimeSpan.FromMinutes(61));
        Assert.Equal((true, true), (Garden.IsRedPoint(), Garden.IsPrizeWaiting));
    }

    [Fact]
    public void ItsNoticeLeadsStraightToAGardenThatThePlayerKnows()
    {
        // The constructor finished this guide in GuideHelper; GuideMgr keeps its own record, which
        // is completed here.
        GuideMgr.Instance.ForceFinishModule(GuideModuleKeys.CivilizationTree, true, false);
        Ui.ShowUI(GameState.CivilizationTreeOpenPanel);
        Settle();
        Click("SureBtn");
        Assert.Contains(GameState.CivilizationTreePanel, Ui.OpenStates);
        Assert.Contains(GameState.ExplorePanel, Ui.OpenStates);
    }

    private void Open()
    {
        Ui.ShowCivilizationTree();
        Settle();
    }
}
