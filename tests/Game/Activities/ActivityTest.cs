using System.Net;
using System.Text.Json;
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Assets;
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Tests.Home;
using Brenvale.Game.Tests.Player;
using Brenvale.Game.Tests.Records;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>A player for whom the small activities are unlocked.</summary>
public abstract class ActivityTest : HomeTest
{
    protected ActivityTest(PlayerStage stage = PlayerStage.FirstCity)
        : base(stage)
    {
        Unlock(FunctionIdType.LimitedCollect);
        // New players see the entrances one after the other.
        Player.FinishLevelNum = Math.Max(Player.FinishLevelNum, 30);
        // Other events may end on the days that a test skips.
        PopupWindowManager.Instance.Withdraw(GameState.CommonRewardInfoPanel);
    }

    protected static OverallActivityManager Hub => OverallActivityManager.Instance;

    /// <summary>Moves game and server to the first hour of an activity's next round, whatever the real date is.</summary>
    protected void StartRound(ActivityOpenStateType type)
    {
        do
        {
            SkipTo(Deadline.AtTimestamp(Hub.GetActivityOpenStateData(type)!.changeTime).End.AddHours(1));
            Hub.RequestActivityOpenStateData(false);
            Settle();
        }
        while (Hub.GetActivityOpenStateData(type)!.openState != (int)ActivityOpenStateEnum.Started);

        ActivityDialogs.GoHome();
        Settle();
    }

    /// <summary>Tells the game that an activity runs, which the calendar need not know.</summary>
    protected static void Run(ActivityOpenStateType type)
    {
        var record = new OverAllActivityOpenStateRetDataConfig
        {
            activityType = (int)type,
            openState = (int)ActivityOpenStateEnum.Started,
            startTime = U2TimeUtils.ConvertDateTimeToInt(TimeManager.Now.AddDays(-1)),
            endTime = U2TimeUtils.ConvertDateTimeToInt(TimeManager.Now.AddDays(13)),
            round = 1,
        };
        Hub.ApplyOpenStates([JsonSerializer.SerializeToElement(record, WireJson.Options)]);
    }

    protected void SkipTo(DateTime time)
    {
        TimeManager.Skip(time - TimeManager.Now);
        Settle(1.5f);
    }

    /// <summary>Starts a level whose files are gone when it opens, and waits until the player is back on the activity's tab.</summary>
    protected void FailToOpen(Action start)
    {
        var (play, files, server) = (PuzzleManager.Instance, AssetProvider.Instance, Game.App.Get<LocalServer>());
        Game.App.Get<GameWatch>().Allow(".bundle");
        play.LevelStarting.Add(level =>
        {
            files.UseSimulatedPath = false;
            foreach (var bundle in BundleNames.ToPlay(level)) files.SetLevelDownLoaded(bundle);
            server.Stop();
        });
        start();
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.CommonDialog), seconds: 60);
        files.UseSimulatedPath = true;
        server.Start();
        Click("YesBtnObj");
        Settle(5);
        Assert.True(Ui.IsOpenPanel(GameState.OverallActivtyBar));
    }

    /// <summary>Asks the server for something while it is away, and declines to try again.</summary>
    protected void FailToReachServer(Action request)
    {
        var server = Game.App.Get<LocalServer>();
        server.Stop();
        request();
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.CommonDialog), seconds: 60);
        Click("CancelBtnObj");
        server.Start();
    }

    /// <summary>Taps a button again before the server has answered to the first tap.</summary>
    protected void ClickTwice(string name)
    {
        const int LatencyInFrames = 30;
        var (line, button) = (Game.App.Get<Lockstep>(), Game.Hand.Sight.Find(name).Get<Button>()!);
        line.Latency = LatencyInFrames;
        button.Click();
        button.Click();
        Settle(2);
        line.Latency = 0;
    }

    /// <summary>The server refuses what the last button asks for, and the player reads why.</summary>
    protected void ClickRefused(params string[] buttons)
    {
        using (new BadLine(Game.App) { Fault = LineFault.Refusal }) Click(buttons);
        Click("YesBtnObj");
    }

    /// <summary>The player is told why something can't be done.</summary>
    protected void AssertExplained(int reason, Action act)
    {
        act();
        Settle();
        Assert.Contains(Texts.Get(reason), DialogText);
        Click("YesBtnObj");
    }

    /// <summary>Does something while the server's answer to one message is this.</summary>
    protected void Answer(int message, object data, Action act)
    {
        var body = JsonSerializer.Serialize(new { code = 0, data }, WireJson.Options);
        using (new LossyProxy(Game.App, NetMessagePaths.Of(message), status: HttpStatusCode.OK, body: body)) act();
    }

    protected void OpenCollection() => Open(OverallActivityType.LimitedCollect);

    protected void Open(OverallActivityType activity)
    {
        Hub.OpenOverallActivityUI(activity);
        Settle();
        Settle();
    }

    /// <summary>Counts as many finished levels as a function asks for.</summary>
    protected void Unlock(FunctionIdType function)
    {
        Player.FirstWorldLevelCompleteCount = GuideHelper.Instance.GetUnlockNeedNum(function);
        Settle();
    }
}
